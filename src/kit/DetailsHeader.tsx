import CalendarDays from 'lucide-react-native/icons/calendar-days';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { injected } from '../core/injected';
import { boldText, colour, greyBottomBorder, italicText } from '../core/style';
import { LinkButton } from './buttons/LinkButton';
import { WordIcon } from './icons/WordIcon';
import { StatusTag } from './StatusTag';
import { Text } from './Text';

interface Props {
  title: string;
  description?: string | null;
  status?: ComponentProps<typeof StatusTag> | null;
  /** The day or the time of the claim or authorisation. */
  when: string;
  /** More facts, such as what the member pays. */
  children?: ReactNode;
}

/** The head of a page about one claim or authorisation, with a link to get help. */
export function DetailsHeader({ title, description, status, when, children }: Props) {
  return (
    <>
      <View style={[styles.box, { borderColor: colour('line') }]}>
        <Text selectable style={[boldText, styles.centred]}>
          {title}
        </Text>
        {description && <Text style={[italicText(), styles.centred]}>{description}</Text>}
        {status && (
          <View>
            <StatusTag {...status} />
          </View>
        )}
      </View>
      <View style={[styles.row, greyBottomBorder()]}>
        <View style={styles.facts}>
          <View style={styles.when}>
            <WordIcon icon={CalendarDays} color={colour('main')} />
            <Text style={[boldText, styles.words]}>{when}</Text>
          </View>
          {children}
        </View>
        <LinkButton label="Need help?" onPress={injected.openSupport} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 5, padding: 20, borderWidth: 1, borderRadius: 14 },
  centred: { textAlign: 'center' },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    paddingVertical: 20,
  },
  facts: { flexShrink: 1, gap: 15 },
  when: { flexDirection: 'row', gap: 10 },
  words: { flexShrink: 1 },
});
