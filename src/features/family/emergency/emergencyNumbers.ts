import { EmergencyResponseContact, getEmergenceResponseContacts } from '../../../clients/product/emergency';
import { orNull } from '../../../core/log/orNull';
import { recordsFromJson } from '../../../core/records';
import { TempData } from '../../../core/stores/TempData';

const KEY = 'emergencyNumbers';

/** The numbers that the scheme publishes now. They are kept: an ambulance is also called where a phone has no data. */
export async function loadNumbers(): Promise<EmergencyResponseContact[]> {
  const numbers = await getEmergenceResponseContacts();
  await orNull('emergency_numbers', () => TempData.save(KEY, JSON.stringify(numbers.map((number) => number.toMap()))));
  return numbers;
}

/** Those of the last time. */
export async function keptNumbers(): Promise<EmergencyResponseContact[]> {
  const kept = await TempData.get(KEY);
  return kept === null ? [] : recordsFromJson(EmergencyResponseContact, String(kept));
}
