import { Api } from '../../core/http/Api';
import { needed } from '../../core/records';
import { parseReply } from '../call';
import { Medication } from './Medication';

function read(body: string): Medication {
  const medicine = Medication.fromJson(body);
  needed(medicine.LongDescription, 'LongDescription');
  return medicine;
}

/** The medicine with this barcode. */
export const getMedication = async (barcode: string): Promise<Medication> =>
  parseReply((await Api.apiPost('medication', { barcode })) ?? '', read);
