import { DateRange, dayOfMoment } from '../../core/days';
import type { FormEntry } from '../../core/models/FormEntry';
import { type Asking, Nav, usePage } from '../../core/Nav';
import { CustomForm } from '../CustomForm';
import { PickerPage } from './PickerPage';

/** How many years ago the newest offered year lies, and how many more are offered before it. */
type YearRange = readonly [number, number];

interface Props {
  startRange: YearRange;
  endRange: YearRange;
  /** The initial dates. */
  period?: DateRange;
}

const DATES = '/select-dates' as Asking<DateRange>;

const anyTime = { type: 'date', allowPastYears: true, allowFutureYears: true } as const;

export function DateRangePickerWidget({ startRange, endRange, period }: Props) {
  const { close } = usePage(DATES);
  const fields: FormEntry[] = [
    { ...anyTime, name: 'startDate', label: 'Start Date', hint: 'Select start date', yearRange: startRange },
    { ...anyTime, name: 'endDate', label: 'End Date', hint: 'Select end date', yearRange: endRange },
  ];
  return (
    <PickerPage title="Select dates">
      <CustomForm
        fields={fields}
        initialValues={{ startDate: period?.from ?? '', endDate: period?.to ?? '' }}
        buttonText="OK"
        callback={({ startDate, endDate }) =>
          close(startDate && endDate ? DateRange.order(dayOfMoment(startDate), dayOfMoment(endDate)) : null)
        }
      />
    </PickerPage>
  );
}

/** Null if the member goes back, or leaves a day out. */
DateRangePickerWidget.getRange = (
  startRange: YearRange,
  endRange: YearRange,
  period?: DateRange,
): Promise<DateRange | null> =>
  Nav.push(DATES, <DateRangePickerWidget startRange={startRange} endRange={endRange} period={period} />);
