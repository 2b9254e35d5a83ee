import { PRINCIPAL } from '../../core/memberNumber';
import type { FormEntry } from '../../core/models/FormEntry';
import { formTables } from '../../forms/formTables';

export const membershipFields = (): FormEntry[] => [
  { label: 'Member number', name: 'memberNumber', hint: 'Enter member number', type: 'number' },
  ...formTables().dependantCode,
];

/** Most people who sign in or register are the principal member. */
export const principal = { dependantCode: PRINCIPAL };

export const checkDetails = 'Please check your details and try again';
