import { getBankAccountDetails } from '../../clients/product/banking';
import type { BankDetail } from '../../clients/product/banking/MemberBankAccountDetails';
import { icons } from '../../core/icons';
import { Nav } from '../../core/Nav';
import { MultipleChoiceWidget } from '../../forms/blocks/MultipleChoiceWidget';
import { type Flow, FlowStart, type StepProps } from '../../forms/flow/Flow';
import { RequestKind } from '../../forms/flow/RequestKind';
import { StepPage } from '../../forms/flow/StepPage';
import { TermsStepPage } from '../../forms/flow/TermsStepPage';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { LoadState, useLoaded } from '../../kit/Load';
import { CustomPlainListWidget } from '../../kit/lists/CustomPlainListWidget';
import { ListHeaderWidget } from '../../kit/lists/ListHeaderWidget';
import { Page } from '../../kit/Page';
import type { AccountAnswers } from './AccountAnswers';
import { AccountChoice, holderOf } from './AccountChoice';
import { NoAccounts } from './NoAccounts';
import { OnlyAccountHolder } from './OnlyAccountHolder';
import { AccountNumberPage, AccountTypePage, accountInWords, BankPage, BranchPage } from './pages';
import { newAccount, submitAccounts } from './submitAccounts';

/** Refunds have no debit order date. */
const isRefund = (usage: string | null): boolean => usage?.toLowerCase() === 'z';

/** Sends the new account once for each chosen use. */
const newBankAccount = new RequestKind<Partial<AccountAnswers>>('bank account', (answers, request) => {
  const { chosen = [], day = '' } = answers;
  const accounts = chosen.map(({ usageTypeCode, usageType }) => ({
    ...newAccount(answers),
    orderRun: isRefund(usageTypeCode) ? 1 : Number.parseInt(day, 10),
    usageTypeCode,
    usageTypeDisplay: usageType,
  }));
  return submitAccounts(accounts, request);
});

const editBankingDetails: Flow<AccountAnswers> = {
  title: 'Edit banking details',
  request: newBankAccount,
  steps: {
    'banking-details-edit-terms': { page: BankingDetailsEditTermsPage },
    'bank-details-select-usage': { page: BankDetailsSelectUsagePage },
    'bank-details-select-bank': { page: BankPage },
    'bank-details-select-branch': { page: BranchPage },
    'bank-details-select-account-type': { page: AccountTypePage },
    'bank-details-debit-order': {
      page: BankDetailsDebitOrderPage,
      when: ({ chosen = [] }) => chosen.length !== 1 || !isRefund(chosen[0]?.usageTypeCode ?? null),
    },
    'bank-details-account-number': { page: AccountNumberPage },
    'bank-details-results': {
      person: (answers) => ({ label: accountInWords(answers), value: answers.accountNumber ?? '' }),
      text: 'Checking your account',
      accepted: () => ({ heading: 'Success', description: 'You have successfully set your\n banking details' }),
      refused: (message) => ({
        heading: 'Error',
        description: message || 'We were unable to validate your\nbanking details. Please check\nand try again',
      }),
      unknown: {
        whether: 'whether your account was changed',
        advice: 'Please look at your banking details before you try again.',
      },
    },
  },
};

const loadAccounts = async () => (await getBankAccountDetails()).bankDetails;

const TITLE = 'Banking Details';

export const BankingDetailsPage = () => (
  <OnlyAccountHolder title={TITLE}>
    <Accounts />
  </OnlyAccountHolder>
);

function Accounts() {
  const [accounts, tryAgain] = useLoaded(loadAccounts);
  const appBar = <AppBarWidget title={TITLE} />;
  if (typeof accounts === 'string') {
    return (
      <Page scrolls={false} flush appBar={appBar}>
        <LoadState state={accounts} onRetry={tryAgain} />
      </Page>
    );
  }
  // A draft never says which accounts to replace: she chooses those each time, here or on the page that asks.
  const manage = (...chosen: BankDetail[]) =>
    void Nav.push(
      '/banking-details-edit-terms',
      <FlowStart flow={editBankingDetails} known={{ accounts, chosen }} draft="bank account" />,
    );
  return (
    <Page flush appBar={appBar} pinned={<WideButtonPrimarySolid label="Manage accounts" onPress={() => manage()} />}>
      <ListHeaderWidget title="Your banking details" />
      {accounts.length === 0 && <NoAccounts />}
      <CustomPlainListWidget
        items={accounts.map((account) => ({
          title: account.usageType ?? '',
          description: holderOf(account),
          icon: icons.wallet,
          callback: () => manage(account),
        }))}
      />
    </Page>
  );
}

function BankingDetailsEditTermsPage() {
  return <TermsStepPage disclaimer="bankingDetails" />;
}

function BankDetailsSelectUsagePage({ answers, keep }: StepProps<AccountAnswers>) {
  const { accounts = [], chosen = [] } = answers;
  return (
    <StepPage heading={'Which banking details would\n your like to change?'} canGoOn={chosen.length > 0}>
      <AccountChoice
        allowMultiple
        label="You may select more than one"
        accounts={accounts}
        chosen={chosen}
        onChange={(accounts) => keep({ chosen: accounts })}
      />
    </StepPage>
  );
}

const dayTexts = new Map(['1st', '8th', '15th', '25th'].map((day) => [`The ${day} of each month`, day]));

function BankDetailsDebitOrderPage({ answers, keep }: StepProps<AccountAnswers>) {
  return (
    <StepPage heading="Select a debit order date" canGoOn={Boolean(answers.day)}>
      <MultipleChoiceWidget
        name="debitOrderDate"
        options={[...dayTexts.keys()]}
        initialSelection={[...dayTexts].filter(([, day]) => day === answers.day).map(([text]) => text)}
        onChanged={({ debitOrderDate }) => keep({ day: dayTexts.get(debitOrderDate?.[0] ?? '') })}
      />
    </StepPage>
  );
}
