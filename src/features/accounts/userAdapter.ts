import { User } from '../../core/models/User';
import { type KeyMap, type Kind, named, ReadError, record, required, text } from '../../core/records';
import { toSentenceCase } from '../../core/utils';

/** The legacy back end writes whole numbers as texts of digits. */
const digits: Kind<number | null> = {
  read: (value, where) => {
    const given = text.read(value, where);
    if (given === null) return null;
    if (/^\d+$/.test(given)) return Number(given);
    throw new ReadError(where, 'digits expected');
  },
  write: (value) => value,
};

const sentence: Kind<string> = {
  read: (value, where) => toSentenceCase(text.read(value, where)),
  write: (value) => value,
};

/** A person as the legacy back end sends one. */
class ServerUser extends record({
  id: named('ID', required(digits)),
  firstName: named('Name', sentence),
  lastName: named('Surname', sentence),
  idNumber: named('UserUUID', text),
  mobileNumber: named('MSISDN', text),
  emailAddress: named('Email', text),
  dob: named('DOB', text),
  gender: named('Gender', text),
  nationality: named('Nationality', text),
  username: named('FriendlyName', sentence),
  userType: required(digits),
  password: named('Password', text),
  memberNumber: text,
  profileUrl: named('profileimg', text),
  firebaseToken: text,
  keloToken: text,
  referralCode: text,
}) {}

export const formatUserFromServer = (map: unknown): User => new User(ServerUser.fromMap(map));

/** A person as the legacy back end wants one: the mobile number goes out under another key than it comes in. */
export const formatUserToServer = (user: User): KeyMap => ({
  ID: String(user.id),
  Name: toSentenceCase(user.firstName),
  Surname: toSentenceCase(user.lastName),
  UserUUID: user.idNumber,
  MobileNo: user.mobileNumber,
  Email: user.emailAddress,
  DOB: user.dob,
  Gender: user.gender,
  Nationality: user.nationality,
  FriendlyName: user.username,
  userType: user.userType,
  memberNumber: user.memberNumber,
  profileimg: user.profileUrl,
  Password: user.password,
  keloToken: user.keloToken,
  referralCode: user.referralCode,
});
