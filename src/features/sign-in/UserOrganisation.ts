import { Api } from '../../core/http/Api';
import { orNull } from '../../core/log/orNull';
import { record, text } from '../../core/records';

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

/** Nobody has to know whether it worked. */
export const saveUserOrganisation = (link: UserOrganisation): Promise<unknown> =>
  orNull('save_user_organisation', () =>
    Api.apiPost(`user/organisations/${link.userId}/new`, { payload: link.toJson() }),
  );
