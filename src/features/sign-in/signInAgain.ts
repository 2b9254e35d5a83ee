import { Nav } from '../../core/Nav';
import { UserManagementBloc } from '../accounts';
import { welcomeRoute } from './welcomeRoute';

/** Signs out a member whose access has run out, and opens the sign-in, where the edition has it on a page of its own. */
export async function signInAgain(): Promise<void> {
  await UserManagementBloc.instance.logout();
  Nav.closeDownTo('/');
  if (!welcomeRoute()) void Nav.push('/login');
}
