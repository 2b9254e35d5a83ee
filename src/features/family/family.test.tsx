import { fireEvent, render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import { BeneficiaryDetails } from '../../clients/administrator/membership/BeneficiaryDetails';
import { Config } from '../../core/config/Config';
import { CallFailure } from '../../core/http/http';
import * as outside from '../../core/launchOutsideApp';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { memberChanges } from '../../core/session';
import { Variables } from '../../core/Variables';
import { saveUser } from '../accounts';
import { getBeneficiaryDetails, MedicalAidBloc } from '../member';
import { CommunityManager, firstNames } from '.';
import { EmergencyContact, EmergencyContactsBloc } from './emergency/EmergencyContactsBloc';
import { EmergencyContactsPage } from './emergency/EmergencyContactsPage';
import { UserSelectorWidget } from './views';

jest.mock('../member', () => {
  const actual = jest.requireActual('../member');
  return { ...actual, getBeneficiaryDetails: jest.fn(actual.getBeneficiaryDetails) };
});

const details = jest.mocked(getBeneficiaryDetails);

/** The family on the plan, with identity numbers where they are known. */
function onPlan(people: Record<string, [name: string, idNumber?: string]>): void {
  const entries = Object.entries(people);
  MedicalAidBloc.beneficiaries = Beneficiaries.fromMap({
    entry: entries.map(([id, [name]]) => ({
      resource: { id, active: true, name: [{ given: [`${name} ROSE`], family: 'DU PLESSIS' }] },
    })),
  });
  const known = entries.map(([id, [, value]]): [string, BeneficiaryDetails] => [
    id,
    BeneficiaryDetails.fromMap({
      identifier: [{ type: { text: 'IDNumber' }, value }],
      telecom: [{ system: 'email', use: 'work', value: 'work@example.co.za' }],
      birthDate: '2017-06-21T00:00:00',
    }),
  ]);
  details.mockResolvedValue(new Map(known));
}

const save = (person: object) => saveUser(User.fromMap({ userType: 1, ...person }));
const listed = async () => (await CommunityManager.getUsers()).map(({ firstName }) => firstName);

beforeEach(async () => {
  memberChanges();
  Variables.config = Config.fromMap(edition);
  await saveUser(
    new User({ id: 42, userType: 0, firstName: 'Naledi', lastName: 'Mokwena', idNumber: '88', memberNumber: '004' }),
  );
  MedicalAidBloc.beneficiaryNumber = '00';
});

test("the family is who was added on the phone, then the plan's other dependants, each once", async () => {
  onPlan({ '00': ['NALEDI'], '01': ['THEMBA', '86'], '02': ['AMO'], '03': ['LEBO'] });
  await save({ firstName: 'Gogo' });
  await save({ firstName: 'Sipho' });
  await save({ firstName: 'Themba', idNumber: '86' });
  await save({ firstName: 'Amogelang', memberNumber: '004/02' });
  expect(await listed()).toEqual(['Gogo', 'Sipho', 'Themba', 'Amogelang', 'Lebo']);
  expect((await CommunityManager.getUsers()).at(-1)).toMatchObject({
    lastName: 'Du Plessis',
    memberNumber: '004/03',
    emailAddress: 'work@example.co.za',
    dob: '2017-06-21',
  });
  expect(Variables.primaryUser?.firstName).toBe('Naledi');
});

test('two of one first name are told apart', async () => {
  onPlan({ '00': ['NALEDI'], '01': ['THEMBA'], '02': ['THEMBA'], '03': ['AMO'] });
  await save({ firstName: 'Themba', lastName: 'Dube' });
  const names = ['Themba (Dube)', 'Themba (01)', 'Themba (02)', 'Amo'];
  expect(firstNames(await CommunityManager.getUsers())).toEqual(names);
});

test('when the plan cannot be read those on the phone are there, and the reason', async () => {
  await save({ firstName: 'Gogo' });
  details.mockRejectedValue(new CallFailure('no connection'));
  const { people, trouble } = await CommunityManager.getCommunity();
  expect([people.map(({ firstName }) => firstName), trouble]).toEqual([['Gogo'], 'no connection']);
});

test('the next member sees nobody of the last one, also of what was still being read', async () => {
  const { contacts, getEmergencyContacts, saveContact } = EmergencyContactsBloc;
  await saveContact(EmergencyContact.fromMap({ firstName: 'Themba' }));
  expect(contacts.latest).toHaveLength(1);
  void getEmergencyContacts();
  memberChanges();
  await new Promise(setImmediate);
  expect(contacts.latest).toEqual([]);
});

test('a person is chosen, the member first', async () => {
  onPlan({ '00': ['NALEDI'], '01': ['THEMBA'] });
  const close = jest.spyOn(Nav, 'close').mockImplementation(() => {});
  await render(<UserSelectorWidget />);
  expect(await screen.findByRole('button', { name: '00 Naledi Mokwena' })).toBeVisible();
  await fireEvent.press(screen.getByRole('button', { name: '01 Themba Du Plessis' }));
  expect(close.mock.lastCall?.[1]).toMatchObject({ firstName: 'Themba', memberNumber: '004/01' });
});

test("an edition's own site for emergencies opens once, in place of the page", async () => {
  const emergencyContactConfig = { useEmergencyContactUrl: true, emergencyContactUrl: 'https://help' };
  Variables.config = Config.fromMap({ ...edition, emergencyContactConfig });
  const launch = jest.spyOn(outside, 'launchOutsideApp').mockResolvedValue();
  const close = jest.spyOn(Nav, 'close').mockImplementation(() => {});
  const { rerender } = await render(<EmergencyContactsPage />);
  await rerender(<EmergencyContactsPage />);
  expect(launch.mock.calls).toEqual([['emergency_Contact_url', 'https://help']]);
  expect(close).toHaveBeenCalled();
});
