import { newBankAccountDetails, validateBankAccountDetails } from '../../clients/administrator/banking';
import {
  type MemberBankAccount,
  type MemberBankAccountArgs,
  memberBankAccount,
} from '../../clients/administrator/banking/MemberBankAccount';
import { localTime } from '../../core/dates';
import type { Result } from '../../core/models/Result';
import { needed } from '../../core/records';
import { MedicalAidBloc } from '../member';
import type { AccountAnswers } from './accountFlow';

/** An account to be set up for one use; to whom it belongs is added here. */
type AccountRequest = Omit<MemberBankAccountArgs, 'memberNumber' | 'displayName' | 'startDate'>;

/** The account that the member has told, for any use. */
export const newAccount = ({ bank, branch, accountType, accountNumber = '' }: Partial<AccountAnswers>) => ({
  accountNumber: accountNumber.trim(),
  bankName: bank?.description ?? null,
  bankCode: bank?.code ?? null,
  branchCode: branch?.code ?? null,
  accountType: accountType?.description ?? null,
  accountTypeCode: accountType?.code ?? null,
});

/** Has every account checked, and saves them only if all are right. */
export async function submitAccounts(requests: readonly AccountRequest[]): Promise<Result> {
  const { memberNumber, beneficiaryNumber, instance } = MedicalAidBloc;
  await instance.getCurrentBeneficiaryDetails();
  const displayName = needed(instance.displayName(beneficiaryNumber), 'account holder');
  const startDate = localTime();
  const sendAll = (send: (account: MemberBankAccount, memberNumber: string | null) => Promise<Result>) =>
    Promise.all(
      requests.map((request) =>
        send(memberBankAccount({ ...request, memberNumber, displayName, startDate }), memberNumber),
      ),
    );
  const checked = await sendAll(validateBankAccountDetails);
  const wrong = checked.find(({ success }) => !success);
  if (wrong) return wrong;
  const saved = await sendAll(newBankAccountDetails);
  return saved.findLast(({ success }) => !success) ?? { success: true, message: null };
}
