import edition from '../config/edition.js';
import type { Call } from './router.ts';
import { members, type World } from './world.ts';

/** Placeholder host in the edition's addresses. Replaced with this server's. */
const EDITION_HOST = 'https://api.kelo.example';

type JsonObject = Record<string, unknown>;

interface Configuration extends JsonObject {
  version: Record<string, unknown>;
  /** Switches services on or off, by route without "/". */
  modules?: Record<string, boolean>;
  strings: [Record<string, string>];
  content: Record<string, unknown>;
  ssoConfig?: { useSingleSignOn?: boolean } | null;
  veltConfig?: { authMode?: string } | null;
  /** Policies that a page asks consent for, by route. */
  moduleConsents?: Record<string, string>;
}

const shipped: Configuration = edition.record;

/** The edition's configuration, with this server's addresses and the caller's version as the current one. */
export function configurationFor({ origin, params, world }: Call): Configuration {
  const record: Configuration = JSON.parse(JSON.stringify(shipped).replaceAll(EDITION_HOST, origin));
  record.version = { ...record.version, android: params.digits, ios: params.digits, '': params.digits };

  record.strings[0].login_credentials = `Sample member: ${sampleSignIns(world, editionOf(world, record))[0]}`;
  return editionOf(world, record);
}

/** The edition with the patches of `/local/config`. */
export const editionOf = (world: World, record = shipped): Configuration =>
  world.configurationPatches.reduce(mergePatch, record) as Configuration;

/** How to sign in as each sample member, for the edition's type of sign-in. */
export function sampleSignIns(world: World, { ssoConfig, veltConfig }: Configuration = shipped): string[] {
  return members(world).map(({ code, email, account }) => {
    if (ssoConfig?.useSingleSignOn) {
      return `member number ${world.membership.number}, code ${code}, ${email}, password ${account.password}`;
    }
    if (veltConfig?.authMode === 'soap') return `${account.userName}, code ${code}, password ${account.password}`;
    return `${email}, password ${account.password}`;
  });
}

/** JSON merge patch, RFC 7396. */
function mergePatch(target: unknown, patch: unknown): unknown {
  if (!isObject(patch)) return patch;
  const merged = new Map(Object.entries(isObject(target) ? target : {}));
  for (const [key, value] of Object.entries(patch)) {
    if (value === null) merged.delete(key);
    else merged.set(key, mergePatch(merged.get(key), value));
  }
  return Object.fromEntries(merged);
}

function isObject(value: unknown): value is JsonObject {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
