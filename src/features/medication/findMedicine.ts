import { getMedication } from '../../clients/legacy/getMedication';
import type { Medication } from '../../clients/legacy/Medication';
import { getMedicationByBarcode, getMedicationByName } from '../../clients/virtual-care/medicines';
import { orNull } from '../../core/log/orNull';

/** The medicine of a pack; null when nobody knows it, or can be asked. What the partner's catalogue lacks the older one may have. */
export async function getMedicationFromAPI(barcode: string | null): Promise<Medication | null> {
  if (barcode === null) return null;
  const found = await orNull(null, () => getMedicationByBarcode(barcode));
  const product = found?.productList.find((each) => each.barcode === barcode);
  return product?.v1() ?? orNull('get_medication_from_api', () => getMedication(barcode));
}

export async function searchMedicationFromAPI(name: string): Promise<Medication[]> {
  const { productList } = await getMedicationByName(name);
  return productList.map((product) => product.v1());
}
