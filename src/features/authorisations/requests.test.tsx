import { render, screen, userEvent } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import type { DependantCode } from '../../core/memberNumber';
import { Nav } from '../../core/Nav';
import { Variables } from '../../core/Variables';
import { RequestChronicAuthorisationsPage } from './chronic/RequestChronicAuthorisationsPage';
import { RequestAuthorisationsPage } from './hospital/RequestAuthorisationsPage';
import { MedicineAuthorisationDetailsPage } from './medicine/MedicineAuthorisationDetailsPage';
import { MedicineAuthorisationRequestPage } from './medicine/MedicineAuthorisationRequestPage';
import { NewAuthorisation } from './NewAuthorisation';

let mockPatient: DependantCode = '';

jest.mock('../member', () => ({
  MedicalAidBloc: {},
  distinctName: (code: string) => `Member ${code}`,
  nameKnown: (code: string) => `Member ${code}`,
  getBeneficiaries: async () => null,
}));
jest.mock('../member/views', () => ({
  PerBeneficiary: ({ page }: { page: (code: DependantCode) => ReactElement }) => page(mockPatient),
}));

const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);

/** Turns on all switches of the page and opens the next one. */
async function goOn(): Promise<void> {
  for (const need of screen.getAllByRole('switch')) await userEvent.press(need);
  await userEvent.press(screen.getByRole('button', { name: /^next step$/i }));
  await render(push.mock.lastCall?.[1] as ReactElement);
}

const type = (field: string) => userEvent.type(screen.getByLabelText(field), 'Asthma');

test.each<[string, (patient: DependantCode) => ReactElement, tell: () => Promise<void>]>([
  [
    'a stay in hospital, in steps',
    () => <RequestAuthorisationsPage />,
    async () => {
      await goOn();
      await goOn();
      await userEvent.press(screen.getByRole('button', { name: /Surgical/ }));
    },
  ],
  [
    'chronic medicine',
    () => <RequestChronicAuthorisationsPage />,
    async () => {
      await goOn();
      await type('Condition Name*');
    },
  ],
  [
    'a stay in hospital, on one page',
    (patient) => <NewAuthorisation type="facility" beneficiaryNumber={patient} />,
    () => type('Additional notes'),
  ],
  [
    'medicine',
    (patient) => <NewAuthorisation type="medication" beneficiaryNumber={patient} />,
    () => type('Condition name'),
  ],
  [
    'one of the medicines',
    (patient) => <MedicineAuthorisationDetailsPage beneficiaryNumber={patient} />,
    () => type('Medicine name'),
  ],
])('%s: a draft shows up only in the request for the same patient', async (_, page, tell) => {
  Variables.config = Config.fromMap(edition);
  const open = (patient: DependantCode) => {
    mockPatient = patient;
    return render(page(patient));
  };
  const below = await open('01');
  await tell();
  // A message may open a second request above the first.
  const above = await open('02');
  await above.unmount();
  await below.unmount();
  for (const [patient, offers] of [
    ['02', 0],
    ['01', 1],
  ] as const) {
    const { unmount } = await open(patient);
    expect(screen.getByText(new RegExp(`Member ${patient}`))).toBeVisible();
    expect(screen.queryAllByText('Start again')).toHaveLength(offers);
    await unmount();
  }
});

test('deletes the medicine that was tapped', async () => {
  Variables.config = Config.fromMap(edition);
  const keep = jest.fn();
  const [inhaler = {}, tablets = {}] = ['Inhaler', 'Tablets'].map((medicationName) => ({ medicationName }));
  const draft = { answers: {}, medicines: [inhaler, tablets] };
  await render(
    <MedicineAuthorisationRequestPage
      beneficiaryNumber="01"
      draft={draft}
      keep={keep}
      draftNotice={null}
      onDone={async () => {}}
    />,
  );
  await userEvent.press(screen.getByRole('button', { name: 'Delete Tablets' }));
  expect(keep).toHaveBeenLastCalledWith({ medicines: [inhaler] });
});
