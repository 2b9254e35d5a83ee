import { getBankAccountBranches, getBankAccountTypes, getBanks } from '../../clients/product/banking';
import { useAnswers } from '../../forms/flow/useAnswers';
import { FormTextBoxWidget } from '../../forms/wizard/FormTextBoxWidget';
import { StepPage } from '../../forms/wizard/StepPage';
import type { AccountPageProps } from './accountFlow';
import { ChoicePage } from './ChoicePage';

const loadBanks = async () => (await getBanks()).banks;
const loadBranches = async (bank: string | null) => (await getBankAccountBranches(bank)).branches;
const loadAccountTypes = async () => (await getBankAccountTypes()).accountTypes;

// The steps for a new account. Each flow gives them its own names.

export const BankPage = <S extends string>(page: AccountPageProps<S>) => (
  <ChoicePage
    {...page}
    hasSearch
    question="Select your bank"
    answer="bank"
    from={loadBanks}
    without={{ branch: null }}
  />
);

export const BranchPage = <S extends string>(page: AccountPageProps<S>) => (
  <ChoicePage
    {...page}
    hasSearch
    question="Select your branch"
    answer="branch"
    from={loadBranches}
    of={page.way.getData('bank')?.code ?? null}
  />
);

export const AccountTypePage = <S extends string>(page: AccountPageProps<S>) => (
  <ChoicePage {...page} question="Select your account type" answer="accountType" from={loadAccountTypes} />
);

export function AccountNumberPage<S extends string>({ way, name }: AccountPageProps<S>) {
  const keep = useAnswers(way);
  const accountNumber = way.getData('accountNumber');
  return (
    <StepPage
      way={way}
      name={name}
      heading="Please enter your account number"
      sends
      buttonText="Next step"
      canGoOn={Boolean(accountNumber?.trim())}
    >
      <FormTextBoxWidget
        required
        name="accountNumber"
        hint="Account number"
        inputType="number"
        initialValue={accountNumber}
        onChanged={keep}
      />
    </StepPage>
  );
}
