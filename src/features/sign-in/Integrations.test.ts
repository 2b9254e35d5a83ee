import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { Variables } from '../../core/Variables';
import { Integrations, Orvalis } from './Integrations';

const fetched = jest.spyOn(globalThis, 'fetch');
const answer = (reply: unknown) => fetched.mockImplementationOnce(async () => Response.json(reply));
const sent = () => new URLSearchParams(String(fetched.mock.lastCall?.[1]?.body));

const checked = () => Integrations.check({ memberNumber: '004127758', dependantCode: '00' }, 'r1', '8804120000000');
const edition = (checkIntegrations?: boolean) => {
  Variables.config = Config.fromMap({ ...appConfig, checkIntegrations });
};
beforeEach(() => fetched.mockReset());

test('sends no request in editions without this check', async () => {
  edition();
  expect(await checked()).toBeNull();
  expect(fetched).not.toHaveBeenCalled();
});

test.each([
  [true, { memberNumber: '004127758', idNumber: '8804120000000' }],
  [false, null],
])('returns a user only for a member (%s), and keeps the message of the administrator', async (valid, user) => {
  edition(true);
  answer({ response: JSON.stringify({ valid, message: 'We sent a PIN' }) });
  const found = await checked();
  expect(found && { memberNumber: found.memberNumber, idNumber: found.idNumber }).toEqual(user);
  expect(Orvalis.otpMessage).toBe('We sent a PIN');
});

test("links a new user to the scheme's organisation, if the list of partners loads", async () => {
  edition();
  Variables.primaryUser = new User({ id: 42, memberNumber: '004127758' });
  answer({ error: 'No list' });
  await Integrations.save();
  expect(fetched).toHaveBeenCalledTimes(1);

  answer([
    { name: 'Umoya', organisationId: '7' },
    { code: 'tsy', organisationId: '1' },
  ]);
  answer({ response: '[]' });
  await Integrations.save();
  expect(fetched.mock.lastCall?.[0]).toMatch(/user\/organisations\/42\/new$/);
  expect(JSON.parse(sent().get('payload') ?? '')).toMatchObject({ organisationId: '1', memberId: '004127758' });
});
