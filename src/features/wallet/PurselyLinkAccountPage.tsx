import { useState } from 'react';
import { getBankAccountDetails } from '../../clients/product/banking';
import type { Result } from '../../core/models/Result';
import { DraftNotice } from '../../forms/DraftNotice';
import { Flow } from '../../forms/flow/Flow';
import type { Submission } from '../../forms/flow/Submission';
import { useAnswers } from '../../forms/flow/useAnswers';
import { useFlowStart } from '../../forms/flow/useFlowStart';
import { StepPage } from '../../forms/wizard/StepPage';
import { Load } from '../../kit/Load';
import { type AccountAnswers, newAccount, submitAccounts } from '../banking';
import { AccountChoice, AccountNumberPage, AccountTypePage, BankPage, BranchPage } from '../banking/views';
import { walletPages } from './walletPages';

/** Links an existing or a new account. */
function send(answers: Partial<AccountAnswers>, request: Submission): Promise<Result> {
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
  const use = { orderRun: 1, usageTypeCode: 'V', usageTypeDisplay: 'Vault Instalments' };
  return submitAccounts([{ ...account, ...use }], request);
}

type Step =
  | 'pursely-link-account-page'
  | 'pursely-link-account-select-bank'
  | 'pursely-link-account-select-branch'
  | 'pursely-link-account-select-account-type'
  | 'pursely-account-number'
  | 'pursely-link-account-results-page';

/** A new flow for each account to link. */
function newWay(): Flow<AccountAnswers, Step> {
  const bloc: Flow<AccountAnswers, Step> = new Flow<AccountAnswers, Step>(
    'bank account',
    {
      'pursely-link-account-page': {
        page: () => <PurselyLinkAccountPage />,
        next: ({ chosen = [] }) =>
          chosen.length > 0 ? 'pursely-link-account-results-page' : 'pursely-link-account-select-bank',
      },
      'pursely-link-account-select-bank': {
        page: () => <BankPage way={bloc} name="pursely-link-account-select-bank" />,
      },
      'pursely-link-account-select-branch': {
        page: () => <BranchPage way={bloc} name="pursely-link-account-select-branch" />,
      },
      'pursely-link-account-select-account-type': {
        page: () => <AccountTypePage way={bloc} name="pursely-link-account-select-account-type" />,
      },
      'pursely-account-number': { page: () => <AccountNumberPage way={bloc} name="pursely-account-number" /> },
      'pursely-link-account-results-page': {
        backTo: walletPages,
        text: 'Checking your account',
        accepted: () => ({ heading: 'Success', description: 'You’ve successfully linked the bank account' }),
        refused: (message) => ({
          heading: 'Error',
          description: message || 'Could not process request. Please try again later.',
        }),
        unknown: {
          whether: 'whether your account was linked',
          advice: 'Please look at your bank accounts before you try again.',
        },
      },
    },
    { title: 'Link bank account', send },
  );
  return bloc;
}

export function PurselyLinkAccountPage() {
  const [bloc] = useState(newWay);
  const draftNotice = useFlowStart(bloc, { chosen: [] }, 'wallet account');
  const keep = useAnswers(bloc);
  const chosen = bloc.getData('chosen') ?? [];
  return (
    <StepPage
      way={bloc}
      name="pursely-link-account-page"
      heading={'Select bank account to\nlink to your wallet'}
      sends
      buttonText={chosen.length > 0 ? 'Next step' : 'Add new account'}
    >
      <DraftNotice {...draftNotice} />
      {/* `fresh`: a cached list could be replaced just as the member taps an account. */}
      <Load fresh from={getBankAccountDetails}>
        {({ bankDetails }) => (
          <AccountChoice
            key={String(draftNotice.isRestored)}
            accounts={bankDetails.filter(({ accountNumber }) => accountNumber)}
            onChange={(accounts) => keep({ chosen: accounts })}
          />
        )}
      </Load>
    </StepPage>
  );
}
