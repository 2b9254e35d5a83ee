import { StyleSheet, View } from 'react-native';
import { injected } from '../../core/injected';
import { getString } from '../../core/Variables';
import { LinkButton } from '../buttons/LinkButton';

/** The edition's own sentence may say it in other words. */
function sendsToSupport(words: string): boolean {
  const { tryAgainContactSupport: own } = getString();
  return /contact support/i.test(words) || (Boolean(own) && words.includes(own));
}

/** The way to support, below words that tell the member to contact it. */
export const SupportLink = ({ after }: { after: string | null | undefined }) =>
  after && sendsToSupport(after) ? (
    <View style={styles.link}>
      <LinkButton label={getString().support} onPress={injected.openSupport} />
    </View>
  ) : null;

const styles = StyleSheet.create({ link: { alignSelf: 'stretch', alignItems: 'center' } });
