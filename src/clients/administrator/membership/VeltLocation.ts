import { list, named, nested, record, required, text, whole } from '../../../core/records';

export class TownInfo extends record({
  code: whole,
  name: text,
  suburb: text,
  postalType: text,
  postalCode: text,
  region: text,
  countryCode: text,
  latitude: whole,
  longitude: whole,
}) {}

class Town extends record({ townInfo: named('TownInfo', nested(TownInfo)) }) {}

/** The towns that match a typed suburb. */
export class VeltLocation extends record({ towns: required(list(nested(Town))) }) {}
