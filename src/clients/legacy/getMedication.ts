import { Api } from '../../core/http/Api';
import { reader } from '../../core/records';
import { understand } from '../ask';
import { Medication } from './Medication';

/** The medicine whose pack bears this barcode. */
export const getMedication = async (barcode: string): Promise<Medication> =>
  understand((await Api.apiPost('medication', { barcode })) ?? '', reader(Medication, 'LongDescription'));
