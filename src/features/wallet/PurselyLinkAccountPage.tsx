import { useState } from 'react';
import { getBankAccountDetails } from '../../clients/product/banking';
import type { Result } from '../../core/models/Result';
import { Flow } from '../../forms/flow/Flow';
import { ResultPage } from '../../forms/flow/ResultPage';
import { useAnswers } from '../../forms/flow/useAnswers';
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

/** Links the account from which the wallet's instalments are collected. */
const PurselyAccountBloc: Flow<AccountAnswers> = new Flow<AccountAnswers>(
  {
    'pursely-link-account-page': {
      page: () => <PurselyLinkAccountPage />,
      next: ({ chosen = [] }) =>
        chosen.length > 0 ? 'pursely-link-account-results-page' : 'pursely-link-account-select-bank',
    },
    'pursely-link-account-select-bank': {
      page: () => <BankPage {...way} name="pursely-link-account-select-bank" />,
      next: () => 'pursely-link-account-select-branch',
    },
    'pursely-link-account-select-branch': {
      page: () => <BranchPage {...way} name="pursely-link-account-select-branch" />,
      next: () => 'pursely-link-account-select-account-type',
    },
    'pursely-link-account-select-account-type': {
      page: () => <AccountTypePage {...way} name="pursely-link-account-select-account-type" />,
      next: () => 'pursely-account-number',
    },
    'pursely-account-number': {
      page: () => <AccountNumberPage {...way} name="pursely-account-number" />,
      next: () => 'pursely-link-account-results-page',
    },
    'pursely-link-account-results-page': { page: () => <PurselyLinkAccountResultsPage />, next: () => null },
  },
  submit,
);

const way = { title: TITLE, flow: PurselyAccountBloc };

export function PurselyLinkAccountPage() {
  // Nothing that was told on an earlier way may go with this one.
  useState(() => PurselyAccountBloc.reset());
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
    accepted={() => ({ heading: 'Success', description: 'You’ve successfully linked the bank account' })}
    refused={(message) => ({
      heading: 'Error',
      description: message || 'Could not process request. Please try again later.',
    })}
  />
);
