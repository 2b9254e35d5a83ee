import type { Config } from './config/Config';
import type { Strings } from './config/Strings';
import type { DeviceData } from './models/DeviceData';
import type { IpLocation, Position } from './models/IpLocation';
import type { Specialty } from './models/Specialty';
import type { User } from './models/User';
import { people } from './session';

/** State that the whole app shares. */
export const Variables = {
  /** The edition's configuration; null until the first load has succeeded. */
  config: null as Config | null,
  /** The copy in the app's bundle, set when loading has failed: the error page needs colours. */
  firstConfig: null as Config | null,
  /** The signed-in member, or null. */
  get primaryUser(): User | null {
    return people.latest[0] ?? null;
  },
  set primaryUser(user: User | null) {
    people.setValue(user ? [user, ...people.latest.slice(1)] : []);
  },
  deviceData: null as DeviceData | null,
  /** A short description of the device. */
  version: null as string | null,
  timeZone: null as string | null,
  /** The approximate location, estimated from the network address. */
  locationEstimate: null as IpLocation | null,
  /** The same as coordinates. Searches for providers start there. */
  get address(): Position | null {
    return Variables.locationEstimate?.position ?? null;
  },
  /** The specialties of the doctors whom a member can call or book. Loaded at the sign-in. */
  specialties: [] as Specialty[],
  /** A new id for each run of the app. */
  sessionId: null as string | null,
  appVersion: null as string | null,
  appBuild: null as string | null,
};

/** The configuration for components. None of them renders before it is loaded. */
export function configuration(): Config {
  const config = Variables.config ?? Variables.firstConfig;
  if (!config) throw new Error('The configuration is not loaded');
  return config;
}

/** The texts of the user interface in the edition's wording. */
export function getString(): Strings {
  const [table] = configuration().strings;
  if (!table) throw new Error('The configuration has no text table');
  return table;
}

/** Whether the signed-in person belongs to the scheme. */
export const isMember = (): boolean => Boolean(Variables.primaryUser?.memberNumber);
