import { UserSelectorWidget } from '../../family/views';
import { CarescoutBloc } from '../CarescoutBloc';
import { checkPatient } from '../checkPatient';

/** Returns whether a patient was chosen. */
export async function choosePatient(): Promise<boolean> {
  const user = await UserSelectorWidget.getUser('Who are you booking for?');
  const bookingUser = user && (await checkPatient(user));
  if (bookingUser) CarescoutBloc.choose({ bookingUser });
  return bookingUser !== null;
}
