import { record, text } from '../records';

export class DeviceData extends record({
  model: text,
  manufacturer: text,
  /** "Android" or "Apple"; the legacy back end and the configuration address say "ios" instead, see `getOS`. */
  os: text,
  osVersion: text,
  id: text,
}) {}
