import { addressFromLatLng } from '../../../clients/product/places';
import { Address } from '../../../clients/product/places/Address';
import { setLocation } from '../../../core/location';
import { nullOnError } from '../../../core/log/nullOnError';
import { Nav } from '../../../core/Nav';
import { Observer } from '../../../core/Observer';
import { onMemberChange } from '../../../core/session';
import { Variables } from '../../../core/Variables';

/** Where to search for providers; null while unknown. */
export const searchPlace = new Observer<Address | null>(null);
onMemberChange(() => searchPlace.setValue(null));

async function addName(estimate: Address, latitude: number, longitude: number): Promise<void> {
  const named = await nullOnError('search_place', () => addressFromLatLng(latitude, longitude));
  // The member may have chosen another place in the meantime.
  if (named && searchPlace.latest === estimate) searchPlace.setValue(named);
}

/** Starts with the phone's estimated location. The name of the place follows later. */
export async function beginAtEstimate(): Promise<void> {
  if (searchPlace.latest) return;
  if (!Variables.address) await nullOnError('set_location', setLocation);
  const { address } = Variables;
  if (!address || searchPlace.latest) return;
  const estimate = new Address({ ...address });
  searchPlace.setValue(estimate);
  void addName(estimate, address.latitude, address.longitude);
}

/** Null when the member goes back. */
export async function choosePlace(): Promise<Address | null> {
  const chosen = await Nav.push('/new-location');
  return chosen instanceof Address ? chosen : null;
}
