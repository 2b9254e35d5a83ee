import { personAndPhone } from './audience';
import { Config } from './config/Config';
import type { KeyMap } from './records';
import { slots } from './slots';
import { Variables } from './Variables';

/** What many request bodies say of the member. What is unknown stays in them as null. */
export function basicUserParams(): KeyMap {
  const { primaryUser: user } = Variables;
  return {
    ...personAndPhone(),
    uid: user?.id ?? null,
    dependantCode: user?.dependantCode ?? null,
    appVersion: Config.configVersion,
    memberNumber: user?.memberNumber ?? null,
    isDPM: slots.isDPM(),
  };
}
