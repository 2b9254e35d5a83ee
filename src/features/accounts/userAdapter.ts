import { memberNumber } from '../../core/memberNumber';
import { User } from '../../core/models/User';
import { type KeyMap, type Kind, named, ReadError, record, required, text } from '../../core/records';
import { toName } from '../../core/utils';

/** The legacy back end sends whole numbers as strings. */
const digits: Kind<number | null> = {
  read: (value, where) => {
    const given = text.read(value, where);
    if (given === null) return null;
    if (/^\d+$/.test(given)) return Number(given);
    throw new ReadError(where, 'digits expected');
  },
};

/** A new account has no first name yet: the back end sends an empty one. */
const name: Kind<string | null> = {
  read: (value, where) => toName(text.read(value, where)) || null,
};

class ServerUser extends record({
  id: named('ID', required(digits)),
  firstName: named('Name', name),
  lastName: named('Surname', name),
  idNumber: named('UserUUID', text),
  mobileNumber: named('MSISDN', text),
  emailAddress: named('Email', text),
  dob: named('DOB', text),
  gender: named('Gender', text),
  nationality: named('Nationality', text),
  username: named('FriendlyName', name),
  userType: required(digits),
  password: named('Password', text),
  memberNumber,
  profileUrl: named('profileimg', text),
  firebaseToken: text,
  keloToken: text,
  referralCode: text,
}) {}

export const formatUserFromServer = (map: unknown): User => new User(ServerUser.fromMap(map));

/** The mobile number is sent as `MobileNo` but received as `MSISDN`. */
export const formatUserToServer = (user: User): KeyMap => ({
  ID: String(user.id),
  Name: toName(user.firstName),
  Surname: toName(user.lastName),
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
