import type { User } from '../../../core/models/User';
import { UserSelectorWidget } from '../../family/views';
import { checkPatient } from '../checkPatient';

/** Null when the member goes back. */
export async function choosePatient(): Promise<User | null> {
  const user = await UserSelectorWidget.getUser('Who are you booking for?');
  return user && checkPatient(user);
}
