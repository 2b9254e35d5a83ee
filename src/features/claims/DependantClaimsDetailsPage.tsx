import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { StyleSheet, View } from 'react-native';
import type { Claim } from '../../clients/product/claims/Claim';
import { DateUtil } from '../../core/dates';
import { slots } from '../../core/slots';
import { boldText, getColor, greyBottomBorder, italicText, largeText } from '../../core/style';
import { toSentenceCase } from '../../core/utils';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { PrimarySolidButton } from '../../kit/buttons/PrimarySolidButton';
import { Page } from '../../kit/Page';
import { StatusTag } from '../../kit/StatusTag';
import { Text } from '../../kit/Text';

const kinds: Readonly<Record<string, 'success' | 'error' | 'warning'>> = {
  approved: 'success',
  paid: 'success',
  rejected: 'error',
  declined: 'error',
};

/** The amounts that members see, by what the back end calls them. */
const amounts = [
  ['claimed', 'Amount charged'],
  ['tariff', 'Scheme rate'],
  ['vendor', 'Paid to provider'],
] as const;

/** One claim, line by line: what was decided, and what was paid. */
export function DependantClaimsDetailsPage({ claim }: { claim: Claim }) {
  const { provider, claimNumber, paymentDate, items } = claim;
  const color = getColor('App', 'color1');
  return (
    <Page appBar={<AppBarWidget title={provider.practiceDisplay ?? ''} />}>
      <View style={[styles.box, { borderColor: color }]}>
        <Text style={[boldText, styles.centred]}>{`Claim number: ${claimNumber}`}</Text>
        <Text style={[italicText(), styles.centred]}>{provider.practiceDisplay}</Text>
      </View>
      <View style={[styles.row, greyBottomBorder()]}>
        <View style={styles.date}>
          <CalendarDays color={color} />
          <Text style={boldText}>{`Date: ${DateUtil.timestampToDate(Date.parse(paymentDate))}`}</Text>
        </View>
        <PrimarySolidButton label="Need help?" onPress={slots.openSupport} />
      </View>
      {items.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a claim may hold the same item twice
        <Item key={index} item={item} />
      ))}
    </Page>
  );
}

function Item({ item: { name, details } }: { item: Claim['items'][number] }) {
  const status = details.find((detail) => detail.status)?.status;
  const remark = details.find((detail) => detail.remark)?.remark;
  return (
    <View style={[styles.item, greyBottomBorder()]}>
      {status && <StatusTag kind={kinds[status.toLowerCase()] ?? 'info'} label={toSentenceCase(status)} />}
      <Text heading={2} style={[largeText, boldText]}>
        {name}
      </Text>
      {remark && <Text style={italicText()}>{remark}</Text>}
      {amounts.map(([kind, label]) => {
        const amount = details.find((detail) => detail.amounts === kind)?.amount;
        if (amount === null || amount === undefined) return null;
        return (
          <Text key={kind}>
            {`${label}: `}
            <Text style={boldText}>{`R${amount}`}</Text>
          </Text>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 5, padding: 20, borderWidth: 1, borderRadius: 14 },
  centred: { textAlign: 'center' },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    paddingVertical: 20,
  },
  date: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  item: { gap: 6, paddingVertical: 20 },
});
