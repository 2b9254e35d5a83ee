import { getICD10CodeDescription, getTreatingFacility } from '../../../clients/administrator/lookups';
import { ICD10Code } from '../../../clients/administrator/lookups/ICD10Code';
import { TreatingFacility } from '../../../clients/administrator/lookups/TreatingProvider';
import { CallFailure } from '../../../core/http/http';
import { Flow } from '../../../forms/flow/Flow';
import { lookUpAgain } from './lookUpAgain';
import type { RequestAuthorisationsBloc } from './RequestAuthorisationsBloc';

jest.mock('../../../clients/administrator/lookups');

const known = ICD10Code.fromMap({ code: 'I10', description: 'High blood pressure' });
const unknown = ICD10Code.fromMap({ code: 'M17.1', description: 'Worn knee joint' });
const hospital = (practiceNumber: string) => TreatingFacility.fromMap({ name: 'Baobab Hospital', practiceNumber });

/** A request whose day was changed after all had been looked up for the one before. */
const changed = () => {
  const bloc = new Flow({}) as unknown as RequestAuthorisationsBloc;
  bloc.assume({
    admissionDate: '2027-03-05 00:00:00.000',
    lookedUpFor: '2027-03-04',
    diagnosis: known,
    additionalCodes: [unknown, known],
    treatingFacility: hospital('0577002'),
  });
  return bloc;
};

test('another day keeps what is known on it too, and asks for the rest again', async () => {
  jest.mocked(getICD10CodeDescription).mockImplementation(async (_, code) => {
    if (code !== known.code) throw new CallFailure('not found');
    return ICD10Code.fromMap({ code, description: 'As of that day' });
  });
  jest.mocked(getTreatingFacility).mockResolvedValue([hospital('0577001')]);
  const bloc = changed();
  expect(await lookUpAgain(bloc)).toEqual(['M17.1 - Worn knee joint', 'Baobab Hospital']);
  const { diagnosis, additionalCodes, treatingFacility } = bloc.given;
  expect([diagnosis?.description, additionalCodes?.length, treatingFacility]).toEqual(['As of that day', 1, null]);
  expect(jest.mocked(getICD10CodeDescription).mock.lastCall?.[0]).toBe('2027-03-05');
  jest.clearAllMocks();
  expect(await lookUpAgain(bloc)).toEqual([]);
  expect(getICD10CodeDescription).not.toHaveBeenCalled();
});

test('what cannot be looked up now is not taken for unknown', async () => {
  jest.mocked(getICD10CodeDescription).mockRejectedValue(new CallFailure('no connection'));
  const bloc = changed();
  await expect(lookUpAgain(bloc)).rejects.toThrow('no connection');
  expect(bloc.getData('diagnosis')).toBe(known);
});
