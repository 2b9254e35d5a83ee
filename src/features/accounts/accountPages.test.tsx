import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { Variables } from '../../core/Variables';
import { formTables } from '../../forms/formTables';
import { OTPPage } from './OTPPage';
import { ProfileEditorPage } from './ProfileEditorPage';
import { save } from './people';
import { logout } from './signIn';
import { UserDataCapturePage } from './UserDataCapturePage';
import { UserManagementBloc } from './UserManagementBloc';

const naledi = { ID: '42', userType: '0', Name: 'Naledi', MSISDN: '0820000000', keloToken: 'secret' };
const answered = (person: object) => ({ response: JSON.stringify(person) });

/** The replies of the legacy back end, by the end of the path. */
let replies: Record<string, object> = {};
const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
  const path = Object.keys(replies).find((end) => String(address).endsWith(end));
  return Response.json(path ? replies[path] : {});
});
const sent = (path: string) =>
  fetched.mock.calls
    .filter(([address]) => String(address).endsWith(path))
    .map(([, request]) => Object.fromEntries(new URLSearchParams(String(request?.body))));

const close = jest.spyOn(Nav, 'close').mockImplementation(() => {});
const push = jest.spyOn(Nav, 'push');
const closedWith = () => close.mock.lastCall?.[1];

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

beforeEach(async () => {
  Variables.config = Config.fromMap({ ...appConfig, organisationTypeId: -1 });
  await logout();
  replies = {};
  jest.clearAllMocks();
  push.mockResolvedValue({ otp: '12345' });
});

describe('a form for a whole person', () => {
  test('returns the person and opens no account', async () => {
    const { basicUser } = formTables();
    const initialValues = { lastName: 'Mokwena', mobileNumber: '0820000000', emailAddress: 'a@b.za', gender: 'Female' };
    await render(<UserDataCapturePage fields={basicUser} initialValues={initialValues} buttonText="Continue" />);
    await type('First name', 'Amo');
    await press('Continue');
    await waitFor(() => expect(closedWith()).toMatchObject({ firstName: 'Amo', lastName: 'Mokwena', id: null }));
    expect(sent('user/register')).toEqual([]);
  });

  test('registers, then signs in with the one-time PIN', async () => {
    replies = { 'user/register': answered({ ...naledi, keloToken: null }), 'user/activate': answered(naledi) };
    const initialValues = { firstName: 'Naledi', lastName: 'Mokwena', emailAddress: 'naledi@example.co.za' };
    const more = { mobileNumber: '0820000000', gender: 'Female', username: 'naledi', idNumber: '88' };
    await render(<UserDataCapturePage isRegistration initialValues={{ ...initialValues, ...more }} />);
    for (const label of ['Password', 'Confirm password']) await type(label, 'Protea');
    await press('Register');
    await waitFor(() => expect(closedWith()).toMatchObject({ id: 42, keloToken: 'secret' }));
    expect(sent('user/register')).toMatchObject([
      { Name: 'Naledi', Surname: 'Mokwena', Password: 'Protea', userType: '0' },
    ]);
    expect(sent('user/activate')).toMatchObject([{ id: '42', otp: '12345' }]);
  });

  test('sends another one-time PIN to the new account before sign-in', async () => {
    await render(<OTPPage id={42} message="" />);
    await press('Send a new PIN');
    await waitFor(() => expect(sent('otp/request')).toMatchObject([{ id: '42' }]));
  });
});

describe('the profile editor', () => {
  const details = { firstName: 'Amo', lastName: 'Mokwena', mobileNumber: '0820000000', emailAddress: 'amo@b.za' };
  const amo = () => new User({ ...details, userType: 1, dob: '2017-06-21' });

  test.each([
    ['only returns the answers', { returnOnly: true, callback: true }, { userType: null, dob: null }, 0],
    ['saves one of the family', { callback: true }, { userType: 1, dob: '2017-06-21' }, 1],
  ])('%s', async (_, purpose, rest, saved) => {
    save(new User({ id: 42 }));
    await render(<ProfileEditorPage title="Edit" fields={formTables().editBasicInfo} user={amo()} {...purpose} />);
    await type('First name', 'Amogelang');
    await press('Save');
    await waitFor(() => expect(closedWith()).toMatchObject({ ...details, ...rest, firstName: 'Amogelang' }));
    expect(UserManagementBloc.usersStream.latest.filter(({ firstName }) => firstName === 'Amogelang')).toHaveLength(
      saved,
    );
  });

  test('changes the password with the PIN, and asks for a new PIN after a refusal', async () => {
    save(new User({ id: 42, userType: 0 }));
    jest.spyOn(Nav, 'isOnTop').mockReturnValue(true);
    await render(<ProfileEditorPage title="Edit" fields={formTables().editPassword} />);
    for (const label of ['Password', 'Confirm password']) await type(label, 'Karoo');
    const outcomes = [{ error: 'Wrong PIN' }, answered(naledi), answered(naledi)];
    for (const [index, reply] of outcomes.entries()) {
      replies = { 'user/register': reply };
      await press('Save');
      await waitFor(() => expect(sent('user/register')).toHaveLength(index + 1));
    }
    expect(sent('user/register').at(-1)).toMatchObject({ Password: 'Karoo', otp: '12345' });
    expect(sent('otp/request')).toMatchObject([{ id: '42' }, { id: '42' }]);
    expect(closedWith()).toMatchObject({ id: 42 });
  });
});
