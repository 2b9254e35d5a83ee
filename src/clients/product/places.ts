import { Config } from '../../core/config/Config';
import { type HttpFields, httpGet, query } from '../../core/http/http';
import { formatDecimal } from '../../core/numbers';
import { environment } from '../../core/platform/environment';
import { list, needed, nested, real, record, required, text, whole } from '../../core/records';
import { Variables } from '../../core/Variables';
import { addressAbout, parseReply } from '../call';
import { Address } from './places/Address';
import type { AutoCompleteItem } from './places/AutoCompleteItem';
import { callProduct, productAddress } from './requests';

class Component extends record({ long_name: text }) {}
class Named extends record({ formatted_address: text, address_components: required(list(nested(Component))) }) {}
class NamedPlaces extends record({ results: required(list(nested(Named))) }) {}

class Match extends record({ offset: required(whole), length: required(whole) }) {}
class Prediction extends record({
  place_id: required(text),
  description: required(text),
  matched_substrings: required(list(nested(Match))),
}) {}
class Predictions extends record({ predictions: required(list(nested(Prediction))) }) {}

class Point extends record({ lat: required(real), lng: required(real) }) {}
class Geometry extends record({ location: required(nested(Point)) }) {}
class Place extends record({ geometry: required(nested(Geometry)) }) {}
class PlaceDetails extends record({ result: required(nested(Place)) }) {}

/** The position of the suburb in a geocoded address. */
const SUBURB_INDEX = 2;

/** The name of the place at a position. */
export async function addressFromLatLng(latitude: number, longitude: number): Promise<Address> {
  // The service accepts "28.0", but not "28".
  const position = [latitude, longitude].map(formatDecimal).join();
  const about = `key=${query(environment.geocodingKey)}&latlng=${position}`;
  const headers = Variables.primaryUser?.credentials;
  // A reply with a place is good, whatever its status.
  const reply = await httpGet(`${Config.baseApiUrl}/maps/api/geocode/json?${about}`, { headers });
  return parseReply(reply.text, (body) => {
    const [place] = NamedPlaces.fromJson(body).results;
    const { long_name: name } = needed(place?.address_components[SUBURB_INDEX], 'address_components');
    return new Address({ latitude, longitude, name, formattedAddress: place?.formatted_address ?? null });
  });
}

const placesAddress = (operation: string, about: HttpFields) =>
  addressAbout(productAddress('maps', 'api', 'place', operation, 'json'), { key: environment.placesKey, ...about });

/** Finds places in the member's country that match a text. The token groups the requests of one search. */
export function searchPlaces(wanted: string, language: string, token: string): Promise<AutoCompleteItem[]> {
  const country = Variables.locationEstimate?.country_code2 ?? 'za';
  // The service expects the text in braces, with "+" for a space.
  const input = `%7B${query(wanted).replaceAll('%20', '+')}%7D`;
  const about = `input=${input}&sessiontoken=${token}&components=country:${country}`;
  const address = placesAddress('autocomplete', { language });
  return callProduct(address && `${address}&${about}`, (body) =>
    Predictions.fromJson(body).predictions.map(({ place_id, description, matched_substrings: [match] }) => {
      const { offset, length } = needed(match, 'matched_substrings');
      return { id: place_id, text: description, offset, length };
    }),
  );
}

/** The coordinates of a found place. */
export function getPlace({ id, text: name }: AutoCompleteItem, language: string): Promise<Address> {
  return callProduct(placesAddress('details', { language, placeid: id }), (body) => {
    const { lat, lng } = PlaceDetails.fromJson(body).result.geometry.location;
    return new Address({ latitude: lat, longitude: lng, name });
  });
}
