import { CallFailure } from '../../core/http/http';
import { parseJson, recordsFromJson } from '../../core/records';
import { addressAbout, ifNotFound, type Url } from '../call';
import { AdmittingFacility, AdmittingProvider } from './lookups/AdmittingProvider';
import { ICD10Code } from './lookups/ICD10Code';
import { ProcedureCode } from './lookups/ProcedureCode';
import { TreatingFacility, TreatingProvider } from './lookups/TreatingProvider';
import { administratorAddress, lookup } from './requests';

const practices = (...parts: string[]) => administratorAddress('authorisations', 'lookups', 'practices', ...parts);

/** Finds one record. Without this number it counts as not found: the request would have a blank in it. */
const findBy = <K extends string, R extends Record<K, string | null>>(
  number: K,
  address: Url,
  read: (map: unknown) => R,
): Promise<R> =>
  lookup(address, (body) => {
    const map = body ? parseJson(body) : null;
    const found = map === null ? null : read(map);
    if (!found?.[number]) throw new CallFailure('not found');
    return found;
  });

export const getICD10CodeDescription = (admissionDate: string, code: string): Promise<ICD10Code> =>
  findBy(
    'code',
    addressAbout(administratorAddress('cmservice', 'diagnoses', code), { admitDate: admissionDate, schema: 'CPT' }),
    (map) => ICD10Code.fromMap(map),
  );

/** Asks both lists of codes. The second one counts only if the first doesn't know the procedure. */
export async function getProcedureCodeDescription(admissionDate: string, code: string): Promise<ProcedureCode> {
  const ask = (schema: string) =>
    findBy(
      'code',
      addressAbout(administratorAddress('cmservice', 'procedures', code), { admitDate: admissionDate, schema }),
      (map) => ProcedureCode.fromMap(map),
    );
  const [first, second] = [ask('CPT'), ask('NRPL')];
  // The second answer may not be needed. Then its failure must not be reported as uncaught.
  second.catch(() => {});
  return first.catch((failure) => {
    if (failure instanceof CallFailure && failure.outcome === 'not found') return second;
    throw failure;
  });
}

export const getTreatingProvider = (admissionDate: string, practiceNumber: string): Promise<TreatingProvider> =>
  findBy(
    'practiceNumber',
    addressAbout(administratorAddress('cmservice', 'providers', practiceNumber), { admitDate: admissionDate }),
    (map) => TreatingProvider.fromMap(map),
  );

/** The facilities whose name contains this text. */
export const getTreatingFacility = (admissionDate: string, name: string): Promise<TreatingFacility[]> =>
  ifNotFound(
    [],
    lookup(addressAbout(administratorAddress('cmservice', 'providers'), { admitDate: admissionDate, name }), (body) =>
      recordsFromJson(TreatingFacility, body),
    ),
  );

/** Finds doctors by name: the words of the surname, then the initials, separated by "/". */
export const getAdmittingProvider = (practice: string | null): Promise<AdmittingProvider> =>
  lookup(practice ? practices(...practice.split('/').filter(Boolean), 'doctors') : practices(), (body) =>
    AdmittingProvider.fromJson(body),
  );

/** Finds hospitals by name. */
export const getAdmittingFacility = (practice: string | null): Promise<AdmittingFacility> =>
  lookup(practice ? practices(practice, 'hospitals', 'facility') : practices(), (body) =>
    AdmittingFacility.fromJson(body),
  );
