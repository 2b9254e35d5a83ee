import { partOf } from '../../core/Observer';
import { people } from '../../core/session';

/** What the app knows of the people on this phone. The functions in people.ts, signIn.ts and account.ts change it. */
export const UserManagementBloc = {
  /** The signed-in member. */
  userStream: partOf(people, ([user = null]) => user),
  /** The same, then the people whom she has added on this phone. */
  usersStream: people,
  /** The one-time PIN of the last successful activation, registration or update. */
  otp: null as string | null,
  /** The user name of the last administrator sign-in, as typed. */
  userId: null as string | null,
};
