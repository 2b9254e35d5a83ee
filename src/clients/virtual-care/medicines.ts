import { reader } from '../../core/records';
import { MedicationV2 } from './medicines/MedicationV2';
import { askPartner, partnerAddress } from './requests';

const read = reader(MedicationV2, 'productList');

export const getMedicationByName = (name: string | null): Promise<MedicationV2> =>
  askPartner(partnerAddress('api/v2/Generics/GetProductsByName', { name }), read);

export const getMedicationByBarcode = (barcode: string | null): Promise<MedicationV2> =>
  askPartner(partnerAddress('api/v2/Generics/GetGenericsByBarcode', { barcode }), read);
