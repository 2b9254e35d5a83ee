import { StyleSheet, View } from 'react-native';
import type { Claim } from '../../clients/product/claims/Claim';
import { formatDay } from '../../core/days';
import { money } from '../../core/money';
import { boldText, greyBottomBorder, italicText, largeText } from '../../core/style';
import { toSentenceCase } from '../../core/utils';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { DetailsHeader } from '../../kit/DetailsHeader';
import { LabelledValue } from '../../kit/LabelledValue';
import { Page } from '../../kit/Page';
import { StatusTag } from '../../kit/StatusTag';
import { Text } from '../../kit/Text';
import { claimStatusKind, statusOf } from './claimStatus';

/** The amounts on the page, by the back end's names. */
const amounts = [
  ['claimed', 'Amount charged'],
  ['tariff', 'Scheme rate'],
  ['vendor', 'Paid to provider'],
] as const;

export function DependantClaimsDetailsPage({ claim }: { claim: Claim }) {
  const { provider, claimNumber, paymentDate, items } = claim;
  return (
    <Page appBar={<AppBarWidget title={provider.practiceDisplay ?? ''} />}>
      <DetailsHeader
        title={`Claim number: ${claimNumber ?? 'not known'}`}
        description={provider.practiceDisplay}
        when={`Date: ${formatDay(paymentDate)}`}
      />
      {items.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a claim may contain the same item twice
        <Item key={index} item={item} />
      ))}
    </Page>
  );
}

function Item({ item }: { item: Claim['items'][number] }) {
  const { name, details } = item;
  const status = statusOf(item);
  const remark = details.find((detail) => detail.remark)?.remark;
  return (
    <View style={[styles.item, greyBottomBorder()]}>
      {status && <StatusTag kind={claimStatusKind(status)} label={toSentenceCase(status)} />}
      <Text heading={2} style={[largeText, boldText]}>
        {name}
      </Text>
      {remark && <Text style={italicText()}>{remark}</Text>}
      {amounts.map(([kind, label]) => {
        const amount = money(details.find((detail) => detail.amounts === kind)?.amount);
        return amount && <LabelledValue key={kind} isMain={kind === 'vendor'} label={`${label}:`} value={amount} />;
      })}
    </View>
  );
}

const styles = StyleSheet.create({ item: { gap: 6, paddingVertical: 20 } });
