import { getBankAccountDetails } from '../../clients/product/banking';
import { type Flow, FlowStart, type StepProps } from '../../forms/flow/Flow';
import { RequestKind } from '../../forms/flow/RequestKind';
import { StepPage } from '../../forms/flow/StepPage';
import { Load } from '../../kit/Load';
import { type AccountAnswers, newAccount, submitAccounts } from '../banking';
import {
  AccountChoice,
  AccountNumberPage,
  AccountTypePage,
  BankPage,
  BranchPage,
  OnlyAccountHolder,
} from '../banking/views';
import { walletPages } from './walletPages';

/** Links an existing or a new account. */
const accountToLink = new RequestKind<Partial<AccountAnswers>>('bank account', (answers, request) => {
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
});

const isNew = ({ chosen = [] }: Partial<AccountAnswers>) => chosen.length === 0;

const linkAccount: Flow<AccountAnswers> = {
  title: 'Link bank account',
  request: accountToLink,
  steps: {
    'pursely-link-account-page': { page: AccountToLinkPage },
    'pursely-link-account-select-bank': { page: BankPage, when: isNew },
    'pursely-link-account-select-branch': { page: BranchPage, when: isNew },
    'pursely-link-account-select-account-type': { page: AccountTypePage, when: isNew },
    'pursely-account-number': { page: AccountNumberPage, when: isNew },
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
};

export const PurselyLinkAccountPage = () => (
  <OnlyAccountHolder title={linkAccount.title}>
    <FlowStart flow={linkAccount} known={{ chosen: [] }} draft="wallet account" />
  </OnlyAccountHolder>
);

function AccountToLinkPage({ answers, keep }: StepProps<AccountAnswers>) {
  return (
    <StepPage
      heading={'Select bank account to\nlink to your wallet'}
      sends
      buttonText={isNew(answers) ? 'Add new account' : 'Next step'}
    >
      {/* The list must not be replaced just as the member taps an account. */}
      <Load how="once" from={getBankAccountDetails}>
        {({ bankDetails }) => (
          <AccountChoice
            accounts={bankDetails.filter(({ accountNumber }) => accountNumber)}
            onChange={(accounts) => keep({ chosen: accounts })}
          />
        )}
      </Load>
    </StepPage>
  );
}
