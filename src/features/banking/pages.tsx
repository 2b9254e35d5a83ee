import { getBankAccountBranches, getBankAccountTypes, getBanks } from '../../clients/product/banking';
import { useAnswers } from '../../forms/flow/useAnswers';
import { FormTextBoxWidget } from '../../forms/wizard/FormTextBoxWidget';
import { StepPage } from '../../forms/wizard/StepPage';
import { StepTitleWidget } from '../../forms/wizard/StepTitleWidget';
import type { AccountPageProps } from './accountFlow';
import { ChoicePage } from './ChoicePage';

const loadBanks = async () => (await getBanks()).banks;
const loadBranches = async (bank: string | null) => (await getBankAccountBranches(bank)).branches;
const loadAccountTypes = async () => (await getBankAccountTypes()).accountTypes;

// The pages on which a new account is told. Each way has its own names for them.

export const BankPage = (page: AccountPageProps) => (
  <ChoicePage
    {...page}
    hasSearch
    step={3}
    question="Select your bank"
    answer="bank"
    from={loadBanks}
    without={{ branch: null }}
  />
);

export const BranchPage = (page: AccountPageProps) => (
  <ChoicePage
    {...page}
    hasSearch
    step={4}
    question="Select your branch"
    answer="branch"
    from={loadBranches}
    of={page.flow.getData('bank')?.code ?? null}
  />
);

export const AccountTypePage = (page: AccountPageProps) => (
  <ChoicePage {...page} step={5} question="Select your account type" answer="accountType" from={loadAccountTypes} />
);

export function AccountNumberPage({ title, flow, onNext }: AccountPageProps) {
  const keep = useAnswers(flow);
  const accountNumber = flow.getData('accountNumber');
  return (
    <StepPage
      title={title}
      header={<StepTitleWidget step={7} totalSteps={7} title="Please enter your account number" />}
      sends
      buttonText="Next step"
      canGoOn={Boolean(accountNumber?.trim())}
      onNext={onNext}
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
