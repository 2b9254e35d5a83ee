import type { User } from '../../core/models/User';
import { getString } from '../../core/Variables';
import { formTables } from '../../forms/formTables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { completePerson } from '../accounts';

type Detail = 'firstName' | 'lastName' | 'gender' | 'dob';

/** What a doctor needs to know of every patient. */
const USUAL: readonly Detail[] = ['firstName', 'lastName', 'dob'];

interface Check extends Omit<Parameters<typeof completePerson>[1], 'fields'> {
  needs?: readonly Detail[];
}

/** Asks for the missing details only. Null when some are still missing. */
export async function checkPatient(user: User, { needs = USUAL, ...form }: Check = {}): Promise<User | null> {
  const missing = needs.filter((detail) => !user[detail]);
  if (missing.length === 0) return user;
  const { updateProfile, pleaseUpdateProfileFirst, ok, nope } = getString();
  if ((await AlertPage.show(updateProfile, pleaseUpdateProfileFirst, [ok, nope])) !== 0) return null;
  const fields = formTables().basicUser.filter(({ name }) => missing.some((detail) => detail === name));
  const person = await completePerson(user, { ...form, fields });
  return person && needs.every((detail) => person[detail]) ? person : null;
}
