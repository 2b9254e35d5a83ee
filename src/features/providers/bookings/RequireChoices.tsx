import type { ReactElement } from 'react';
import { Nav } from '../../../core/Nav';
import { useObserver } from '../../../core/Observer';
import { getString } from '../../../core/Variables';
import { EmptyStateWidget } from '../../../kit/prompts/EmptyStateWidget';
import { CarescoutBloc, type Choices } from '../CarescoutBloc';

interface Props<K extends keyof Choices> {
  needs: readonly K[];
  children: (choices: Partial<Choices> & Pick<Choices, K>) => ReactElement;
}

/** Shown when a link opens a booking page before a doctor is chosen. */
export const NoDoctorYet = () => (
  <EmptyStateWidget
    showAppBar
    title={getString().bookings}
    message="Please choose a doctor first"
    label={getString().makeABooking}
    onPress={() => void Nav.push('/provider')}
  />
);

/** Renders its children once all `needs` are chosen. */
export function RequireChoices<K extends keyof Choices>({ needs, children }: Props<K>) {
  const choices = useObserver(CarescoutBloc.choices);
  return needs.every((need) => choices[need] !== undefined) ? children(choices as Choices) : <NoDoctorYet />;
}
