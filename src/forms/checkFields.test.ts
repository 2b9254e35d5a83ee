import appConfig from '../../config/editions/kelo/appconfig.json';
import { Config } from '../core/config/Config';
import type { FormEntry, FormEntryType } from '../core/models/FormEntry';
import { Variables } from '../core/Variables';
import { checkFields } from './checkFields';

beforeAll(() => {
  Variables.config = Config.fromMap(appConfig);
});

const field = (type: FormEntryType, name: string = type): FormEntry => ({ name, label: 'It', hint: 'Enter it', type });
const passwords = [field('password', 'password1'), field('password', 'password2')];
const check = (type: FormEntryType, text: string, passwordAnswers = {}) =>
  checkFields(field(type), [field(type), ...passwords], { [type]: text, ...passwordAnswers });

const right: [FormEntryType, string][] = [
  ['freeText', ''],
  ['number', 'any text'],
  ['text', 'Heart'],
  ['name', "Anne-Marie O'Brien"],
  ['surname', 'van der Merwe'],
  ['multiText', 'N Dube'],
  ['phoneNumber', '08212'],
  ['phoneNumber', '-08212'],
  ['email', 'Naledi.Dube+kelo@mail.example.co.za'],
  ['email', '"naledi dube"@example.co.za'],
  ['email', 'zoë@exämple.com'],
];
test.each(right)('%s takes "%s"', (type, text) => {
  expect(check(type, text)).toBeNull();
});

const wrong: [FormEntryType, string][] = [
  ['text', 'two words'],
  ['name', 'Zoë'],
  ['name', "-' "],
  ['phoneNumber', '0821'],
  ['phoneNumber', '082 1234'],
  ['email', 'naledi@example'],
  ['email', 'naledi@example.1'],
  ['email', 'naledi..dube@example.com'],
  ['email', 'naledi@-example.com'],
  ['email', 'two words@example.com'],
];
test.each(wrong)('%s refuses "%s"', (type, text) => {
  expect(check(type, text)).toMatch(/^Invalid It\. (Use|Write) /);
});

test('a long invalid address is rejected without a freeze', () => {
  // The time of the processor: on a busy machine the test itself may have to wait.
  const start = process.cpuUsage();
  expect(check('email', `a@${'a.'.repeat(500)}!`)).not.toBeNull();
  expect(process.cpuUsage(start).user).toBeLessThan(500_000);
});

test('an empty answer shows the hint as its error, unless that only repeats the label', () => {
  expect(check('number', '')).toBe('Enter it');
  expect(checkFields({ ...field('gender'), options: ['Male'] }, [], { gender: '' })).toBe('Enter it');
  expect(checkFields({ ...field('number'), hint: 'It' }, [], {})).toBe('This field is required.');
});

describe('with a new password', () => {
  const both = { password1: 'one', password2: 'one' };
  const cases: [FormEntryType, string, boolean][] = [
    ['username', 'n_dube.1', true],
    ['username', '1dube', false],
    ['username', '12345', false],
    ['username', 'n-dube', false],
    ['username', 'nd', false],
    ['alphaNumeric', 'AB12', true],
    ['alphaNumeric', 'AB 12', false],
  ];
  test.each(cases)('%s "%s" is validated only for a new password', (type, text, isRight) => {
    expect(check(type, text, both) === null).toBe(isRight);
    expect(check(type, text, { password1: 'one' })).toBeNull();
  });

  test('both passwords must be the same', () => {
    const [first] = passwords as [FormEntry];
    expect(checkFields(first, passwords, both)).toBeNull();
    expect(checkFields(first, passwords, { ...both, password2: 'two' })).toBe("The passwords don't match");
  });
});
