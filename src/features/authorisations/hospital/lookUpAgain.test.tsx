import { act, render, screen, userEvent } from '@testing-library/react-native';
import edition from '../../../../config/editions/kelo/appconfig.json';
import {
  getICD10CodeDescription,
  getProcedureCodeDescription,
  getTreatingFacility,
  getTreatingProvider,
} from '../../../clients/administrator/lookups';
import { ICD10Code } from '../../../clients/administrator/lookups/ICD10Code';
import { TreatingFacility } from '../../../clients/administrator/lookups/TreatingProvider';
import { Config } from '../../../core/config/Config';
import type { Day } from '../../../core/days';
import { CallFailure } from '../../../core/http/http';
import { Variables } from '../../../core/Variables';
import { OpenFlow } from '../../../forms/flow/Flow';
import { showTextDialog } from '../../../forms/pickers/showTextDialog';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { RequestAuthorisationsBloc } from './RequestAuthorisationsPage';

jest.mock('../../../clients/administrator/lookups');
jest.mock('../../../forms/pickers/showTextDialog');

const known = ICD10Code.fromMap({ code: 'I10', description: 'High blood pressure' });
const unknown = ICD10Code.fromMap({ code: 'M17.1', description: 'Worn knee joint' });
const hospital = (practiceNumber: string) => TreatingFacility.fromMap({ name: 'Baobab Hospital', practiceNumber });

const told = jest.spyOn(AlertPage, 'showFailure').mockResolvedValue(null);
jest.spyOn(AlertPage, 'showNoConnection').mockResolvedValue(null);

/** Taps "Next step" on the date page after the date was changed. The codes belong to the old date. */
async function goOn() {
  Variables.config = Config.fromMap(edition);
  const stay = new OpenFlow(RequestAuthorisationsBloc, {
    admissionDate: '2027-03-05' as Day,
    lookedUpFor: '2027-03-04' as Day,
    diagnosis: known,
    additionalCodes: [unknown, known],
    treatingFacility: hospital('0577002'),
  });
  const next = jest.spyOn(stay, 'next').mockResolvedValue();
  await render(stay.page('request-authorisations-admission-date'));
  const press = () => userEvent.press(screen.getByRole('button', { name: 'Next step' }));
  await press();
  return { stay, next, press };
}

test('a new date keeps the codes that are valid on it and asks for the others again', async () => {
  jest.mocked(getICD10CodeDescription).mockImplementation(async (_, code) => {
    if (code !== known.code) throw new CallFailure('not found');
    return ICD10Code.fromMap({ code, description: 'As of that day' });
  });
  jest.mocked(getTreatingFacility).mockResolvedValue([hospital('0577001')]);
  const { stay, next, press } = await goOn();
  const words = 'Please enter these again: M17.1 - Worn knee joint, Baobab Hospital';
  expect(told).toHaveBeenCalledWith('Not known on this day', words);
  const { diagnosis, additionalCodes, treatingFacility } = stay.answers.latest;
  expect([diagnosis?.description, additionalCodes?.length, treatingFacility]).toEqual(['As of that day', 1, null]);
  expect(jest.mocked(getICD10CodeDescription).mock.lastCall?.[0]).toBe('2027-03-05');
  jest.clearAllMocks();
  await press();
  expect(getICD10CodeDescription).not.toHaveBeenCalled();
  expect(next).toHaveBeenCalled();
});

test('keeps the codes when the lookup fails', async () => {
  jest.mocked(getICD10CodeDescription).mockRejectedValue(new CallFailure('no connection'));
  const { stay, next } = await goOn();
  expect(next).not.toHaveBeenCalled();
  expect(stay.answers.latest.diagnosis).toBe(known);
});

test('a lookup that was cancelled changes nothing, however late it ends', async () => {
  const late = Promise.withResolvers<ICD10Code>();
  jest.mocked(getICD10CodeDescription).mockReturnValue(late.promise);
  jest.mocked(getTreatingFacility).mockResolvedValue([]);
  const { stay, next } = await goOn();
  const before = stay.answers.latest;
  await userEvent.press(await screen.findByRole('button', { name: 'Cancel' }));
  await act(async () => late.reject(new CallFailure('not found')));
  expect(stay.answers.latest).toBe(before);
  expect(next).not.toHaveBeenCalled();
});

const open = (page: string) => {
  Variables.config = Config.fromMap(edition);
  const codes = { hasMoreCodes: true, additionalCodes: [unknown, known] };
  const stay = new OpenFlow(RequestAuthorisationsBloc, { admissionDate: '2027-03-05' as Day, ...codes });
  return render(stay.page(`request-authorisations-${page}`)).then(() => stay);
};

test.each([
  ['admission-reason-page?code=procedure', 'Tap to add a code', getProcedureCodeDescription],
  ['admission-reason-page', 'Tap to add a code', getICD10CodeDescription],
  ['additional-codes-page', 'Tap to add a code', getICD10CodeDescription],
  ['practitioner', 'Tap to select a provider', getTreatingProvider],
  ['facility', 'Search', getTreatingFacility],
])('%s looks up what is valid on the day of admission', async (page, button, lookup) => {
  const find = jest.mocked<(day: string, text: string) => Promise<unknown>>(lookup).mockReset().mockResolvedValue([]);
  jest.mocked(showTextDialog).mockResolvedValue('I10');
  await open(page);
  const box = screen.queryByRole('searchbox');
  if (box) await userEvent.type(box, 'I10');
  await userEvent.press(screen.getByRole('button', { name: button }));
  expect(find.mock.calls).toEqual([['2027-03-05', 'I10']]);
});

test('deletes the code that was tapped', async () => {
  const stay = await open('additional-codes-page');
  await userEvent.press(screen.getByRole('button', { name: 'Delete I10 - High blood pressure' }));
  expect(stay.answers.latest.additionalCodes).toEqual([unknown]);
});
