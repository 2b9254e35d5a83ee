import { getBankAccounts } from '../../clients/administrator/banking';
import type { BankingAccounts } from '../../clients/administrator/banking/BankingAccounts';
import type { Result } from '../../core/models/Result';
import { withoutBlanks } from '../../core/utils';
import { sendAndVerify } from '../../forms/flow/sendAndVerify';
import { submit } from '../../forms/flow/submit';
import { MedicalAidBloc } from '../member';

interface Account {
  accountNumber: string | null;
  /** What the account is for, such as refunds. */
  usageTypeCode: string | null;
}

/**
 * Sets the account for one use. Only one request for a use can be in flight. If the answer is lost, the member's list of
 * accounts shows the outcome.
 */
export function saveBankAccount<A extends Account>(account: A, send: () => Promise<Result>): Promise<Result> {
  const { accountNumber, usageTypeCode } = account;
  const { memberNumber } = MedicalAidBloc;
  const numbersIn = ({ entry }: BankingAccounts) =>
    entry.filter((listed) => listed.isFor(usageTypeCode)).map(({ resource }) => resource?.accountNumber?.value);
  const about = `bank account ${usageTypeCode}`;
  return submit(about, account, () =>
    sendAndVerify({
      once: { about, what: 'change of bank details', page: '/bank-details-page', isHarmless: true },
      asked: withoutBlanks(accountNumber ?? ''),
      read: async () => numbersIn(await getBankAccounts(memberNumber)),
      // The list has no debit order date: an account that was listed before proves nothing.
      isMade: (now, asked, before) => now.includes(asked) && !before.includes(asked),
      send,
    }),
  );
}
