import { Api } from '../../core/http/Api';
import { nullOnError } from '../../core/log/nullOnError';
import type { MemberNumber } from '../../core/memberNumber';
import { record, recordsFromJson, text } from '../../core/records';

/** Links a person to a partner organisation. */
export class UserOrganisation extends record({
  id: text,
  userId: text,
  organisationId: text,
  /** The member number. */
  memberId: text,
  membership: text,
  dateCreated: text,
  name: text,
  code: text,
}) {}

/** Returns all links that the person has afterwards. Never fails: nothing depends on the result. */
export async function saveUserOrganisation(
  memberNumber: MemberNumber | null,
  organisationId: string,
  userId: string,
): Promise<UserOrganisation[]> {
  const link = new UserOrganisation({ userId, organisationId, memberId: memberNumber });
  const links = await nullOnError('save_user_organisation', async () => {
    const reply = await Api.apiPost(`user/organisations/${userId}/new`, { payload: link.toJson() });
    return reply === null ? [] : recordsFromJson(UserOrganisation, reply);
  });
  return links ?? [];
}
