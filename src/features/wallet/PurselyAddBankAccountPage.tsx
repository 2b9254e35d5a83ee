import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Entry } from '../../clients/administrator/banking/BankingAccounts';
import { logPath } from '../../core/log/usageLog';
import { type Asking, Nav, usePage } from '../../core/Nav';
import { boldText, colour, largeText, xlargeText } from '../../core/style';
import { getString, Variables } from '../../core/Variables';
import { ChoiceMarker, narrowBox, optionBox } from '../../forms/ChoiceMarker';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimaryOutline } from '../../kit/buttons/WideButtonPrimaryOutline';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { Load } from '../../kit/Load';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { useIsLargeText } from '../../kit/useIsLargeText';
import { AvatarWidget } from '../../kit/user/AvatarWidget';
import { NoAccounts, OnlyAccountHolder } from '../banking/views';
import { NEW_ACCOUNT, PurselyAddNewAccount } from './PurselyAddNewAccount';
import { PurselyBloc } from './PurselyBloc';
import { useAccountSaving } from './useAccountSaving';

/** True if an account is linked, false if she skips it. */
export const BANK_ACCOUNT = '/pursely-add-bank-account' as Asking<boolean>;

/** Links the account that pays into the vault. */
export const PurselyAddBankAccountPage = () => (
  <OnlyAccountHolder title={getString().purselyName}>
    <Accounts />
  </OnlyAccountHolder>
);

function Accounts() {
  const { close } = usePage(BANK_ACCOUNT);
  const [picked, setPicked] = useState<Entry | null>(null);
  const [readings, setReadings] = useState(1);
  const { task, save } = useAccountSaving();
  useEffect(() => void logPath('/pursely-add-bank-account'), []);
  const texts = getString();
  // With large text there is no room for the avatar.
  const isLarge = useIsLargeText();

  // An account is listed once for each of its uses. If one of them is the vault, nothing needs to be sent.
  const pickFrom = (all: readonly Entry[]) => (account: Entry) =>
    setPicked(all.find((same) => same.fillsVault && isSame(same, account)) ?? account);
  const goOn = async () => {
    if (!picked) return close(false);
    if (picked.fillsVault || (await save(picked.toBankAcc()))) close(true);
  };
  const addNew = async () => {
    const number = await Nav.push(NEW_ACCOUNT, <PurselyAddNewAccount />);
    if (number !== null) return close(true);
    // The outcome may be unknown. Reloads the list, so that the member can check it.
    setPicked(null);
    setReadings(readings + 1);
  };
  return (
    <LoadingPage task={task}>
      <Page
        flush
        appBar={<AppBarWidget title={texts.purselyName} />}
        pinned={
          <>
            <WideButtonPrimaryOutline label={texts.purselyAddNewAccount} onPress={() => void addNew()} />
            <WideButtonPrimarySolid sends label={texts.next} onPress={() => void goOn()} />
          </>
        }
      >
        <View style={styles.question}>
          {!isLarge && <AvatarWidget user={Variables.primaryUser} size={70} />}
          <Text heading={2} style={[largeText, boldText, styles.words]}>
            {texts.purselyWhichBankAccountToLink}
          </Text>
        </View>
        <View style={styles.accounts}>
          {/* `once`: another list must not replace the one in which she has picked. */}
          <Load how="once" key={readings} from={PurselyBloc.bankAccounts}>
            {({ entry }) =>
              entry.length > 0 ? (
                <View role="radiogroup" aria-label={texts.purselyWhichBankAccountToLink} style={styles.options}>
                  {entry.map((account, index) => (
                    // biome-ignore lint/suspicious/noArrayIndexKey: accounts may lack an id, and the list stays as it is
                    <AccountRow key={index} account={account} picked={picked} onPick={pickFrom(entry)} />
                  ))}
                </View>
              ) : (
                <NoAccounts />
              )
            }
          </Load>
        </View>
      </Page>
    </LoadingPage>
  );
}

interface RowProps {
  account: Entry;
  picked: Entry | null;
  onPick: (account: Entry) => void;
}

const numberOf = (account: Entry | null) => account?.resource?.accountNumber?.value ?? null;

const isSame = (one: Entry, other: Entry | null): boolean =>
  numberOf(one) !== null && numberOf(one) === numberOf(other);

function AccountRow({ account, picked, onPick }: RowProps) {
  const number = numberOf(account);
  const isPicked = isSame(account, picked);
  const filling = colour('chosen');
  const isLarge = useIsLargeText();
  const white = isPicked ? { color: colour('onDark') } : undefined;
  return (
    <Touchable
      role="radio"
      aria-checked={isPicked}
      label={null}
      onPress={number === null ? undefined : () => onPick(account)}
      style={[optionBox, isLarge && narrowBox, isPicked && { backgroundColor: filling, borderColor: filling }]}
    >
      <ChoiceMarker isSelected={isPicked} />
      <View style={!isLarge && styles.words}>
        <Text style={[xlargeText, boldText, white]}>
          {[account.resource?.owner?.display, number].filter(Boolean).join(': ')}
        </Text>
        {account.usage && <Text style={white ?? { color: colour('hint') }}>{account.usage}</Text>}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  question: { flexDirection: 'row', alignItems: 'center', gap: 15, paddingHorizontal: 20, paddingBottom: 10 },
  words: { flex: 1 },
  accounts: { flexGrow: 1, paddingHorizontal: 20 },
  options: { gap: 10 },
});
