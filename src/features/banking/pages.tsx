import { getBankAccountBranches, getBankAccountTypes, getBanks } from '../../clients/product/banking';
import { FormTextBoxWidget } from '../../forms/blocks/FormTextBoxWidget';
import type { StepProps } from '../../forms/flow/Flow';
import { StepPage } from '../../forms/flow/StepPage';
import type { AccountAnswers } from './AccountAnswers';
import { ChoicePage } from './ChoicePage';

const loadBanks = async () => (await getBanks()).banks;
const loadBranches = async (bank: string | null) => (await getBankAccountBranches(bank)).branches;
const loadAccountTypes = async () => (await getBankAccountTypes()).accountTypes;

type Props = StepProps<AccountAnswers>;

export const BankPage = (step: Props) => (
  <ChoicePage
    {...step}
    hasSearch
    question="Select your bank"
    answer="bank"
    from={loadBanks}
    resets={{ branch: null }}
  />
);

export const BranchPage = (step: Props) => (
  <ChoicePage
    {...step}
    hasSearch
    question="Select your branch"
    answer="branch"
    from={loadBranches}
    of={step.answers.bank?.code}
  />
);

export const AccountTypePage = (step: Props) => (
  <ChoicePage {...step} question="Select your account type" answer="accountType" from={loadAccountTypes} />
);

/**
 * What the account is for, and where it is, such as "Refunds and Contributions: Protea Bank, Savings account". Without a
 * use only where it is.
 */
export const accountInWords = ({ chosen = [], bank, accountType }: Partial<AccountAnswers>): string => {
  const uses = chosen.map(({ usageType }) => usageType).join(' and ');
  const place = [bank?.description, accountType?.description].filter(Boolean).join(', ');
  return [uses, place].filter(Boolean).join(': ');
};

export const AccountNumberPage = ({ answers, text }: Props) => (
  <StepPage
    heading="Please enter your account number"
    description={accountInWords(answers)}
    sends
    buttonText="Next step"
    canGoOn={Boolean(answers.accountNumber?.trim())}
  >
    <FormTextBoxWidget
      required
      {...text('accountNumber')}
      label="Account number"
      hint="Account number"
      inputType="number"
    />
  </StepPage>
);
