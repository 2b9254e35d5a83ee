import { View } from 'react-native';
import type { BankDetail } from '../../clients/product/banking/MemberBankAccountDetails';
import { boldText, textStyleColor, xlargeText } from '../../core/style';
import { MultipleChoiceWidget } from '../../forms/wizard/MultipleChoiceWidget';
import { Text } from '../../kit/Text';
import { byLabel } from './byLabel';

interface Props {
  label?: string;
  accounts: readonly BankDetail[];
  chosen?: readonly BankDetail[];
  allowMultiple?: boolean;
  /** Told of the chosen ones, in the order in which they were tapped. */
  onChange: (chosen: BankDetail[]) => void;
}

const KEY = 'BankingDetailsPage';

/** What is told of an account: what it pays for, whose it is, and its number. */
export const linesOf = ({ usageType, name, accountNumber }: BankDetail) =>
  [usageType ?? '', name || 'Account not set', accountNumber ?? ''] as const;

/** The member's accounts, to choose from. */
export function AccountChoice({ label, accounts, chosen = [], allowMultiple, onChange }: Props) {
  const labels = byLabel(
    accounts,
    (account) => linesOf(account).filter(Boolean).join(', '),
    (_, index) => index + 1,
  );
  const options = [...labels.keys()];
  return (
    <MultipleChoiceWidget
      name="bankAccounts"
      label={label}
      options={options}
      allowMultiple={allowMultiple}
      initialSelection={options.filter((option) => chosen.some((account) => account === labels.get(option)))}
      optionBuilder={(index, isSelected) => accounts[index] && <Lines of={accounts[index]} onDark={isSelected} />}
      onChanged={({ bankAccounts = [] }) => onChange(bankAccounts.flatMap((option) => labels.get(option) ?? []))}
    />
  );
}

function Lines({ of, onDark }: { of: BankDetail; onDark: boolean }) {
  const [usage, name, number] = linesOf(of);
  const soft = textStyleColor(KEY, onDark ? 'color5' : 'color8');
  return (
    <View>
      <Text style={[xlargeText, boldText, onDark && soft]}>{usage}</Text>
      <Text style={soft}>{name}</Text>
      {number && <Text style={soft}>{number}</Text>}
    </View>
  );
}
