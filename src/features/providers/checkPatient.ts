import type { User } from '../../core/models/User';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { completePerson } from '../accounts';

type Detail = 'firstName' | 'lastName' | 'gender' | 'dob';

/** Without these no doctor knows whom they see. */
const USUAL: readonly Detail[] = ['firstName', 'lastName', 'dob'];

interface Check extends NonNullable<Parameters<typeof completePerson>[1]> {
  needs?: readonly Detail[];
}

/** The person with all that a doctor has to know, asked for where it is missing. Null when it stays so. */
export async function checkPatient(user: User, { needs = USUAL, ...form }: Check = {}): Promise<User | null> {
  const isComplete = (person: User) => needs.every((detail) => person[detail]);
  if (isComplete(user)) return user;
  const { updateProfile, pleaseUpdateProfileFirst, ok, nope } = getString();
  if ((await AlertPage.show(updateProfile, pleaseUpdateProfileFirst, [ok, nope])) !== 0) return null;
  const person = await completePerson(user, form);
  return person && isComplete(person) ? person : null;
}
