import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import appConfig from '../../config/editions/kelo/appconfig.json';
import { Config } from '../core/config/Config';
import { debug } from '../core/log/debug';
import type { FormEntry } from '../core/models/FormEntry';
import { Nav } from '../core/Nav';
import { Variables } from '../core/Variables';
import { CustomForm } from './CustomForm';
import { formTables } from './formTables';

jest.mock('../core/log/debug');

beforeAll(() => {
  Variables.config = Config.fromMap(appConfig);
});
afterEach(() => jest.useRealTimers());

const dob: FormEntry = { name: 'dob', label: 'Date of birth', hint: 'Choose', type: 'date' };

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

test('a form with mistakes is not sent and shows them all; once they are fixed it is sent', async () => {
  const save = jest.fn();
  await render(<CustomForm fields={formTables().emergencyContactInfo} buttonText="Save" callback={save} />);
  await type('First name', 'Themba ');
  await type('Mobile number', '+27 82');
  await press('Save');
  expect(save).not.toHaveBeenCalled();
  expect(screen.getAllByRole('alert')).toHaveLength(3);
  expect(screen.getByText('Invalid Mobile number. Use digits only, at least 5')).toBeVisible();
  expect(screen.getByLabelText('First name')).toHaveDisplayValue('Themba ');

  // Phones type a curly apostrophe, and copied numbers carry invisible characters.
  await type('Last name', 'D’Oliveira');
  await type('Mobile number', '\u202A082 555 0100\u202C');
  await press(/^Relationship/);
  await press('Brother');
  expect(screen.queryAllByRole('alert')).toEqual([]);
  await press('Save');
  const answers = { firstName: 'Themba', lastName: "D'Oliveira", mobileNumber: '0825550100', relationship: 'Brother' };
  expect(save).toHaveBeenCalledWith(answers);
  for (const text of Object.values(answers)) expect(JSON.stringify(jest.mocked(debug).mock.calls)).not.toContain(text);
});

test('a field is validated when it loses the focus, not during typing', async () => {
  jest.useFakeTimers();
  await render(<CustomForm fields={formTables().editPassword} />);
  const leave = async (label: string) => {
    await fireEvent(screen.getByLabelText(label), 'blur');
    await act(() => jest.runAllTimersAsync());
  };
  await type('Password', 'secret');
  await leave('Password');
  await leave('Confirm password');
  await type('Confirm password', 'sec');
  expect(screen.queryByRole('alert')).toBeNull();
  await leave('Confirm password');
  expect(screen.getAllByText("The passwords don't match")).toHaveLength(2);
});

test('a second tap does not send the answers again while the first is in flight', async () => {
  const handOver = Promise.withResolvers<void>();
  const save = jest.fn(() => handOver.promise);
  await render(
    <CustomForm fields={formTables().otpEntries} initialValues={{ otp: '1234' }} buttonText="Send" callback={save} />,
  );
  await press('Send');
  await press('Send');
  expect(save).toHaveBeenCalledTimes(1);
  await act(() => handOver.resolve());
  await press('Send');
  expect(save).toHaveBeenCalledTimes(2);
});

test('initial values are reported as answers at once, dates without their time', async () => {
  const save = jest.fn();
  const report = jest.fn();
  const values = { username: 'naledi', dependantCode: '00', password1: 'secret', dob: '1958-11-10' } as const;
  const start = { ...values, dob: '1958-11-10T00:00:00' };
  const fields = [...formTables().usernameLogin, dob];
  await render(
    <CustomForm fields={fields} initialValues={start} buttonText="Save" onDataChanged={report} callback={save} />,
  );
  expect(report.mock.calls).toEqual([[values]]);
  await press('Save');
  expect(save).toHaveBeenCalledWith(values);
});

test('the last letter before Enter is sent', async () => {
  const save = jest.fn();
  await render(<CustomForm fields={formTables().login} callback={save} />);
  const user = userEvent.setup();
  await user.type(screen.getByLabelText('Email address'), 'naledi@example.co.za');
  await user.type(screen.getByLabelText('Password'), 'secret', { submitEditing: true });
  expect(save.mock.calls).toEqual([[{ emailAddress: 'naledi@example.co.za', password1: 'secret' }]]);
});

test('typing redraws only its own field, also when the page redraws', async () => {
  const drawn: string[] = [];
  const watched = (entry: FormEntry): FormEntry => {
    const get = () => {
      drawn.push(entry.name);
      return entry.hint;
    };
    return Object.create(entry, { hint: { get } });
  };
  const fields = formTables().emergencyContactInfo.map(watched);
  const page = () => <CustomForm fields={fields} validationEnabled={false} />;
  await render(page());
  drawn.length = 0;
  await type('Last name', 'D');
  await screen.rerender(page());
  expect([...new Set(drawn)]).toEqual(['lastName']);
});

test('a late result of the async check does not apply to a newer text', async () => {
  jest.useFakeTimers();
  const asked: Record<string, (error: string | null) => void> = {};
  const check = (_entry: unknown, text: string) =>
    new Promise<string | null>((resolve) => {
      asked[text] = resolve;
    });
  await render(<CustomForm fields={formTables().otpEntries} asyncValidator={check} />);
  const typeAndRest = async (text: string) => {
    await type('OTP', text);
    await act(() => jest.advanceTimersByTimeAsync(500));
  };
  await type('OTP', '1');
  await typeAndRest('12');
  await typeAndRest('123');
  expect(Object.keys(asked)).toEqual(['12', '123']);
  await act(() => asked[12]?.('Too short'));
  expect(screen.queryByText('Too short')).toBeNull();
  await act(() => asked[123]?.('Not that one'));
  expect(screen.getByText('Not that one')).toBeVisible();
  await type('OTP', '1234');
  expect(screen.queryByText('Not that one')).toBeNull();
});

test.each([
  ['Date of birth', 'Date of birth, Choose a date'],
  ['As on your passport', 'Date of birth, As on your passport'],
])('an empty date with the hint "%s" reads "%s"', async (hint, name) => {
  await render(<CustomForm fields={[{ ...dob, hint }]} buttonText="Save" callback={jest.fn()} />);
  expect(screen.getByRole('button', { name })).toBeVisible();
});

test('a date may stay empty, unless its calendar was opened', async () => {
  const save = jest.fn();
  const choose = jest.spyOn(Nav, 'push').mockResolvedValueOnce(null).mockResolvedValueOnce('1958-11-10');
  await render(<CustomForm fields={[dob]} buttonText="Save" callback={save} />);
  await press('Save');
  await press(/^Date of birth/);
  expect(screen.getByText('Please choose a date')).toBeVisible();
  await press('Save');
  expect(save.mock.calls).toEqual([[{ dob: '' }]]);

  await press(/^Date of birth/);
  await press('Save');
  expect(save).toHaveBeenLastCalledWith({ dob: '1958-11-10' });
  choose.mockRestore();
});
