import type { Config } from './config/Config';
import type { Strings } from './config/Strings';
import type { DeviceData } from './models/DeviceData';
import type { IpLocation, Position } from './models/IpLocation';
import type { Specialty } from './models/Specialty';
import type { User } from './models/User';
import { people } from './session';

/** What the whole process shares. */
export const Variables = {
  /** The edition's configuration; null until the first load has succeeded. */
  config: null as Config | null,
  /** The copy that came with the app, when a load has failed: the page that says so needs colours. */
  firstConfig: null as Config | null,
  /** The signed-in person; null while nobody is. */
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
  /** Where the network address suggests that the member is. */
  locationEstimate: null as IpLocation | null,
  /** The same as a position, from which searches for providers start. */
  get address(): Position | null {
    return Variables.locationEstimate?.position ?? null;
  },
  /** What the doctors are trained in whom a member can call or book; asked for at the sign-in. */
  specialties: [] as Specialty[],
  /** Names this run of the app. */
  sessionId: null as string | null,
  appVersion: null as string | null,
  appBuild: null as string | null,
};

/** The configuration, for screens: none is drawn before a load has ended. */
export function configuration(): Config {
  const config = Variables.config ?? Variables.firstConfig;
  if (!config) throw new Error('The configuration is not loaded');
  return config;
}

/** The texts of the user interface, as the edition words them. */
export function getString(): Strings {
  const [table] = configuration().strings;
  if (!table) throw new Error('The configuration has no text table');
  return table;
}

/** Whether the signed-in person belongs to the scheme. */
export const isMember = (): boolean => Boolean(Variables.primaryUser?.memberNumber);
