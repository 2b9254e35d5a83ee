import type { BankDetail } from '../../clients/product/banking/MemberBankAccountDetails';
import { MultipleChoiceWidget } from '../../forms/blocks/MultipleChoiceWidget';
import { byLabel } from '../../forms/byLabel';
import { NoAccounts } from './NoAccounts';

interface Props {
  label?: string;
  accounts: readonly BankDetail[];
  chosen?: readonly BankDetail[];
  allowMultiple?: boolean;
  /** Receives the chosen accounts in the order of the taps. */
  onChange: (chosen: BankDetail[]) => void;
}

export const holderOf = ({ name, accountNumber }: BankDetail): string =>
  [name || 'Account not set', accountNumber].filter(Boolean).join('\n');

/** Lists the accounts by use, such as refunds. */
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
