import { Api } from '../../core/http/Api';
import type { FormEntry } from '../../core/models/FormEntry';
import { flag, record, text } from '../../core/records';

class Validity extends record({ isValid: flag, message: text }) {}

/**
 * What the back end finds wrong with a phone number, for the outside check of a form; other entries are always right.
 * Fails without an answer, by which a form stops nobody.
 */
export async function checkPhoneNumber({ name, type, hint }: FormEntry, value: string): Promise<string | null> {
  if (type !== 'phoneNumber') return null;
  const { isValid, message } = Validity.fromJson((await Api.apiPost('validate-value', { name, value })) ?? '');
  return isValid === false ? message || hint : null;
}
