import {
  getICD10CodeDescription,
  getProcedureCodeDescription,
  getTreatingFacility,
  getTreatingProvider,
} from '../../../clients/administrator/lookups';
import type { ICD10Code } from '../../../clients/administrator/lookups/ICD10Code';
import type { TreatingFacility } from '../../../clients/administrator/lookups/TreatingProvider';
import { failureReasonIn } from '../../../core/http/errorMessage';
import { CallFailure } from '../../../core/http/http';
import { formatCode } from './codes';
import { admissionDay, type StayAnswers } from './stayRequest';

interface Found {
  /** The answers as they are on the new day, without those that are not valid on it. */
  found: Partial<StayAnswers>;
  /** The names of those that are not valid. */
  unknown: string[];
}

async function facilityOn(day: string, { name, practiceNumber }: TreatingFacility): Promise<TreatingFacility> {
  const facilities = await getTreatingFacility(day, name ?? '');
  const found = facilities.find((facility) => facility.practiceNumber === practiceNumber);
  if (!found) throw new CallFailure('not found');
  return found;
}

/**
 * Codes and practices are valid for a day, so a new date needs a new lookup. The answers stay as they are: only the page
 * knows whether the member still waits for this.
 */
export async function lookUpAgain(answers: Partial<StayAnswers>): Promise<Found> {
  const day = admissionDay(answers);
  const { lookedUpFor, procedure, diagnosis, additionalCodes = [], treatingProvider, treatingFacility } = answers;
  if (lookedUpFor === day) return { found: {}, unknown: [] };

  const unknown: string[] = [];
  const again = <T>(words: string | null, find: Promise<T>): Promise<T | null> =>
    find.catch((failure) => {
      if (failureReasonIn(failure) !== 'not found') throw failure;
      unknown.push(words ?? '');
      return null;
    });
  const codeAgain = (code: ICD10Code) => again(formatCode(code), getICD10CodeDescription(day, code.code ?? ''));
  const [procedureNow, diagnosisNow, codesNow, providerNow, facilityNow] = await Promise.all([
    procedure ? again(formatCode(procedure), getProcedureCodeDescription(day, procedure.code ?? '')) : null,
    diagnosis ? codeAgain(diagnosis) : null,
    Promise.all(additionalCodes.map(codeAgain)),
    treatingProvider
      ? again(treatingProvider.name, getTreatingProvider(day, treatingProvider.practiceNumber ?? ''))
      : null,
    treatingFacility ? again(treatingFacility.name, facilityOn(day, treatingFacility)) : null,
  ]);
  const found = {
    procedure: procedureNow,
    diagnosis: diagnosisNow,
    additionalCodes: codesNow.flatMap((code) => code ?? []),
    treatingProvider: providerNow,
    treatingFacility: facilityNow,
    lookedUpFor: day,
  };
  return { found, unknown };
}
