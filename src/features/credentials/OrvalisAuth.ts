import { debug } from '../../core/log/debug';
import type { DependantCode } from '../../core/memberNumber';
import type { User } from '../../core/models/User';
import { soapLogin } from '../accounts';

/** Signs in with the credentials of the administrator's web portal. */
export const OrvalisAuth = {
  login(userName: string, password: string, dependantCode: DependantCode, signal?: AbortSignal): Promise<User> {
    const signedIn = soapLogin(dependantCode, password, userName, signal);
    const tell = (outcome: unknown) => debug('LoginPage > soapLogin', outcome);
    signedIn.then(() => tell('signed in'), tell);
    return signedIn;
  },
};
