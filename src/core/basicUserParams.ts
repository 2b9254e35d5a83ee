import { personAndPhone } from './audience';
import { Config } from './config/Config';
import { injected } from './injected';
import type { KeyMap } from './records';
import { identity } from './session';
import { Variables } from './Variables';

/** Fields about the member that many requests share. Unknown ones are sent as null. */
export function basicUserParams(): KeyMap {
  const { primaryUser: user } = Variables;
  return {
    ...personAndPhone(),
    uid: user?.id ?? null,
    dependantCode: identity.dependantCode,
    appVersion: Config.configVersion,
    memberNumber: user?.memberNumber ?? null,
    isDPM: injected.isDPM(),
  };
}
