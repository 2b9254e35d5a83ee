import type { ReactElement } from 'react';
import { Nav } from '../../../core/Nav';
import { useObserver } from '../../../core/Observer';
import { getString } from '../../../core/Variables';
import { EmptyStateWidget } from '../../../kit/prompts/EmptyStateWidget';
import { CarescoutBloc, type Choices } from '../CarescoutBloc';

interface Props<K extends keyof Choices> {
  /** What must be chosen before this step. */
  needs: readonly K[];
  children: (choices: Partial<Choices> & Pick<Choices, K>) => ReactElement;
}

/** Where a link opens a page before a doctor was chosen, it leads to the beginning. */
export const NoDoctorYet = () => (
  <EmptyStateWidget
    showAppBar
    title={getString().bookings}
    message="Please choose a doctor first"
    label={getString().makeABooking}
    onPress={() => void Nav.push('/provider')}
  />
);

/** Draws a step on the way to a booking, once all is chosen that comes before it. */
export function Chosen<K extends keyof Choices>({ needs, children }: Props<K>) {
  const choices = useObserver(CarescoutBloc.choices);
  return needs.every((need) => choices[need] !== undefined) ? children(choices as Choices) : <NoDoctorYet />;
}
