import { getMedication } from '../../clients/legacy/getMedication';
import type { Medication } from '../../clients/legacy/Medication';
import { getMedicationByBarcode, getMedicationByName } from '../../clients/virtual-care/medicines';
import { nullOnError } from '../../core/log/nullOnError';

async function findInCatalogue(barcode: string): Promise<Medication | null> {
  const { productList } = await getMedicationByBarcode(barcode);
  return productList.find((product) => product.barcode === barcode)?.v1() ?? null;
}

/**
 * Looks a barcode up in the partner's catalogue, then in the older one, whose replies don't tell an unknown medicine from a
 * failure. Null if the first lacks it and the second gives none.
 */
export async function getMedicationFromAPI(barcode: string): Promise<Medication | null> {
  const newer = findInCatalogue(barcode);
  const found =
    (await nullOnError(null, () => newer)) ??
    (await nullOnError('get_medication_from_api', () => getMedication(barcode)));
  // Rejects if the newer catalogue gave no answer: it may have the medicine.
  return found ?? newer;
}

export async function searchMedicationFromAPI(name: string): Promise<Medication[]> {
  const { productList } = await getMedicationByName(name);
  return productList.map((product) => product.v1());
}
