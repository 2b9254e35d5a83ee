import { flag, named, nested, real, record, required, text, whole } from '../records';

class Currency extends record({ code: text, name: text, symbol: text }) {}

class TimeZone extends record({
  name: text,
  offset: required(whole),
  current_time: text,
  current_time_unix: required(real),
  is_dst: flag,
  dst_savings: required(whole),
}) {}

/** Degrees north and east. */
export interface Position {
  latitude: number;
  longitude: number;
}

/** The estimated location of a network address. */
export class IpLocation extends record({
  ip: text,
  continent_code: text,
  continent_name: text,
  /** Two letters. */
  country_code2: text,
  /** Three letters. */
  countryCode: named('country_code3', text),
  country_name: text,
  country_capital: text,
  state_prov: text,
  district: text,
  city: text,
  zipcode: text,
  /** Decimal degrees, as text. */
  latitude: text,
  longitude: text,
  is_eu: flag,
  calling_code: text,
  country_tld: text,
  languages: text,
  country_flag: text,
  isp: text,
  connection_type: text,
  organization: text,
  currency: required(nested(Currency)),
  timeZone: named('time_zone', required(nested(TimeZone))),
}) {
  /** Null when the coordinates aren't numbers. */
  get position(): Position | null {
    const [latitude, longitude] = [Number.parseFloat(this.latitude ?? ''), Number.parseFloat(this.longitude ?? '')];
    return Number.isNaN(latitude + longitude) ? null : { latitude, longitude };
  }
}
