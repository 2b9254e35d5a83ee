import type { BankDetail } from '../../clients/product/banking/MemberBankAccountDetails';
import { byLabel } from '../../forms/byLabel';
import { MultipleChoiceWidget } from '../../forms/wizard/MultipleChoiceWidget';
import { NoAccounts } from './NoAccounts';

interface Props {
  label?: string;
  accounts: readonly BankDetail[];
  chosen?: readonly BankDetail[];
  allowMultiple?: boolean;
  /** Told of the chosen ones, in the order in which they were tapped. */
  onChange: (chosen: BankDetail[]) => void;
}

/** Whose account it is, and its number. */
export const holderOf = ({ name, accountNumber }: BankDetail): string =>
  [name || 'Account not set', accountNumber].filter(Boolean).join('\n');

/** The member's accounts, by what they pay for, to choose from. */
export function AccountChoice({ label, accounts, chosen = [], allowMultiple, onChange }: Props) {
  if (accounts.length === 0) return <NoAccounts />;
  const labels = byLabel(
    accounts,
    ({ usageType }) => usageType ?? '',
    (_, index) => index + 1,
  );
  return (
    <MultipleChoiceWidget
      name="bankAccounts"
      label={label}
      options={[...labels.keys()]}
      subLabels={accounts.map(holderOf)}
      allowMultiple={allowMultiple}
      initialSelection={[...labels].filter(([, account]) => chosen.includes(account)).map(([option]) => option)}
      onChanged={({ bankAccounts = [] }) => onChange(bankAccounts.flatMap((option) => labels.get(option) ?? []))}
    />
  );
}
