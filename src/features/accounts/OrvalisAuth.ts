import { debug } from '../../core/log/debug';
import type { User } from '../../core/models/User';
import { UserManagementBloc } from './UserManagementBloc';

/** Sign-in with the credentials of the scheme administrator's web portal. */
export const OrvalisAuth = {
  /** The signed-in person, the administrator's reason for a refusal (it may be empty), or null without a usable answer. */
  async login(
    userName: string,
    password: string,
    dependantCode: string,
    signal?: AbortSignal,
  ): Promise<User | string | null> {
    const outcome = await UserManagementBloc.instance.soapLogin(dependantCode, password, userName, signal);
    const isRefused = typeof outcome === 'string';
    debug('LoginPage > soapLogin', isRefused ? outcome : outcome ? 'signed in' : 'no login response');
    return outcome;
  },
};
