import { EmergencyResponseContact, getEmergenceResponseContacts } from '../../../clients/product/emergency';
import { nullOnError } from '../../../core/log/nullOnError';
import { recordsFromJson } from '../../../core/records';
import { TempData } from '../../../core/stores/TempData';

const KEY = 'emergencyNumbers';

/** Loads the scheme's numbers and stores them, so that she can also call an ambulance without mobile data. */
export async function loadNumbers(): Promise<EmergencyResponseContact[]> {
  // An entry without a number can't be called.
  const numbers = (await getEmergenceResponseContacts()).filter(({ number }) => number);
  await nullOnError('emergency_numbers', () =>
    TempData.save(KEY, JSON.stringify(numbers.map((number) => number.toMap()))),
  );
  return numbers;
}

/** The numbers as last loaded. */
export async function savedNumbers(): Promise<EmergencyResponseContact[]> {
  const kept = await TempData.get(KEY);
  return kept === null ? [] : recordsFromJson(EmergencyResponseContact, String(kept));
}
