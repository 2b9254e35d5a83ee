import { newBankAccountDetails, validateBankAccountDetails } from '../../clients/administrator/banking';
import { type MemberBankAccountArgs, memberBankAccount } from '../../clients/administrator/banking/MemberBankAccount';
import { localTime } from '../../core/dates';
import { accepted, type Result } from '../../core/models/Result';
import { needed } from '../../core/records';
import { displayName, getCurrentBeneficiaryDetails, MedicalAidBloc } from '../member';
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

/** Combines the results. A partial success names both parts, and one unknown result makes the whole unknown. */
function together(saved: readonly (Result & { use: string | null })[]): Result {
  const refused = saved.filter(({ success }) => !success);
  const [failed = accepted] = [...refused.filter(({ isUnknown }) => isUnknown), ...refused];
  if (failed.success || failed.isUnknown || refused.length === saved.length) return failed;
  const changed = saved.filter(({ success }) => success);
  const [done, left] = [changed, refused].map((uses) => uses.map(({ use }) => use).join(', '));
  return { success: false, message: `Changed for ${done}, but not for ${left}: ${failed.message}` };
}

/** Saves the accounts only if the checks of all have passed. */
export async function submitAccounts(requests: readonly AccountRequest[]): Promise<Result> {
  if (requests.length === 0) return { success: false, message: null };
  const { memberNumber } = MedicalAidBloc;
  // Also sets `MedicalAidBloc.beneficiaryNumber`.
  await getCurrentBeneficiaryDetails();
  const holder = needed(displayName(MedicalAidBloc.beneficiaryNumber), 'account holder');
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
