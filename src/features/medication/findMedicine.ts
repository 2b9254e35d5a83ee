import { getMedication } from '../../clients/legacy/getMedication';
import type { Medication } from '../../clients/legacy/Medication';
import { getMedicationByBarcode, getMedicationByName } from '../../clients/virtual-care/medicines';
import { nullOnError } from '../../core/log/nullOnError';

/** Looks a barcode up in the partner's catalogue, then in the older one. Null if neither has it or can be reached. */
export async function getMedicationFromAPI(barcode: string): Promise<Medication | null> {
  const found = await nullOnError(null, () => getMedicationByBarcode(barcode));
  const product = found?.productList.find((each) => each.barcode === barcode);
  return product?.v1() ?? nullOnError('get_medication_from_api', () => getMedication(barcode));
}

export async function searchMedicationFromAPI(name: string): Promise<Medication[]> {
  const { productList } = await getMedicationByName(name);
  return productList.map((product) => product.v1());
}
