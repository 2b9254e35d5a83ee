import type { DependantCode } from '../../core/memberNumber';
import { flag, list, nested, record, text } from '../../core/records';
import { decodeBase64 } from '../../core/utils';
import { BeneficiaryDetails } from '../administrator/membership/BeneficiaryDetails';

class Entry extends record({ resource: nested(BeneficiaryDetails) }) {}

class VeltBeneficiariesDetails extends record({ resourceType: text, type: text, entry: list(nested(Entry)) }) {}

/** Whether a member has an account, and the records of her family. */
export class CheckUserData extends record({
  /** A hint at the account's e-mail address: "n****i@example.co.za". */
  emailHint: text,
  onB2c: flag,
  /** The family in base64. */
  data: text,
}) {
  /** Null when the family can't be read, or has no person with this code. */
  getDetails(dependantCode: DependantCode): BeneficiaryDetails | null {
    try {
      const { entry } = VeltBeneficiariesDetails.fromJson(decodeBase64(this.data ?? ''));
      const isAsked = (person: BeneficiaryDetails | null) =>
        person?.getBeneficiaryIdentifier('BeneficiaryNumber') === dependantCode;
      return entry?.find(({ resource }) => isAsked(resource))?.resource ?? null;
    } catch {
      return null;
    }
  }
}
