import { newBankAccountDetails, validateBankAccountDetails } from '../../clients/administrator/banking';
import { type MemberBankAccountArgs, memberBankAccount } from '../../clients/administrator/banking/MemberBankAccount';
import { localTime } from '../../core/dates';
import { accepted, type Result } from '../../core/models/Result';
import { needed } from '../../core/records';
import type { Outcome } from '../../forms/flow/Outcome';
import { displayName, getCurrentBeneficiaryDetails, getHolder } from '../member';
import type { AccountAnswers } from './accountFlow';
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
function together(saved: readonly Saved[]): Outcome {
  const changed = saved.filter(({ success }) => success);
  const refused = saved.filter(({ success, isUnknown }) => !success && !isUnknown);
  const unknown = saved.find(({ isUnknown }) => isUnknown);
  const [refusal] = refused;
  if (!refusal) return unknown ?? accepted;
  const reason = `${usesOf(refused)}: ${refusal.message}`;
  if (unknown) return { ...unknown, refusal: `Not changed for ${reason}` };
  if (changed.length === 0) return refusal;
  return { success: false, message: `Changed for ${usesOf(changed)}, but not for ${reason}` };
}

/** Saves the accounts only if the checks of all have passed. */
export async function submitAccounts(requests: readonly AccountRequest[]): Promise<Outcome> {
  if (requests.length === 0) return { success: false, message: null };
  const { memberNumber, dependantCode } = await getHolder();
  // `displayName` needs her record.
  await getCurrentBeneficiaryDetails();
  const holder = needed(displayName(dependantCode), 'account holder');
  const startDate = localTime();
  const accountOf = (request: AccountRequest) =>
    memberBankAccount({ ...request, memberNumber, displayName: holder, startDate });

  const checks = requests.map((request) => validateBankAccountDetails(accountOf(request), memberNumber));
  const wrong = (await Promise.all(checks)).find(({ success }) => !success);
  // A lost answer to the check is not an unknown outcome: nothing has been saved.
  if (wrong) return wrong.isUnknown ? { success: false, message: null } : wrong;
  const saved = requests.map(async (request) => ({
    use: request.usageTypeDisplay,
    ...(await saveBankAccount(request, () => newBankAccountDetails(accountOf(request), memberNumber))),
  }));
  return together(await Promise.all(saved));
}
