import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Nav, usePage } from '../../core/Nav';
import { boldText, getColor, largeText, textStyleColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { AmountText } from '../../kit/AmountText';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { Card } from '../../kit/cards/Card';
import { Page } from '../../kit/Page';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { Text } from '../../kit/Text';
import { AmountSlider } from './AmountSlider';
import { transferAmounts } from './amounts';
import { LargeAmount } from './LargeAmount';
import { PurselyTransferQuotationPage } from './PurselyTransferQuotationPage';
import { useVaultStatus, VaultStatus } from './VaultStatus';

const KEY = 'PurselyTransferPage';
const CAPTION = 'Select transfer amount';

/** Where the member says how much of the vault she wants in her wallet. */
export function PurselyTransferPage() {
  const status = useVaultStatus();
  const [chosen, setChosen] = useState(0);
  if (typeof status !== 'string' && status.availableVault <= 0) return <EmptyVault />;

  const amounts = typeof status === 'string' ? [] : transferAmounts(status.availableVault);
  // After a transfer there may be fewer.
  const position = Math.min(chosen, amounts.length - 1);
  const amount = amounts[position];
  const next = () => Nav.push('/pursely-quotation', <PurselyTransferQuotationPage amount={amount ?? 0} />);
  return (
    <Page
      appBar={<AppBarWidget title="Transfer to Wallet" backgroundColor={getColor(KEY, 'color1')} />}
      pinned={amount && <WideButtonPrimarySolid label="Next step" onPress={() => void next()} />}
    >
      <VaultStatus>
        {() => (
          <View style={styles.content}>
            <Text heading={2} style={[largeText, boldText, textStyleColor(KEY, 'color8')]}>
              {CAPTION}
            </Text>
            <Card style={styles.card}>
              <LargeAmount amount={amount ?? 0} colorKey={KEY} />
              <AmountSlider label={CAPTION} amounts={amounts} position={position} onChange={setChosen} />
              <View style={styles.ends}>
                <End amount={amounts[0]} />
                <End amount={amounts.at(-1)} />
              </View>
            </Card>
          </View>
        )}
      </VaultStatus>
    </Page>
  );
}

/** What stands at an end of the slider. */
const End = ({ amount = 0 }: { amount?: number }) => (
  <AmountText amount={`R${Math.round(amount)}`} style={textStyleColor(KEY, 'color8')} />
);

function EmptyVault() {
  const { close } = usePage();
  return (
    <AlertPage
      title="Pursely empty"
      message={'It looks like you might have used\nall your funds'}
      buttons={[getString().ok]}
      asset="assets/images/no_data.png"
      callback={() => close()}
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: 30 },
  card: { gap: 20, padding: 20 },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
});
