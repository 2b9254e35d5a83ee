import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { money } from '../../core/money';
import { Nav } from '../../core/Nav';
import { boldText, getColor, largeText, textStyleColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { ValueSlider } from '../../forms/pickers/ValueSlider';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { Card } from '../../kit/cards/Card';
import { LoadState } from '../../kit/Load';
import { Page } from '../../kit/Page';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { Text } from '../../kit/Text';
import { OnlyAccountHolder } from '../banking/views';
import { transferAmounts } from './amounts';
import { LargeAmount } from './LargeAmount';
import { PurselyBloc } from './PurselyBloc';
import { PurselyTransferQuotationPage } from './PurselyTransferQuotationPage';
import { useVaultStatus } from './VaultStatus';

const KEY = 'PurselyTransferPage';
const TITLE = 'Transfer to Wallet';
const CAPTION = 'Select transfer amount';
/** Tolerance for rounding errors: the slider computes the position from pixels. */
const ROUNDING = 0.001;

/** Each transfer changes the debit order, which the principal member pays. */
export const PurselyTransferPage = () => (
  <OnlyAccountHolder
    title={TITLE}
    message="Only the main member can move money to the wallet, because that changes the debit order."
  >
    <Transfer />
  </OnlyAccountHolder>
);

function Transfer() {
  const status = useVaultStatus();
  const [chosen, setChosen] = useState(0);
  const appBar = <AppBarWidget title={TITLE} backgroundColor={getColor(KEY, 'color1')} />;
  if (typeof status === 'string') {
    return (
      <Page appBar={appBar}>
        <LoadState state={status} onRetry={() => void PurselyBloc.refresh()} />
      </Page>
    );
  }
  const amounts = transferAmounts(status.availableVault);
  if (amounts.length === 0) return <EmptyVault />;

  // After a transfer there may be fewer amounts.
  const position = Math.min(chosen, amounts.length - 1);
  const amount = amounts[position] ?? 0;
  const next = () => void Nav.push('/pursely-quotation', <PurselyTransferQuotationPage amount={amount} />);
  return (
    <Page appBar={appBar} pinned={<WideButtonPrimarySolid label="Next step" onPress={next} />}>
      <View style={styles.content}>
        <Text heading={2} style={[largeText, boldText, textStyleColor(KEY, 'color8')]}>
          {CAPTION}
        </Text>
        <Card style={styles.card}>
          <LargeAmount amount={amount} colorKey={KEY} />
          <ValueSlider
            label={CAPTION}
            value={position}
            max={amounts.length - 1}
            text={money(amount)}
            color={getColor(KEY, 'color1')}
            onChange={(value) => setChosen(Math.floor(value + ROUNDING))}
          />
          <View style={styles.ends}>
            <End amount={amounts[0]} />
            <End amount={amounts.at(-1)} />
          </View>
        </Card>
      </View>
    </Page>
  );
}

/** Label at an end of the slider. */
const End = ({ amount = 0 }: { amount?: number }) => (
  <Text style={textStyleColor(KEY, 'color8')}>{money(Math.round(amount))}</Text>
);

const EmptyVault = () => (
  <AlertPage
    title="Pursely empty"
    message="It looks like you might have used all your funds"
    buttons={[getString().ok]}
    asset="assets/images/no_data.png"
  />
);

const styles = StyleSheet.create({
  content: { gap: 30 },
  card: { gap: 20, padding: 20 },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
});
