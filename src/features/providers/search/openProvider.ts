import type { Provider } from '../../../clients/virtual-care/bookings/Provider';
import type { EventName } from '../../../core/log/EventName';
import { logData } from '../../../core/log/usageLog';
import { Nav } from '../../../core/Nav';
import { CarescoutBloc } from '../CarescoutBloc';

/** Starts a booking with a provider that a search has found. `event` names the search in the usage log. */
export function openProvider(event: EventName, provider: Provider): void {
  void logData(event, provider.toMap());
  CarescoutBloc.setSelectedProvider(provider);
  void Nav.push('/booking-reasons');
}
