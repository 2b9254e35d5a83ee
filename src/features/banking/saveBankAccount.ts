import { getBankAccounts } from '../../clients/administrator/banking';
import type { BankingAccounts } from '../../clients/administrator/banking/BankingAccounts';
import type { Result } from '../../core/models/Result';
import { withoutBlanks } from '../../core/utils';
import type { Submission } from '../../forms/flow/Submission';

interface Account {
  accountNumber: string | null;
  /** What the account is for, such as refunds. */
  usageTypeCode: string | null;
  usageTypeDisplay?: string | null;
}

/** Sets the account for one use. If the answer is lost, the member's list of accounts shows the outcome. */
export function saveBankAccount(
  request: Submission,
  { accountNumber, usageTypeCode, usageTypeDisplay }: Account,
  call: () => Promise<Result>,
): Promise<Result> {
  const numbersIn = ({ entry }: BankingAccounts) =>
    entry.filter((listed) => listed.isFor(usageTypeCode)).map(({ resource }) => resource?.accountNumber?.value);
  return request.send({
    what: `change of bank details${usageTypeDisplay ? ` for ${usageTypeDisplay}` : ''}`,
    subject: usageTypeCode,
    page: '/bank-details-page',
    isHarmless: true,
    asked: withoutBlanks(accountNumber ?? ''),
    read: async () => numbersIn(await getBankAccounts()),
    // The list has no debit order date: an account that was listed before proves nothing.
    isMade: (now, asked, before) => now.includes(asked) && !before.includes(asked),
    call,
  });
}
