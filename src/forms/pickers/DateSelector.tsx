import { DateSteps, type DateStepsProps } from './DateSteps';
import type { DateWindow } from './dateChoices';
import { PickerPage } from './PickerPage';

interface Props extends Omit<DateStepsProps, 'window' | 'takesFocus'>, Partial<DateWindow> {
  yearCount: number;
  /** With a title, the selector is a page of its own. Without one, it is a part of the owner's page. */
  title?: string;
}

/** Asks for a date in steps: a year, then a month, then a day. */
export function DateSelector({
  title,
  yearOffset = 0,
  yearCount,
  allowPast = true,
  allowFuture = false,
  ...steps
}: Props) {
  const window = { yearOffset, yearCount, allowPast, allowFuture };
  if (!title) return <DateSteps {...steps} window={window} />;
  return (
    <PickerPage title={title}>
      <DateSteps {...steps} window={window} takesFocus />
    </PickerPage>
  );
}
