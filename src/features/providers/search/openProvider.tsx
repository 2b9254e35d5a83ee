import type { Provider } from '../../../clients/virtual-care/bookings/Provider';
import type { EventName } from '../../../core/log/EventName';
import { logData } from '../../../core/log/usageLog';
import { Nav } from '../../../core/Nav';
import { FlowStart } from '../../../forms/flow/Flow';
import { CarescoutBloc } from '../bookings/CarescoutBloc';

/** Starts a booking with a provider that a search has found. `event` names the search in the usage log. */
export function openProvider(event: EventName, selectedProvider: Provider): void {
  void logData(event, selectedProvider.toMap());
  void Nav.push('/booking-reasons', <FlowStart flow={CarescoutBloc} known={{ selectedProvider }} />);
}
