import { StyleSheet, View } from 'react-native';
import { money } from '../../core/money';
import { boldText, getColor, italicText, largeText, textStyleColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { Card } from '../../kit/cards/Card';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { MedicalAidBloc } from '../member';
import { LargeAmount } from './LargeAmount';
import { mayBeMainMember, openTransfer } from './openTransfer';
import { VaultStatus } from './VaultStatus';

const KEY = 'PurselyManagementPage';

/** The vault's balance and the member's monthly payment. */
export function PurselyManagementPage() {
  const { purselyMenu, purselyBalance, purselyWidthdrawFrom, purselyCurrentMonthlyPayment } = getString();
  const white = textStyleColor(KEY, 'color5');
  return (
    <Page appBar={<AppBarWidget title={purselyMenu} backgroundColor={getColor(KEY, 'color1')} />}>
      <VaultStatus>
        {({ availableVault, nextInstalment }) => (
          <View style={styles.cards}>
            <Card style={styles.card}>
              <LargeAmount amount={availableVault} colorKey={KEY} />
              <Text style={[italicText(), textStyleColor(KEY, 'color8'), styles.caption]}>{purselyBalance}</Text>
              {mayBeMainMember() && <PrimaryOutlineButton label={purselyWidthdrawFrom} onPress={openTransfer} />}
            </Card>
            {MedicalAidBloc.isDPM && nextInstalment !== null && (
              <Card background={getColor(KEY, 'color7')} style={styles.card}>
                <Text style={[white, styles.caption]}>{purselyCurrentMonthlyPayment}</Text>
                <Text style={[largeText, boldText, white]}>{money(nextInstalment)}</Text>
              </Card>
            )}
          </View>
        )}
      </VaultStatus>
    </Page>
  );
}

const styles = StyleSheet.create({
  cards: { gap: 10 },
  card: { alignItems: 'center', padding: 20 },
  caption: { textAlign: 'center' },
});
