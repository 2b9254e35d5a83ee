import { getBankAccounts } from '../../clients/administrator/banking';
import type { BankingAccounts } from '../../clients/administrator/banking/BankingAccounts';
import type { Result } from '../../core/models/Result';
import { withoutBlanks } from '../../core/utils';
import { sendAndVerify } from '../../forms/flow/sendAndVerify';
import { submit } from '../../forms/flow/submit';
import { MedicalAidBloc } from '../member';

interface Account {
  accountNumber: string | null;
  /** The code of what it pays for. */
  usageTypeCode: string | null;
}

/**
 * Sets up the account for one use, one at a time whichever page asks. Where no answer comes, the member's list of accounts
 * has the last word.
 */
export function keepAccount<A extends Account>(account: A, send: () => Promise<Result>): Promise<Result> {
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
      // One that was there before, and gets another day, cannot be told apart.
      isMade: (now, asked, before) => now.includes(asked) && !before.includes(asked),
      send,
    }),
  );
}
