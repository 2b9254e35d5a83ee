import { newBankAccountDetails, validateBankAccountDetails } from '../../clients/administrator/banking';
import { type MemberBankAccountArgs, memberBankAccount } from '../../clients/administrator/banking/MemberBankAccount';
import { localTime } from '../../core/dates';
import { accepted, mayBeDone, type Result } from '../../core/models/Result';
import { needed } from '../../core/records';
import type { Submission } from '../../forms/flow/Submission';
import { displayName, getCurrentBeneficiaryDetails, getHolder } from '../member';
import type { AccountAnswers } from './AccountAnswers';
import { saveBankAccount } from './saveBankAccount';

/** An account for one use. The account holder is added here. */
type AccountRequest = Omit<MemberBankAccountArgs, 'memberNumber' | 'displayName' | 'startDate'>;

/** The account from the answers, without its use. */
export const newAccount = ({ bank, branch, accountType, accountNumber = '' }: Partial<AccountAnswers>) => ({
  accountNumber,
  bankName: bank?.description ?? null,
  bankCode: bank?.code ?? null,
  branchCode: branch?.code ?? null,
  accountType: accountType?.description ?? null,
  accountTypeCode: accountType?.code ?? null,
});

type Saved = Result & { use: string | null };

const usesOf = (saved: readonly Saved[]): string => saved.map(({ use }) => use).join(', ');

/** Combines the results. A partial success names both parts, and one unknown result makes the whole unknown. */
function together(saved: readonly Saved[]): Result {
  const changed = saved.filter(({ status }) => status === 'accepted');
  const unknown = saved.find(({ status }) => status === 'unknown');
  const refused = saved.filter((one) => !mayBeDone(one));
  const [refusal] = refused;
  if (!refusal) return unknown ?? accepted;
  const reason = `${usesOf(refused)}: ${refusal.message}`;
  if (unknown) return { ...unknown, notes: [`Not changed for ${reason}`] };
  if (changed.length === 0) return refusal;
  if (refusal.status === 'signed out')
    return { ...refusal, notes: [`Changed for ${usesOf(changed)}, but not yet for ${usesOf(refused)}.`] };
  return { status: 'refused', message: `Changed for ${usesOf(changed)}, but not for ${reason}` };
}

/** Saves the accounts only if the checks of all have passed. */
export async function submitAccounts(accounts: readonly AccountRequest[], request: Submission): Promise<Result> {
  if (accounts.length === 0) return { status: 'refused', message: null };
  request.begin('change of bank details');
  const { memberNumber, dependantCode } = await getHolder();
  // `displayName` needs her record.
  await getCurrentBeneficiaryDetails();
  const holder = needed(displayName(dependantCode), 'account holder');
  const startDate = localTime();
  const accountOf = (account: AccountRequest) =>
    memberBankAccount({ ...account, memberNumber, displayName: holder, startDate });

  const checks = accounts.map((account) => validateBankAccountDetails(accountOf(account)));
  const wrong = (await Promise.all(checks)).find(({ status }) => status !== 'accepted');
  // A lost answer to the check is not an unknown outcome: nothing has been saved.
  if (wrong) return wrong.status === 'unknown' ? { status: 'refused', message: null } : wrong;
  const saved = accounts.map(async (account) => ({
    use: account.usageTypeDisplay,
    ...(await saveBankAccount(request, account, () => newBankAccountDetails(accountOf(account)))),
  }));
  return together(await Promise.all(saved));
}
