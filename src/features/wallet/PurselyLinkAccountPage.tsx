import { getBankAccountDetails } from '../../clients/product/banking';
import type { Result } from '../../core/models/Result';
import { Flow } from '../../forms/flow/Flow';
import { ResultPage } from '../../forms/flow/ResultPage';
import { useAnswers } from '../../forms/flow/useAnswers';
import { useBeginning } from '../../forms/flow/useBeginning';
import { StepPage } from '../../forms/wizard/StepPage';
import { StepTitleWidget } from '../../forms/wizard/StepTitleWidget';
import { Load } from '../../kit/Load';
import {
  type AccountAnswers,
  AccountChoice,
  AccountNumberPage,
  AccountTypePage,
  BankPage,
  BranchPage,
  newAccount,
  submitAccounts,
} from '../banking';
import { walletPages } from './walletPages';

const TITLE = 'Link bank account';

/** One of the member's accounts, or a new one, for one more use. */
function submit(answers: Partial<AccountAnswers>): Promise<Result> {
  const existing = answers.chosen?.[0];
  const account = existing
    ? {
        accountNumber: existing.accountNumber,
        bankName: existing.bank,
        bankCode: existing.bankShortName,
        branchCode: existing.bankBranchCode,
        accountType: existing.accountType ?? '',
        accountTypeCode: existing.accountType ?? '',
      }
    : newAccount(answers);
  return submitAccounts([{ ...account, orderRun: 1, usageTypeCode: 'V', usageTypeDisplay: 'Vault Instalments' }]);
}

type Step =
  | 'pursely-link-account-page'
  | 'pursely-link-account-select-bank'
  | 'pursely-link-account-select-branch'
  | 'pursely-link-account-select-account-type'
  | 'pursely-account-number'
  | 'pursely-link-account-results-page';

/** Links the account from which the wallet's instalments are collected. */
const PurselyAccountBloc: Flow<AccountAnswers, Step> = new Flow<AccountAnswers, Step>(
  {
    'pursely-link-account-page': {
      page: () => <PurselyLinkAccountPage />,
      next: ({ chosen = [] }) =>
        chosen.length > 0 ? 'pursely-link-account-results-page' : 'pursely-link-account-select-bank',
    },
    'pursely-link-account-select-bank': {
      page: () => <BankPage {...way} onNext={() => PurselyAccountBloc.next('pursely-link-account-select-bank')} />,
      next: () => 'pursely-link-account-select-branch',
    },
    'pursely-link-account-select-branch': {
      page: () => <BranchPage {...way} onNext={() => PurselyAccountBloc.next('pursely-link-account-select-branch')} />,
      next: () => 'pursely-link-account-select-account-type',
    },
    'pursely-link-account-select-account-type': {
      page: () => (
        <AccountTypePage {...way} onNext={() => PurselyAccountBloc.next('pursely-link-account-select-account-type')} />
      ),
      next: () => 'pursely-account-number',
    },
    'pursely-account-number': {
      page: () => <AccountNumberPage {...way} onNext={() => PurselyAccountBloc.next('pursely-account-number')} />,
      next: () => 'pursely-link-account-results-page',
    },
    'pursely-link-account-results-page': { page: () => <PurselyLinkAccountResultsPage />, next: () => null },
  },
  submit,
);

const way = { title: TITLE, flow: PurselyAccountBloc };

export function PurselyLinkAccountPage() {
  useBeginning(PurselyAccountBloc);
  const keep = useAnswers(PurselyAccountBloc);
  const chosen = PurselyAccountBloc.getData('chosen') ?? [];
  return (
    <StepPage
      title={TITLE}
      header={<StepTitleWidget step={1} totalSteps={7} title={'Select bank account to\nlink to your wallet'} />}
      buttonText={chosen.length > 0 ? 'Next step' : 'Add new account'}
      onNext={() => PurselyAccountBloc.next('pursely-link-account-page')}
    >
      <Load from={getBankAccountDetails}>
        {({ bankDetails }) => (
          <AccountChoice accounts={bankDetails} onChange={(accounts) => keep({ chosen: accounts })} />
        )}
      </Load>
    </StepPage>
  );
}

const PurselyLinkAccountResultsPage = () => (
  <ResultPage
    title={TITLE}
    send={() => PurselyAccountBloc.submitData()}
    backTo={walletPages}
    text="Checking your account"
    accepted={() => ({ heading: 'Success', description: 'You’ve successfully linked the bank account' })}
    refused={(message) => ({
      heading: 'Error',
      description: message || 'Could not process request. Please try again later.',
    })}
  />
);
