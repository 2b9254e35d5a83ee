import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { getBenefits } from '../../clients/administrator/benefitEngine';
import type { BenefitsV2 } from '../../clients/administrator/benefitEngine/BenefitsV2';
import type { Benefit } from '../../clients/administrator/benefits/BenefitLimits';
import { icons } from '../../core/icons';
import type { DependantCode } from '../../core/memberNumber';
import { withUnit } from '../../core/money';
import { own } from '../../core/records';
import { getColor, textStyleColor, xlargeText } from '../../core/style';
import { toSentenceCase } from '../../core/utils';
import { configuration, getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { HorizontalBar } from '../../kit/health/HorizontalBar';
import { LoadState, useLoaded } from '../../kit/Load';
import { ListRow } from '../../kit/lists/ListRow';
import { Page } from '../../kit/Page';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { Text } from '../../kit/Text';
import { getBeneficiaryNumber } from '../member';
import { type Balances, benefitName, loadBenefits } from './loadBenefits';

interface Props {
  title: string;
  /** Null means the signed-in member. */
  beneficiaryNumber: DependantCode | null;
}

const loadAmounts = async (whose: DependantCode | null): Promise<Balances<BenefitsV2>> => ({
  benefits: await getBenefits(whose ?? (await getBeneficiaryNumber())),
  missing: [],
});

/** What a beneficiary has left of each benefit. The edition chooses the back end. */
export const MedicalAidBenefitsPage = (props: Props) =>
  own(configuration().veltConfig, 'benefitsVersion') === 0 ? (
    <BenefitsPage {...props} />
  ) : (
    <BalancesPage {...props} colourKey="MedicalAidBenefitsPage" load={loadAmounts} Row={AmountRow} />
  );

/** Shows limits, each with a bar of what is left. */
const BenefitsPage = (props: Props) => (
  <BalancesPage {...props} colourKey="BenefitsPage" load={loadBenefits} Row={LimitRow} />
);

const notices = {
  benefits: {
    title: 'Some benefits are missing',
    description: "Those that your family shares didn't load. Tap here to try again.",
  },
  amounts: { title: 'The amounts are missing', description: "They didn't load. Tap here to try again." },
};

interface BalancesProps<B> extends Props {
  /** The key of the page's colours in the edition's settings. */
  colourKey: string;
  load: (whose: DependantCode | null) => Promise<Balances<B>>;
  Row: ComponentType<{ benefit: B }>;
}

function BalancesPage<B>({ title, beneficiaryNumber, colourKey, load, Row }: BalancesProps<B>) {
  const [balances, tryAgain] = useLoaded(load, beneficiaryNumber);
  if (typeof balances !== 'string' && balances.benefits.length === 0) {
    const { noBenefitsFound, tryAgainContactSupport, ok } = getString();
    return (
      <AlertPage
        title={noBenefitsFound}
        message={tryAgainContactSupport}
        buttons={[ok]}
        asset="assets/images/no_data.png"
      />
    );
  }
  return (
    <Page
      flush
      isRead
      scrolls={typeof balances !== 'string'}
      appBar={<AppBarWidget title={title} backgroundColor={getColor(colourKey, 'color1')} />}
    >
      {typeof balances === 'string' ? (
        <LoadState state={balances} onRetry={tryAgain} />
      ) : (
        <>
          <Text heading={2} style={[xlargeText, textStyleColor(colourKey, 'color8'), styles.heading]}>
            Benefits balance
          </Text>
          {balances.missing.map((part) => (
            <ListRow key={part} sharesIcon icon={icons.info} {...notices[part]} onPress={tryAgain} />
          ))}
          {balances.benefits.map((benefit, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two benefits may have the same name
            <Row key={index} benefit={benefit} />
          ))}
        </>
      )}
    </Page>
  );
}

function LimitRow({ benefit }: { benefit: Benefit }) {
  const { details, unit, allowedMoney, balance } = benefit;
  return (
    <ListRow sharesIcon icon={icons.care} title={benefitName(benefit)} description={details}>
      <View style={styles.bar}>
        <HorizontalBar
          fraction={balance / allowedMoney}
          max={allowedMoney}
          color={getColor('BenefitsPage', 'color1')}
          unit={unit ?? undefined}
        />
      </View>
    </ListRow>
  );
}

function AmountRow({ benefit: { benefit, category, unitDetail, availableAmount } }: { benefit: BenefitsV2 }) {
  return (
    <ListRow
      sharesIcon
      icon={icons.care}
      title={benefit ?? ''}
      description={category}
      value={
        availableAmount.value === null ? 'Not known yet' : withUnit(availableAmount.value, availableAmount.unit ?? 'R')
      }
    >
      <Text>{toSentenceCase(unitDetail)}</Text>
    </ListRow>
  );
}

const styles = StyleSheet.create({ heading: { textAlign: 'center', paddingBottom: 10 }, bar: { marginTop: 10 } });
