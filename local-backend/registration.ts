import { signedIn, userRecord } from './accounts.ts';
import { confirm, holderOf, isRightPin, knownBy, openAccount, stranger } from './holders.ts';
import { type Form, operation, refusal } from './legacy.ts';
import { below, type Call, type Route } from './router.ts';
import { findSignedIn } from './world.ts';

const wrongPin = refusal('This PIN is not right');

/** Registration, password reset and changes of an account, each confirmed by a one-time PIN. */
export const registration: Route[] = below('/legacy/kelo/v2', [
  operation('/user/register', (form, call) => (form.otp === undefined ? register(form, call) : update(form, call))),
  operation('/otp/reset', ({ idNumber, mobileNumber, emailAddress }, call) => {
    const found = knownBy(call.world, emailAddress);
    const isSame = found?.idNumber === idNumber && found?.mobile === mobileNumber;
    return found && isSame ? userRecord(call, found) : refusal('We could not find this account');
  }),
  operation('/user/activate', ({ id, otp }, call) => {
    const holder = isRightPin(otp) && confirm(call.world, ({ account }) => account.id === id);
    return holder ? signedIn(call, holder) : wrongPin;
  }),
]);

function register({ UserUUID = '', MobileNo, Email = '', Password = '' }: Form, call: Call) {
  const person = call.world.people.find(({ idNumber }) => idNumber === UserUUID) ?? stranger(UserUUID);
  if (person.account || holderOf(call.world, Email)) return refusal('You have an account already');
  return userRecord(call, openAccount(call.world, { ...person, mobile: MobileNo ?? null }, Email, Password));
}

function update({ token, otp, Name, Surname, MobileNo, Email, Password }: Form, call: Call) {
  const holder = findSignedIn(call.world, token);
  if (!holder || !isRightPin(otp)) return wrongPin;
  holder.firstName = Name || holder.firstName;
  holder.lastName = Surname || holder.lastName;
  holder.mobile = MobileNo || holder.mobile;
  holder.email = Email || holder.email;
  holder.account.password = Password || holder.account.password;
  return userRecord(call, holder, token);
}
