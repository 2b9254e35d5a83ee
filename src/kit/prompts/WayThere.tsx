import { StyleSheet, View } from 'react-native';
import { injected } from '../../core/injected';
import { links } from '../../core/platform/links';
import { getString } from '../../core/Variables';
import type { ButtonProps } from '../buttons/Button';
import { LinkButton } from '../buttons/LinkButton';

function wayAfter(words: string): ButtonProps | null {
  const { support, tryAgainContactSupport: own } = getString();
  const { openSettings } = links;
  // The edition's own sentence may say it in other words.
  if (/contact support/i.test(words) || (own && words.includes(own)))
    return { label: support, onPress: injected.openSupport };
  if (openSettings && words.includes('settings of this phone'))
    return { label: 'Open settings', onPress: () => void openSettings() };
  return null;
}

interface Props {
  after: string | null | undefined;
  /** The words begin at the left edge. */
  atStart?: boolean;
}

/** Below words that send the member to support or to the settings of her phone: the way there. */
export function WayThere({ after, atStart }: Props) {
  const way = wayAfter(after ?? '');
  return (
    way && (
      <View style={[styles.link, atStart && styles.start]}>
        <LinkButton {...way} />
      </View>
    )
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'stretch', alignItems: 'center' },
  start: { alignItems: 'flex-start' },
});
