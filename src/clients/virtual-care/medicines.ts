import { MedicationV2 } from './medicines/MedicationV2';
import { callPartner, partnerAddress } from './requests';

const read = (body: string) => MedicationV2.fromJson(body);

export const getMedicationByName = (name: string | null): Promise<MedicationV2> =>
  callPartner(partnerAddress('api/v2/Generics/GetProductsByName', { name }), read);

export const getMedicationByBarcode = (barcode: string | null): Promise<MedicationV2> =>
  callPartner(partnerAddress('api/v2/Generics/GetGenericsByBarcode', { barcode }), read);
