import type { Config } from '../../../core/config/Config';
import { User } from '../../../core/models/User';
import { environment } from '../../../core/platform/environment';
import { identity } from '../../../core/session';
import { Variables } from '../../../core/Variables';

export const HELP = 'Please contact support';

/** Signs a member in, with the administrator at https://admin. */
export function signedIn(): void {
  environment.adminExtensionBase = 'http://fhir';
  environment.adminDataSystemBase = 'https://data';
  environment.practitionerRegisterBase = 'http://register';
  environment.practiceNumberSystemBase = 'http://practices';
  identity.dependantCode = '00';
  Variables.config = {
    scheme: 'TSY',
    currencySymbol: 'R',
    veltProdUrl: 'https://admin',
    strings: [{ tryAgainContactSupport: HELP }],
  } as Config;
  Variables.primaryUser = new User({ id: 42, keloToken: 'token', memberNumber: '1' });
}
