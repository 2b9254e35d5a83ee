import { record, recordsFromJson, text } from '../../core/records';
import { callProduct, productAddress, schemeCode } from './requests';

/** A phone number for emergencies. */
export class EmergencyResponseContact extends record({ name: text, number: text, organisation: text }) {}

/** The emergency numbers that the scheme publishes. */
export const getEmergenceResponseContacts = (): Promise<EmergencyResponseContact[]> =>
  callProduct(productAddress('v1', 'contacts', 'emergency', schemeCode()), (body) =>
    recordsFromJson(EmergencyResponseContact, body),
  );
