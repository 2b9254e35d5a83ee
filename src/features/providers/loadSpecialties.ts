import { getSpecialties } from '../../clients/legacy/specialties';
import type { Specialty } from '../../core/models/Specialty';
import { Variables } from '../../core/Variables';

/** Cached for the whole run, also for the next member: the list is the same for everybody. */
export async function loadSpecialties(): Promise<Specialty[]> {
  if (Variables.specialties.length === 0) Variables.specialties = await getSpecialties();
  return Variables.specialties;
}
