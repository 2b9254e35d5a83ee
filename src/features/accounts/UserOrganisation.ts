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
