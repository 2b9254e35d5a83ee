import { User } from '../../core/models/User';
import { registrationForm } from './legacyForms';
import { formatUserFromServer, formatUserToServer } from './userAdapter';

const served = { ID: '42', userType: '0', Name: 'ANNA MARIE', Surname: 'du plessis', MSISDN: '0820000000' };

test('reads a person from the legacy back end', () => {
  expect(formatUserFromServer(served)).toMatchObject({
    id: 42,
    userType: 0,
    firstName: 'Anna Marie',
    lastName: 'Du Plessis',
    mobileNumber: '0820000000',
    memberNumber: null,
  });
});

test('greets a person whose account has no name yet by her user name', () => {
  const { friendlyName, firstName } = formatUserFromServer({ ...served, Name: '', FriendlyName: 'amo' });
  expect([friendlyName, firstName]).toEqual(['Amo', null]);
});

test.each([
  ['an id that is a number', { ID: 42 }],
  ['an id with a letter', { ID: '42a' }],
  ['no type of account', { userType: null }],
  ['a gender that is no text', { Gender: 1 }],
])('a reply with %s is refused', (_, change) => {
  expect(() => formatUserFromServer({ ...served, ...change })).toThrow();
});

test('sends "null" for a missing id, and the mobile number as MobileNo', () => {
  const known = { gender: 'Female', memberNumber: '1', userType: null } as const;
  const person = { ...known, mobileNumber: '0820000000', username: 'zoë', idNumber: '88', dob: '1988-04-12' };
  expect(formatUserToServer(new User(person))).toMatchObject({
    ID: 'null',
    Name: '',
    UserUUID: '88',
    MobileNo: '0820000000',
    DOB: '1988-04-12',
    Gender: 'Female',
    FriendlyName: 'zoë',
    memberNumber: '1',
    userType: null,
  });
});

describe('sends the right fields for', () => {
  test.each([
    [
      'a new account',
      { firstName: 'anna marie', userType: null, password1: 'new', password2: 'new' },
      {},
      { Name: 'Anna', userType: '0', Password: 'new', otp: null },
    ],
    [
      'a changed e-mail address',
      { firstName: null, userType: 0, password: 'old', emailAddress: 'a@b.za' },
      { isUpdate: true, otp: '12345' },
      { Name: null, Password: null, Email: 'a@b.za', otp: '12345' },
    ],
  ])('%s', (_, answers, registration, sent) => {
    expect(registrationForm(answers, registration)).toMatchObject(sent);
  });
});
