import { dependantCode, memberNumber } from '../../core/memberNumber';
import { flag, type Kind, moment, record, required, text } from '../../core/records';

/** Checked but not kept, because the person who looks up a member number isn't signed in yet. */
const checked = (kind: Kind<unknown>): Kind<null> => ({
  read: (value, where) => {
    kind.read(value, where);
    return null;
  },
  write: () => null,
});

/** One person under a member number, with just enough data to recognise them. */
export class Member extends record({
  isActive: flag,
  title: text,
  initial: text,
  surname: text,
  firstName: text,
  /** "**" + "/**" + "/1988" */
  hashDOB: text,
  memberNumber,
  dependantCode,
  gender: checked(text),
  birthDate: checked(text),
  uniquePersonId: checked(text),
  idNumber: checked(text),
  mobile: checked(text),
  veltEmailAddress: checked(text),
  benefitDate: checked(required(moment)),
  uid: checked(text),
  schemeCode: checked(text),
  scheme: checked(text),
  planNo: checked(text),
  planName: checked(text),
}) {}
