import { fireEvent, render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import { BeneficiaryDetails } from '../../clients/administrator/membership/BeneficiaryDetails';
import * as emergency from '../../clients/product/emergency';
import { Config } from '../../core/config/Config';
import { CallFailure } from '../../core/http/http';
import { injected } from '../../core/injected';
import * as outside from '../../core/launchOutsideApp';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { identity, notifyMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { Variables } from '../../core/Variables';
import { getFamily, removeFromFamily, saveUser } from '../accounts';
import { getBeneficiaryDetails, MedicalAidBloc } from '../member';
import { firstNames } from '.';
import { CommunityManagerPage } from './CommunityManagerPage';
import { communityOf } from './community';
import { EmergencyContact, EmergencyContactsBloc } from './emergency/EmergencyContactsBloc';
import { EmergencyContactsPage } from './emergency/EmergencyContactsPage';
import { loadNumbers } from './emergency/emergencyNumbers';
import { getPeopleOnPlan } from './peopleOnPlan';
import { UserSelectorWidget } from './views';

jest.mock('../member', () => {
  const actual = jest.requireActual('../member');
  return { ...actual, getBeneficiaryDetails: jest.fn(actual.getBeneficiaryDetails) };
});

const details = jest.mocked(getBeneficiaryDetails);

/** Stubs the plan's family, with optional identity numbers. */
function onPlan(people: Record<string, [name: string, idNumber?: string]>, mobileNumber?: string): void {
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
      telecom: [
        { system: 'email', use: 'work', value: 'work@example.co.za' },
        { system: 'phone', use: 'mobile', value: mobileNumber },
      ],
      birthDate: '2017-06-21T00:00:00',
    }),
  ]);
  MedicalAidBloc.beneficiaryDetails = new Map(known);
  details.mockResolvedValue(MedicalAidBloc.beneficiaryDetails);
}

const save = (person: object) => saveUser(User.fromMap({ userType: 1, ...person }));
const community = async () => communityOf(getFamily(), await getPeopleOnPlan());
const listed = async () => (await community()).map(({ firstName }) => firstName);

beforeEach(async () => {
  notifyMemberChange();
  Variables.config = Config.fromMap(edition);
  await saveUser(
    new User({ id: 42, userType: 0, firstName: 'Naledi', lastName: 'Mokwena', idNumber: '88', memberNumber: '004' }),
  );
  identity.dependantCode = '00';
});

test("lists the people added on the phone, then the plan's other dependants, without duplicates", async () => {
  onPlan({ '00': ['NALEDI'], '01': ['THEMBA', '86'], '02': ['AMO'], '03': ['LEBO'] });
  await save({ firstName: 'Gogo' });
  await save({ firstName: 'Sipho' });
  await save({ firstName: 'Themba', idNumber: '86' });
  await save({ firstName: 'Amogelang', memberNumber: '004/02' });
  expect(await listed()).toEqual(['Gogo', 'Sipho', 'Themba', 'Amogelang', 'Lebo']);
  expect((await community()).at(-1)).toMatchObject({
    lastName: 'Du Plessis',
    memberNumber: '004/03',
    emailAddress: 'work@example.co.za',
    dob: '2017-06-21',
  });
  expect(Variables.primaryUser?.firstName).toBe('Naledi');
});

test('nobody moves when the plan arrives, or when somebody is added or removed', async () => {
  onPlan({ '00': ['NALEDI'], '01': ['THEMBA'], '02': ['AMO'] });
  await save({ firstName: 'Amo', memberNumber: '004/02' });
  await save({ firstName: 'Themba', memberNumber: '004/01' });
  await save({ firstName: 'Lesedi' });
  const inOrder = ['Lesedi', 'Themba', 'Amo'];
  expect(await listed()).toEqual(inOrder);
  const [amo = new User()] = getFamily();
  await removeFromFamily(amo);
  expect(await listed()).toEqual(inOrder);
});

test('somebody on the plan who was added and removed can be added again', async () => {
  onPlan({ '01': ['THEMBA'] });
  const plan = await getPeopleOnPlan();
  const [themba = new User()] = communityOf(getFamily(), plan);
  await removeFromFamily(await saveUser(themba, themba));
  expect(communityOf(getFamily(), plan)).toMatchObject([{ firstName: 'Themba', uuid: null }]);
});

test('reads a person on the plan from the plan, except what the member has changed', async () => {
  const themba = async () => (await community())[0] ?? new User();
  onPlan({ '01': ['THEMBA', '86'] }, '0830000000');
  const added = await themba();
  await saveUser(added, added);
  const own = { emailAddress: 'themba@example.org', gender: 'male' };
  for (const [key, value] of Object.entries(own)) {
    const shown = await themba();
    // The plan answers again while the page to edit him is open.
    onPlan({ '01': ['THEMBA', '86'] }, '0839999999');
    await saveUser(User.fromMap({ ...shown.toMap(), [key]: value }), shown);
  }
  expect(await themba()).toMatchObject({ mobileNumber: '0839999999', memberNumber: '004/01', ...own });

  // Without the plan nobody knows whether his old number still holds.
  expect(getFamily()).toMatchObject([{ firstName: 'Themba', mobileNumber: null, ...own }]);

  onPlan({ '00': ['NALEDI'] });
  expect(await themba()).toMatchObject({ firstName: 'Themba', memberNumber: null });
});

test('a member whose sign-in tells neither code nor identity number is not among her own dependants', async () => {
  injected.isDPM = () => false;
  identity.dependantCode = null;
  const [dob, emailAddress] = ['1988-04-12', 'naledi@example.co.za'];
  Object.assign(Variables.primaryUser as User, { idNumber: null, dob, emailAddress });
  const contacts = { email: { home: emailAddress } };
  const naledi = { BeneficiaryNumber: '00', birthDate: dob, contacts, address: {}, name: { official: {} } };
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(Response.json({ beneficiaries: [naledi] }));
  onPlan({ '00': ['NALEDI'], '01': ['THEMBA'] });
  expect(await listed()).toEqual(['Themba']);
});

test('adds a code or surname to first names that two people share', async () => {
  onPlan({ '00': ['NALEDI'], '01': ['THEMBA'], '02': ['THEMBA'], '03': ['AMO'] });
  await save({ firstName: 'Themba', lastName: 'Dube' });
  const names = ['Themba (Dube)', 'Themba (01)', 'Themba (02)', 'Amo'];
  expect(firstNames(await community())).toEqual(names);
});

test('two people with one first name can be told apart before one is added', async () => {
  onPlan({ '00': ['NALEDI'], '01': ['THEMBA'], '02': ['THEMBA'] });
  await render(<CommunityManagerPage />);
  expect(await screen.findByRole('button', { name: 'Add Themba (01)' })).toBeVisible();
  expect(screen.getByRole('button', { name: 'Add Themba (02)' })).toBeVisible();
});

test("lists the people on the phone when the plan's dependants fail to load", async () => {
  await save({ firstName: 'Gogo' });
  await save({ firstName: 'Themba', memberNumber: '004/01' });
  details.mockRejectedValue(new CallFailure('no connection'));
  await render(<UserSelectorWidget />);
  for (const name of [/Gogo/, '01 Themba']) expect(await screen.findByRole('button', { name })).toBeVisible();
});

test("never shows the previous member's emergency contacts, even when they were still being read", async () => {
  const { contacts, getEmergencyContacts, saveContact } = EmergencyContactsBloc;
  await saveContact(EmergencyContact.fromMap({ firstName: 'Themba' }));
  expect(contacts.latest.items).toHaveLength(1);
  void getEmergencyContacts();
  notifyMemberChange();
  await new Promise(setImmediate);
  expect(contacts.latest.items).toEqual([]);
});

test("emergency contacts that can't be read are not taken for none", async () => {
  await SecureData.saveData('emergencyContacts', 'broken');
  await EmergencyContactsBloc.getEmergencyContacts();
  expect(EmergencyContactsBloc.contacts.latest.isComplete).toBe(false);
  await SecureData.saveData('emergencyContacts', null);
});

test('lists the member first, and closes with the chosen person', async () => {
  onPlan({ '00': ['NALEDI'], '01': ['THEMBA'] });
  const close = jest.spyOn(Nav, 'close').mockImplementation(() => {});
  await render(<UserSelectorWidget />);
  expect(await screen.findByRole('button', { name: '00 Naledi Mokwena' })).toBeVisible();
  await fireEvent.press(screen.getByRole('button', { name: '01 Themba Du Plessis' }));
  expect(close.mock.lastCall?.[1]).toMatchObject({ firstName: 'Themba', memberNumber: '004/01' });
});

test('the member and the people on the phone can be chosen while the administrator is silent', async () => {
  await save({ firstName: 'Gogo' });
  details.mockReturnValue(new Promise(() => {}));
  await render(<UserSelectorWidget />);
  expect(screen.getByRole('button', { name: '00 Naledi Mokwena' })).toBeVisible();
  expect(screen.getByRole('button', { name: /Gogo/ })).toBeVisible();
});

const openEmergencySite = (emergencyContactUrl: string) => {
  const emergencyContactConfig = { useEmergencyContactUrl: true, emergencyContactUrl };
  Variables.config = Config.fromMap({ ...edition, emergencyContactConfig });
  return render(<EmergencyContactsPage />);
};

test("opens the edition's emergency web site once, and closes the page", async () => {
  const launch = jest.spyOn(outside, 'launchOutsideApp').mockResolvedValue();
  const close = jest.spyOn(Nav, 'close').mockImplementation(() => {});
  const { rerender } = await openEmergencySite('https://help');
  await rerender(<EmergencyContactsPage />);
  expect(launch.mock.calls).toEqual([['emergency_Contact_url', 'https://help']]);
  expect(close).toHaveBeenCalled();
});

test('shows the emergency numbers if the address of the web site is no web address', async () => {
  const published = [new emergency.EmergencyResponseContact({ name: 'Ambulance', number: '082 911' })];
  jest.spyOn(emergency, 'getEmergenceResponseContacts').mockResolvedValue(published);
  await openEmergencySite('help.example');
  expect(await screen.findByText('082 911')).toBeVisible();
});

test('leaves out emergency contacts that have no number to call', async () => {
  const published = ['082 911', null, ''].map((number) => new emergency.EmergencyResponseContact({ number }));
  jest.spyOn(emergency, 'getEmergenceResponseContacts').mockResolvedValue(published);
  expect(await loadNumbers()).toEqual(published.slice(0, 1));
});
