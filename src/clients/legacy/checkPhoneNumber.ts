import { Api } from '../../core/http/Api';
import type { FormEntry } from '../../core/models/FormEntry';
import { flag, record, text } from '../../core/records';

class Validity extends record({ isValid: flag, message: text }) {}

/**
 * The error for an invalid phone number in a form. Any other field is valid. Without an answer it fails, and the form
 * accepts the value.
 */
export async function checkPhoneNumber({ name, type, hint }: FormEntry, value: string): Promise<string | null> {
  if (type !== 'phoneNumber') return null;
  const { isValid, message } = Validity.fromJson((await Api.apiPost('validate-value', { name, value })) ?? '');
  return isValid === false ? message || hint : null;
}
