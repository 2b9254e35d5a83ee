import { act, fireEvent, render, screen } from '@testing-library/react-native';
import edition from '../../../../config/editions/kelo/appconfig.json';
import { getAdmissions, type HistoryEntries } from '../../../clients/health-record/history';
import {
  AdmissionProcedure,
  ChronicCondition,
  PathologyItem,
  PhysicalScreeningDocument,
  ProcedureCollection,
} from '../../../clients/health-record/history/entries';
import { Config } from '../../../core/config/Config';
import { invalidate } from '../../../core/invalidate';
import { notifyMemberChange } from '../../../core/session';
import { Variables } from '../../../core/Variables';
import { AdmissionDropdown } from './AdmissionDropdown';
import { ChronicConditionsDropdown } from './ChronicConditionsDropdown';
import { AdmissionHistory } from './ConsultationAndAdmissionDetails';
import { ConsultationDropdown } from './ConsultationDropdown';
import { PathologyDropdown } from './PathologyDropdown';
import { PhysicalScreeningEntry } from './PhysicalScreeningEntry';
import { lastYear, type PeriodName, periodOf } from './periods';
import { ScreeningValues } from './ScreeningValues';

jest.mock('../../../clients/health-record/history', () => ({ getAdmissions: jest.fn() }));

beforeAll(() => {
  Variables.config = Config.fromMap(edition);
});

test.each<[today: string, name: PeriodName | null, from: string]>([
  ['2024-03-05', null, '2023-03-05'],
  ['2024-02-29', null, '2023-02-28'],
  ['2024-03-05', 'Today', '2024-03-05'],
  ['2024-03-05', 'Week', '2024-02-27'],
  ['2024-03-31', 'Month', '2024-02-01'],
  ['2024-01-10', 'Month', '2023-12-01'],
  ['2024-03-05', 'Year', '2023-03-01'],
])('on %s the period "%s" begins on %s', (today, name, from) => {
  jest.useFakeTimers({ now: new Date(`${today}T00:30`) });
  expect(name ? periodOf(name) : lastYear()).toEqual({ from, to: today });
  jest.useRealTimers();
});

test.each([
  ['APPROVED', 'Approved'],
  ['Rejected', 'Rejected'],
  [null, 'Not known'],
  ['Pending', 'This entry cannot be shown'],
])('chronic medicine with the status %p reads "%s"', async (status, shown) => {
  const condition = ChronicCondition.fromMap({ diagnosis: 'Asthma', medications: [{ status }] });
  await render(<ChronicConditionsDropdown {...condition} />);
  await fireEvent.press(screen.getByRole('button'));
  expect(screen.getByText(shown)).toBeOnTheScreen();
});

test('shows each value of a screening on its own line', async () => {
  const screening = PhysicalScreeningDocument.fromMap({
    ...{ bloodPressureSystolic: '128', bloodPressureDiastolic: '82', bloodPressureUnit: 'mmHg' },
    ...{ glucose: '5.1', glucoseUnit: 'mmol/L', cholesterol: '4.9', bmi: '24.5', weight: '70', weightUnit: 'kg' },
    ...{ height: '169', heightUnit: 'cm', hipCircumference: '98', waistSize: '81' },
  });
  await render(<ScreeningValues screening={screening} gap=" " />);
  const lines = screen.getAllByText(/./).map(({ props }) => props.children);
  expect(lines.join().replaceAll('\u00A0', ' ')).toMatch(
    /Blood Pressure,128\/82 mmHg,Glucose,5.1 mmol\/L,Cholesterol,4.9 .*BMI\),24.5 ,Weight,70 kg,Height,169 cm,Hip Circumference,98 ,Waist Size,81 $/,
  );
});

const result = PathologyItem.fromMap({ name: 'KIDNEY FUNCTION', result: '78', normalRange: '60 - 110' });
const stay = AdmissionProcedure.fromMap({ authNumber: 'A7', diagnosis: 'TORN CARTILAGE', procedure: 'ARTHROSCOPY' });
const visit = ProcedureCollection.fromMap({
  name: 'DR B NKOSI',
  data: [{ type: 'Virtual', diagnosis: 'BRONCHITIS' }, { type: 'physical' }],
});
test.each([
  ['a laboratory result', () => <PathologyDropdown {...result} />, /Result: 78Normal Range: 60 - 110/],
  ['a stay', () => <AdmissionDropdown {...stay} />, /Torn Cartilage.*Auth Number: A7Procedure: Arthroscopy$/],
  ['a visit', () => <ConsultationDropdown {...visit} />, /BronchitisVirtualNot knownPhysical$/],
])('shows the details of %s under their names', async (_, entry, details) => {
  await render(entry());
  await fireEvent.press(screen.getByRole('button'));
  expect(screen.root).toHaveTextContent(details);
});

test('does not call a screening "Not Captured" because its date is missing', async () => {
  await render(<PhysicalScreeningEntry {...PhysicalScreeningDocument.fromMap({ source: 'Umoya Clinic' })} />);
  expect(screen.getByRole('button')).toHaveTextContent('Umoya Clinic');
});

test('an open entry stays open when a newer one arrives, and "Today" is another day after midnight', async () => {
  jest.useFakeTimers({ now: new Date('2027-01-02T23:50'), doNotFake: ['queueMicrotask'] });
  const names = ['ONE'];
  const asked = jest
    .mocked(getAdmissions)
    .mockImplementation(async () => ({ data: names.map((practitioner) => new AdmissionProcedure({ practitioner })) }));
  await render(<AdmissionHistory />);
  await fireEvent.press(screen.getByRole('button', { name: /^Select a date/ }));
  await fireEvent.press(screen.getByRole('button', { name: 'Today' }));
  await fireEvent.press(screen.getByRole('button', { name: /One/ }));
  names.unshift('NEW');
  await act(async () => invalidate());
  expect(screen.getByRole('button', { name: /New/ })).toBeCollapsed();
  expect(screen.getByRole('button', { name: /One/ })).toBeExpanded();
  await act(() => jest.advanceTimersByTimeAsync(11 * 60_000));
  expect(asked.mock.lastCall?.[0]).toEqual({ from: '2027-01-03', to: '2027-01-03' });
  jest.useRealTimers();
});

test("a search never finds the previous member's entries, and waits for this member's", async () => {
  const answers: PromiseWithResolvers<HistoryEntries<AdmissionProcedure>>[] = [];
  jest.mocked(getAdmissions).mockImplementation(() => {
    const answer = Promise.withResolvers<HistoryEntries<AdmissionProcedure>>();
    answers.push(answer);
    return answer.promise;
  });
  const answer = (procedure: string) =>
    act(() =>
      answers.at(-1)?.resolve({ data: [new AdmissionProcedure({ practitioner: `DR ${procedure}`, procedure })] }),
    );
  const search = (text: string) => fireEvent.changeText(screen.getByRole('searchbox'), text);

  const { unmount } = await render(<AdmissionHistory />);
  await answer('KNEE ARTHROSCOPY');
  await search('knee');
  expect(screen.getByText('Dr Knee Arthroscopy')).toBeOnTheScreen();
  await unmount();

  notifyMemberChange();
  await render(<AdmissionHistory />);
  await search('ee');
  expect(screen.queryByText('Dr Knee Arthroscopy')).toBeNull();
  expect(screen.queryByText(/timeframe/)).toBeNull();
  await answer('EEG');
  expect(screen.getByText('Dr Eeg')).toBeOnTheScreen();
});
