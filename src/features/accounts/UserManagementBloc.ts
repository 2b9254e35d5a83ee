import { mapObserver } from '../../core/Observer';
import { onMemberChange, people } from '../../core/session';

/** The people on this phone. Changed by the functions in people.ts, signIn.ts and account.ts. */
export const UserManagementBloc = {
  /** The signed-in member. */
  userStream: mapObserver(people, ([user = null]) => user),
  /** The signed-in member first, then the people whom she has added on this phone. */
  usersStream: people,
  /** The one-time PIN of the last successful activation, registration or update. */
  otp: null as string | null,
};

onMemberChange(() => {
  UserManagementBloc.otp = null;
});
