import { Nav } from '../../../core/Nav';
import { getString } from '../../../core/Variables';
import { EmptyStateWidget } from '../../../kit/prompts/EmptyStateWidget';

/** Shown when a link opens a page of a booking before a doctor is chosen. */
export const NoDoctorYet = () => (
  <EmptyStateWidget
    showAppBar
    title={getString().bookings}
    message="Please choose a doctor first"
    label={getString().makeABooking}
    onPress={() => void Nav.push('/provider')}
  />
);
