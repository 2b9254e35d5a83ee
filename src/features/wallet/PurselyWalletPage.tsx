import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PurselyStatusAdaptor } from '../../clients/administrator/wallet/PurselyStatus';
import { icons } from '../../core/icons';
import type { ItemModel } from '../../core/models/ItemModel';
import { money } from '../../core/money';
import { Nav } from '../../core/Nav';
import { needed } from '../../core/records';
import { boldText, getColor, italicText, textStyleColor, xlargeText } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { Card } from '../../kit/cards/Card';
import { CustomPlainListWidget } from '../../kit/lists/CustomPlainListWidget';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { DynamicWidgetsPage } from '../feed/views';
import { MedicalAidBloc } from '../member';
import { AnimatedNumberWidget } from './AnimatedNumberWidget';
import { LargeAmount } from './LargeAmount';
import { mayBeMainMember, openTransfer } from './openTransfer';
import { PurselyAddBankAccountPage } from './PurselyAddBankAccountPage';
import { PurselyBloc } from './PurselyBloc';
import { PurselyManagementPage } from './PurselyManagementPage';
import { VaultStatus } from './VaultStatus';

const KEY = 'PurselyWalletPage';

function openInstalments(): void {
  const path = `v5/get/feed/${configuration().scheme}/purselyInstalmentsFeed`;
  void Nav.push('/pursely-installments', <DynamicWidgetsPage fresh mode="normal" path={path} />);
}

function menu(): ItemModel[] {
  const texts = getString();
  const isHers = mayBeMainMember();
  const transfer: ItemModel = {
    title: texts.purselyMenuAddFundsToWallet,
    description: texts.purselyMenuAddFundsToWalletDescription,
    icon: icons.wallet,
    callback: openTransfer,
  };
  const accounts: ItemModel = {
    title: texts.purselyManageBankAccounts,
    description: texts.purselyManageBankAccountsDescription,
    icon: icons.bank,
    callback: () => void Nav.push('/pursely-add-bank-account', <PurselyAddBankAccountPage />),
  };
  return [
    ...(isHers ? [transfer] : []),
    {
      title: texts.purselyMenu,
      description: texts.purselyMenuDescription,
      icon: icons.sliders,
      callback: () => void Nav.push('/manage-pursely', <PurselyManagementPage />),
    },
    ...(isHers ? [accounts] : []),
    {
      title: texts.purselyStatementTitle,
      description: texts.purselyStatementDescription,
      icon: icons.document,
      callback: () => void Nav.push('/pursely-statement-page'),
    },
    {
      title: 'Pursely instalments',
      description: 'View your monthly Pursely contributions',
      icon: icons.document,
      callback: openInstalments,
    },
  ];
}

export function PurselyWalletPage({ appBar }: { appBar: ReactElement }) {
  const { isDPM } = MedicalAidBloc;
  // Reserves the final height, so that the page doesn't jump after loading.
  const minHeight = 108 + (mayBeMainMember() ? 62 : 0) + (isDPM ? 66 : 0);
  return (
    <Page flush appBar={appBar}>
      <View style={[styles.figures, { minHeight }]}>
        <VaultStatus needsBalance>
          {(status) => (
            <>
              <Balance status={status} />
              {isDPM && status.nextInstalment !== null && <MonthlyDebit amount={status.nextInstalment} />}
            </>
          )}
        </VaultStatus>
      </View>
      <CustomPlainListWidget items={[{ title: getString().purselyMyWallet }, ...menu()]} />
    </Page>
  );
}

function Balance({ status }: { status: PurselyStatusAdaptor }) {
  const { purselyInWallet, purselyAddFunds } = getString();
  const balance = needed(status.walletBalance, 'balance');
  return (
    <Card style={[styles.balance, { borderColor: getColor(KEY, 'color1') }]}>
      <AnimatedNumberWidget
        // A new balance is animated from the shown one.
        key={balance}
        from={PurselyBloc.statusAdaptor?.walletBalance ?? balance}
        to={balance}
        builder={(amount) => <LargeAmount amount={Math.round(amount)} colorKey={KEY} />}
        onComplete={() => {
          PurselyBloc.statusAdaptor = status;
        }}
      />
      <Text style={[italicText(), textStyleColor(KEY, 'color8')]}>{purselyInWallet}</Text>
      {mayBeMainMember() && <PrimaryOutlineButton label={purselyAddFunds} onPress={openTransfer} />}
    </Card>
  );
}

function MonthlyDebit({ amount }: { amount: number }) {
  const white = textStyleColor(KEY, 'color5');
  return (
    <Card background={getColor(KEY, 'color7')} style={styles.debit}>
      <Text style={[white, styles.caption]}>{getString().purselyMonthlyDebit}</Text>
      <Text style={[xlargeText, boldText, white]}>{money(amount)}</Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  figures: { gap: 10, paddingHorizontal: 20 },
  balance: { alignItems: 'center', borderWidth: 2, padding: 20 },
  debit: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  caption: { flexGrow: 1 },
});
