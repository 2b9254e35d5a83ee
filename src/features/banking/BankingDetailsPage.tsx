import { useState } from 'react';
import { getBankAccountDetails } from '../../clients/product/banking';
import { icons } from '../../core/icons';
import type { Result } from '../../core/models/Result';
import { Nav } from '../../core/Nav';
import { DraftNotice, type DraftNoticeProps } from '../../forms/DraftNotice';
import { Flow } from '../../forms/flow/Flow';
import type { Submission } from '../../forms/flow/Submission';
import { useAnswers } from '../../forms/flow/useAnswers';
import { useFlowStart } from '../../forms/flow/useFlowStart';
import { MultipleChoiceWidget } from '../../forms/wizard/MultipleChoiceWidget';
import { StepPage } from '../../forms/wizard/StepPage';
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

/** Refunds have no debit order date. */
const isRefund = (usage: string | null): boolean => usage?.toLowerCase() === 'z';

/** Sends the new account once for each chosen use. */
function send(answers: Partial<AccountAnswers>, request: Submission): Promise<Result> {
  const { chosen = [], day = '' } = answers;
  const accounts = chosen.map(({ usageTypeCode, usageType }) => ({
    ...newAccount(answers),
    orderRun: isRefund(usageTypeCode) ? 1 : Number.parseInt(day, 10),
    usageTypeCode,
    usageTypeDisplay: usageType,
  }));
  return submitAccounts(accounts, request);
}

type Step =
  | 'banking-details-edit-terms'
  | 'bank-details-select-usage'
  | 'bank-details-select-bank'
  | 'bank-details-select-branch'
  | 'bank-details-select-account-type'
  | 'bank-details-debit-order'
  | 'bank-details-account-number'
  | 'bank-details-results';

interface PageProps {
  bloc: Flow<AccountAnswers, Step>;
}

/** One flow for each change: a message may open a second one above this one. */
function newWay(): Flow<AccountAnswers, Step> {
  const bloc: Flow<AccountAnswers, Step> = new Flow<AccountAnswers, Step>(
    'bank account',
    {
      'banking-details-edit-terms': { page: () => <BankingDetailsEditTermsPage bloc={bloc} /> },
      'bank-details-select-usage': { page: () => <BankDetailsSelectUsagePage bloc={bloc} /> },
      'bank-details-select-bank': { page: () => <BankPage way={bloc} name="bank-details-select-bank" /> },
      'bank-details-select-branch': { page: () => <BranchPage way={bloc} name="bank-details-select-branch" /> },
      'bank-details-select-account-type': {
        page: () => <AccountTypePage way={bloc} name="bank-details-select-account-type" />,
        next: ({ chosen = [] }) =>
          chosen.length === 1 && isRefund(chosen[0]?.usageTypeCode ?? null)
            ? 'bank-details-account-number'
            : 'bank-details-debit-order',
      },
      'bank-details-debit-order': { page: () => <BankDetailsDebitOrderPage bloc={bloc} /> },
      'bank-details-account-number': {
        page: () => <AccountNumberPage way={bloc} name="bank-details-account-number" />,
      },
      'bank-details-results': {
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
    { title: 'Edit banking details', send },
  );
  return bloc;
}

const loadAccounts = async () => (await getBankAccountDetails()).bankDetails;

export function BankingDetailsPage() {
  const [accounts, tryAgain] = useLoaded(loadAccounts);
  const appBar = <AppBarWidget title="Banking Details" />;
  if (typeof accounts === 'string') {
    return (
      <Page scrolls={false} flush appBar={appBar}>
        <LoadState state={accounts} onRetry={tryAgain} />
      </Page>
    );
  }
  const manage = () => void Nav.push('/banking-details-edit-terms', <NewAccount accounts={accounts} />);
  return (
    <Page flush appBar={appBar} pinned={<WideButtonPrimarySolid label="Manage accounts" onPress={manage} />}>
      <ListHeaderWidget title="Your banking details" />
      {accounts.length === 0 && <NoAccounts />}
      {accounts.map((account, index) => (
        <ListRow
          // biome-ignore lint/suspicious/noArrayIndexKey: one account may be listed for several uses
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

function NewAccount({ accounts }: Pick<AccountAnswers, 'accounts'>) {
  const [bloc] = useState(newWay);
  // Restores the draft, but not which accounts to replace: she chooses those each time.
  const draftNotice = useFlowStart(bloc, { accounts, chosen: [] }, 'bank account');
  return <BankingDetailsEditTermsPage bloc={bloc} draftNotice={draftNotice} />;
}

function BankingDetailsEditTermsPage({ bloc, draftNotice }: PageProps & { draftNotice?: DraftNoticeProps }) {
  const [hasAgreed, setHasAgreed] = useState(false);
  return (
    <StepPage
      way={bloc}
      name="banking-details-edit-terms"
      heading="Do you agree to the terms and conditions?"
      canGoOn={hasAgreed}
    >
      {draftNotice && <DraftNotice {...draftNotice} />}
      <TermsWidget disclaimer="bankingDetails" onChanged={setHasAgreed} />
    </StepPage>
  );
}

function BankDetailsSelectUsagePage({ bloc }: PageProps) {
  const keep = useAnswers(bloc);
  const { accounts = [], chosen = [] } = bloc.given;
  return (
    <StepPage
      way={bloc}
      name="bank-details-select-usage"
      heading={'Which banking details would\n your like to change?'}
      canGoOn={chosen.length > 0}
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

function BankDetailsDebitOrderPage({ bloc }: PageProps) {
  const keep = useAnswers(bloc);
  const chosen = bloc.getData('day');
  return (
    <StepPage way={bloc} name="bank-details-debit-order" heading="Select a debit order date" canGoOn={Boolean(chosen)}>
      <MultipleChoiceWidget
        name="debitOrderDate"
        options={[...dayTexts.keys()]}
        initialSelection={[...dayTexts].filter(([, day]) => day === chosen).map(([text]) => text)}
        onChanged={({ debitOrderDate }) => keep({ day: dayTexts.get(debitOrderDate?.[0] ?? '') })}
      />
    </StepPage>
  );
}
