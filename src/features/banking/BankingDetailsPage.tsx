import { useState } from 'react';
import { getBankAccountDetails } from '../../clients/product/banking';
import { icons } from '../../core/icons';
import type { Result } from '../../core/models/Result';
import { Flow } from '../../forms/flow/Flow';
import { ResultPage } from '../../forms/flow/ResultPage';
import { useAnswers } from '../../forms/flow/useAnswers';
import { useBeginning } from '../../forms/flow/useBeginning';
import { MultipleChoiceWidget } from '../../forms/wizard/MultipleChoiceWidget';
import { StepPage } from '../../forms/wizard/StepPage';
import { StepTitleWidget } from '../../forms/wizard/StepTitleWidget';
import { TermsWidget } from '../../forms/wizard/TermsWidget';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { LoadState, useLoaded } from '../../kit/Load';
import { ListHeaderWidget } from '../../kit/lists/ListHeaderWidget';
import { ListRow } from '../../kit/lists/ListRow';
import { Page } from '../../kit/Page';
import { AccountChoice, holderOf } from './AccountChoice';
import type { AccountAnswers } from './accountFlow';
import { NoAccounts } from './NoAccounts';
import { AccountNumberPage, AccountTypePage, BankPage, BranchPage } from './pages';
import { newAccount, submitAccounts } from './submitAccounts';

const TITLE = 'Edit banking details';

/** Refunds run on no day that the member chooses. */
const isRefund = (usage: string | null): boolean => usage?.toLowerCase() === 'z';

/** The new account, once for each thing that the member wants it for. */
function submit(answers: Partial<AccountAnswers>): Promise<Result> {
  const { chosen = [], day = '' } = answers;
  const requests = chosen.map(({ usageTypeCode, usageType }) => ({
    ...newAccount(answers),
    orderRun: isRefund(usageTypeCode) ? 1 : Number.parseInt(day, 10),
    usageTypeCode,
    usageTypeDisplay: usageType,
  }));
  return submitAccounts(requests);
}

type Step =
  | 'bank-details-page'
  | 'banking-details-edit-terms'
  | 'bank-details-select-usage'
  | 'bank-details-select-bank'
  | 'bank-details-select-branch'
  | 'bank-details-select-account-type'
  | 'bank-details-debit-order'
  | 'bank-details-account-number'
  | 'bank-details-results';

/** Replaces the account that the scheme has for one or more uses. */
const BankDetailsBloc: Flow<AccountAnswers, Step> = new Flow<AccountAnswers, Step>(
  {
    'bank-details-page': { page: () => <BankingDetailsPage />, next: () => 'banking-details-edit-terms' },
    'banking-details-edit-terms': {
      page: () => <BankingDetailsEditTermsPage />,
      next: () => 'bank-details-select-usage',
    },
    'bank-details-select-usage': { page: () => <BankDetailsSelectUsagePage />, next: () => 'bank-details-select-bank' },
    'bank-details-select-bank': {
      page: () => <BankPage {...way} onNext={() => BankDetailsBloc.next('bank-details-select-bank')} />,
      next: () => 'bank-details-select-branch',
    },
    'bank-details-select-branch': {
      page: () => <BranchPage {...way} onNext={() => BankDetailsBloc.next('bank-details-select-branch')} />,
      next: () => 'bank-details-select-account-type',
    },
    'bank-details-select-account-type': {
      page: () => <AccountTypePage {...way} onNext={() => BankDetailsBloc.next('bank-details-select-account-type')} />,
      next: ({ chosen = [] }) =>
        chosen.length === 1 && isRefund(chosen[0]?.usageTypeCode ?? null)
          ? 'bank-details-account-number'
          : 'bank-details-debit-order',
    },
    'bank-details-debit-order': {
      page: () => <BankDetailsDebitOrderPage />,
      next: () => 'bank-details-account-number',
    },
    'bank-details-account-number': {
      page: () => <AccountNumberPage {...way} onNext={() => BankDetailsBloc.next('bank-details-account-number')} />,
      next: () => 'bank-details-results',
    },
    'bank-details-results': { page: () => <BankDetailsResultsPage />, next: () => null },
  },
  submit,
);

const way = { title: TITLE, flow: BankDetailsBloc };

const loadAccounts = async () => (await getBankAccountDetails()).bankDetails;

/** The accounts that the scheme has, and the way to change them. */
export function BankingDetailsPage() {
  useBeginning(BankDetailsBloc);
  const [accounts, tryAgain] = useLoaded(loadAccounts);
  const appBar = <AppBarWidget title="Banking Details" />;
  if (typeof accounts === 'string') {
    return (
      <Page scrolls={false} flush appBar={appBar}>
        <LoadState state={accounts} onRetry={tryAgain} />
      </Page>
    );
  }
  const manage = () => {
    BankDetailsBloc.addData('accounts', accounts);
    void BankDetailsBloc.next('bank-details-page');
  };
  return (
    <Page flush appBar={appBar} pinned={<WideButtonPrimarySolid label="Manage accounts" onPress={manage} />}>
      <ListHeaderWidget title="Your banking details" />
      {accounts.length === 0 && <NoAccounts />}
      {accounts.map((account, index) => (
        <ListRow
          // biome-ignore lint/suspicious/noArrayIndexKey: one account may serve for several things
          key={index}
          title={account.usageType ?? ''}
          description={holderOf(account)}
          icon={icons.wallet}
          sharesIcon
          onPress={manage}
        />
      ))}
    </Page>
  );
}

const heading = (step: number, title: string) => <StepTitleWidget step={step} totalSteps={7} title={title} />;

function BankingDetailsEditTermsPage() {
  const [hasAgreed, setHasAgreed] = useState(false);
  return (
    <StepPage
      title={TITLE}
      header={heading(1, 'Do you agree to the terms and conditions?')}
      canGoOn={hasAgreed}
      onNext={() => BankDetailsBloc.next('banking-details-edit-terms')}
    >
      <TermsWidget disclaimer="bankingDetails" onChanged={setHasAgreed} />
    </StepPage>
  );
}

function BankDetailsSelectUsagePage() {
  const keep = useAnswers(BankDetailsBloc);
  const { accounts = [], chosen = [] } = BankDetailsBloc.given;
  return (
    <StepPage
      title={TITLE}
      header={heading(2, 'Which banking details would\n your like to change?')}
      canGoOn={chosen.length > 0}
      onNext={() => BankDetailsBloc.next('bank-details-select-usage')}
    >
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

function BankDetailsDebitOrderPage() {
  const keep = useAnswers(BankDetailsBloc);
  const chosen = BankDetailsBloc.getData('day');
  return (
    <StepPage
      title={TITLE}
      header={heading(6, 'Select a debit order date')}
      canGoOn={Boolean(chosen)}
      onNext={() => BankDetailsBloc.next('bank-details-debit-order')}
    >
      <MultipleChoiceWidget
        name="debitOrderDate"
        options={[...dayTexts.keys()]}
        initialSelection={[...dayTexts].filter(([, day]) => day === chosen).map(([text]) => text)}
        onChanged={({ debitOrderDate }) => keep({ day: dayTexts.get(debitOrderDate?.[0] ?? '') })}
      />
    </StepPage>
  );
}

const BankDetailsResultsPage = () => (
  <ResultPage
    title={TITLE}
    send={() => BankDetailsBloc.submitData()}
    text="Checking your account"
    accepted={() => ({ heading: 'Success', description: 'You have successfully set your\n banking details' })}
    refused={(message) => ({
      heading: 'Error',
      description: message || 'We were unable to validate your\nbanking details. Please check\nand try again',
    })}
  />
);
