import CalendarDays from 'lucide-react-native/icons/calendar-days';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { slots } from '../core/slots';
import { boldText, getColor, greyBottomBorder, italicText } from '../core/style';
import { PrimarySolidButton } from './buttons/PrimarySolidButton';
import { kindOf, StatusTag } from './StatusTag';
import { Text } from './Text';

interface Props {
  title: string;
  description?: string | null;
  /** What was decided, in the back end's word. */
  status?: string | null;
  /** When: a text, or several lines. */
  when: ReactNode;
}

/** The head of a page that tells of one claim or authorisation, with the way to ask about it. */
export function DetailsHead({ title, description, status, when }: Props) {
  const color = getColor('App', 'color1');
  return (
    <>
      <View style={[styles.box, { borderColor: color }]}>
        <Text style={[boldText, styles.centred]}>{title}</Text>
        {description && <Text style={[italicText(), styles.centred]}>{description}</Text>}
        {status && (
          <View style={styles.status}>
            <StatusTag kind={kindOf(status)} label={status.toUpperCase()} />
          </View>
        )}
      </View>
      <View style={[styles.row, greyBottomBorder()]}>
        <View style={styles.when}>
          <CalendarDays color={color} />
          <Text style={boldText}>{when}</Text>
        </View>
        <PrimarySolidButton label="Need help?" onPress={slots.openSupport} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  box: { gap: 5, padding: 20, borderWidth: 1, borderRadius: 14 },
  centred: { textAlign: 'center' },
  status: { alignSelf: 'center', marginTop: 5 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    paddingVertical: 20,
  },
  when: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 10 },
});
