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

/** Draws a step on the way to a booking. A link may open it before the way has begun: then it leads to the beginning. */
export function Chosen<K extends keyof Choices>({ needs, children }: Props<K>) {
  const choices = useObserver(CarescoutBloc.choices);
  if (needs.every((need) => choices[need] !== undefined)) return children(choices as Choices);
  const { bookings, makeABooking } = getString();
  return (
    <EmptyStateWidget
      showAppBar
      title={bookings}
      message="Please choose a doctor first"
      label={makeABooking}
      onPress={() => void Nav.push('/provider')}
    />
  );
}
