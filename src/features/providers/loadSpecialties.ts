import { getSpecialties } from '../../clients/legacy/specialties';
import type { Specialty } from '../../core/models/Specialty';
import { Variables } from '../../core/Variables';

/** What the doctors are trained in. It belongs to no member, so one answer serves the whole run. */
export async function loadSpecialties(): Promise<Specialty[]> {
  if (Variables.specialties.length === 0) Variables.specialties = await getSpecialties();
  return Variables.specialties;
}
