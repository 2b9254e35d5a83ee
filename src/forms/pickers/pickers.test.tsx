import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactNode, useState } from 'react';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { DateRange, dayOf } from '../../core/days';
import { notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { Overlays } from '../../kit/prompts/overlays';
import { ChipsWidget } from './ChipsWidget';
import { DateRangeWidget } from './DateRangeWidget';
import { DateSelector } from './DateSelector';
import { NumberPickerWidget } from './NumberPickerWidget';
import { SearchWidget } from './SearchWidget';
import { SelectorButtonsWidget } from './SelectorButtonsWidget';
import { showTextDialog } from './showTextDialog';
import { stepNumber } from './stepNumber';

beforeAll(() => {
  Variables.config = Config.fromMap(appConfig);
});
afterEach(() => jest.useRealTimers());

const BelowOverlays = ({ children }: { children: ReactNode }) => (
  <>
    {children}
    <Overlays />
  </>
);

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

test('a period can be changed at either end, and shows what its page passes in', async () => {
  jest.useFakeTimers({ now: new Date(2026, 0, 31, 12), doNotFake: ['queueMicrotask'] });
  const report = jest.fn();
  const period = DateRange.order(dayOf(2026, 1, 31), dayOf(2026, 1, 10));
  await render(<DateRangeWidget period={period} callback={report} />, { wrapper: BelowOverlays });
  const pick = async (end: RegExp, day: string | null) => {
    await press(end);
    if (day) await press(day);
    await press(day ? 'OK' : 'Cancel');
  };
  await pick(/^End/, null);
  await pick(/^End/, 'Sat 31 Jan 2026');
  expect(report).not.toHaveBeenCalled();
  await pick(/^Start/, 'Mon 5 Jan 2026');
  await pick(/^End/, 'Fri 2 Jan 2026');
  expect(report.mock.calls).toEqual([
    [{ from: '2026-01-05', to: '2026-01-31' }],
    [{ from: '2026-01-02', to: '2026-01-10' }],
  ]);
  expect(screen.getByText('10 Jan 2026')).toBeOnTheScreen();
});

test('the calendar stays open when the page draws its dates anew, as when a list has loaded', async () => {
  jest.useFakeTimers({ now: new Date(2026, 0, 31, 12), doNotFake: ['queueMicrotask'] });
  const report = jest.fn();
  const period = DateRange.order(dayOf(2026, 1, 10), dayOf(2026, 1, 31));
  const chip = (state: string) => <DateRangeWidget key={state} period={period} callback={report} />;
  const { rerender } = await render(chip('loading'), { wrapper: BelowOverlays });
  await press(/^Start/);
  await press('Mon 5 Jan 2026');
  await rerender(chip('loaded'));
  await press('OK');
  expect(report.mock.calls).toEqual([[{ from: '2026-01-05', to: '2026-01-31' }]]);
});

test('who corrects the year of a date chooses its month and day again', async () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 5), doNotFake: ['queueMicrotask'] });
  const report = jest.fn();
  await render(<DateSelector type="all" yearCount={5} initialDate={dayOf(2025, 3, 31)} callback={report} />);
  for (const part of ['2024', 'Feb', 'Thu 29 Feb 2024']) {
    expect(report).not.toHaveBeenCalled();
    await press(part);
    await act(() => jest.advanceTimersByTime(200));
  }
  expect(report.mock.calls).toEqual([['2024-02-29']]);
});

test.each([
  ['stops at the last number', 12, 1, 12],
  ['stops at the first', 0, -1, 0],
  ['returns into its range', 15, 1, 12],
])('a horizontal picker %s', (_, value, step, next) => {
  expect(stepNumber(value, step, { min: 0, max: 12, wraps: false })).toBe(next);
});

test.each([
  ['24 hours', 24, 1, 1],
  ['1 hour', 1, -1, 24],
  ['0 hours, as a new time has', 0, -1, 24],
])('a vertical picker wraps around from %s', (_, value, step, next) => {
  expect(stepNumber(value, step, { min: 1, max: 24, wraps: true })).toBe(next);
});

test('a typed text is ignored if it is not a number or too high', async () => {
  const report = jest.fn();
  await render(<NumberPickerWidget label="Hours" max={24} initialValue={8} callback={report} />);
  for (const typed of ['99', '1x', '', '25', '24']) await fireEvent.changeText(screen.getByLabelText('Hours'), typed);
  expect(report.mock.calls).toEqual([[0], [24]]);
});

test('chips report the selected titles in the order of the items', async () => {
  const report = jest.fn();
  const items = ['Declined', 'Pending', 'Approved'].map((title) => ({ title }));
  await render(<ChipsWidget items={items} onChanged={report} />);
  for (const title of ['Pending', 'Declined', 'Pending']) await press(title);
  expect(report.mock.calls).toEqual([[['Pending']], [['Declined', 'Pending']], [['Declined']]]);
});

const rows: [string, Partial<Parameters<typeof SelectorButtonsWidget>[0]>, number[], number[]][] = [
  ['one choice', { singleSelect: true }, [2, 2], [2]],
  ['one choice that can be cleared', { singleSelect: true, toggle: true }, [2, 2], []],
  ['several choices', { multiSelect: true }, [0, 1, 0], [0, 1]],
  ['several choices that can be cleared', { multiSelect: true, toggle: true }, [0, 1, 0], [1]],
];
test.each(rows)('rows with %s', async (_, kind, taps, marked) => {
  const report = jest.fn();
  const selections = new Set<number>();
  const labels = ['Morning', 'Noon', 'Night'];
  await render(<SelectorButtonsWidget labels={labels} callback={report} initialSelections={selections} {...kind} />);
  for (const index of taps) await fireEvent.press(screen.getByLabelText(labels[index] ?? ''));
  expect(report.mock.calls.flat()).toEqual(taps);
  const checked = screen.queryAllByRole(kind.multiSelect ? 'checkbox' : 'radio', { checked: true });
  expect(checked.map((row) => row.props.accessibilityLabel)).toEqual(marked.map((index) => labels[index]));
  if (kind.multiSelect) expect([...selections]).toEqual(marked);
});

function Search({ report }: { report: (wanted: string) => void }) {
  const [wanted, setWanted] = useState('');
  report(wanted);
  return <SearchWidget text={wanted} callback={([text]) => setWanted(text)} />;
}

test('a search ignores the blank that a keyboard adds to a word, and the box keeps it', async () => {
  const report = jest.fn();
  await render(<Search report={report} />);
  await fireEvent.changeText(screen.getByRole('searchbox'), 'pharmacy ');
  expect(report).toHaveBeenLastCalledWith('pharmacy');
  expect(screen.getByRole('searchbox')).toHaveDisplayValue('pharmacy ');
});

describe('the text dialog', () => {
  const ask = async (defaultValue?: string) => {
    const answer = jest.fn();
    await render(<Overlays />);
    await act(async () => {
      void showTextDialog({ label: 'Medicine', hint: 'Enter medicine name', defaultValue }).then(answer);
    });
    return answer;
  };

  test('returns the trimmed text, and does not accept blanks alone', async () => {
    const answer = await ask();
    await fireEvent.changeText(screen.getByPlaceholderText('Enter medicine name'), '  ');
    await press('Enter');
    expect(screen.getByText('This field is required.')).toBeVisible();
    await fireEvent.changeText(screen.getByPlaceholderText('Enter medicine name'), '  Amlodipine 5 mg ');
    await press('Enter');
    expect(answer.mock.calls).toEqual([['Amlodipine 5 mg']]);
    expect(screen.queryByPlaceholderText('Enter medicine name')).toBeNull();
  });

  test('returns the default text, or null when it is closed', async () => {
    const kept = await ask('Dr Botha');
    await press('Enter');
    expect(kept).toHaveBeenCalledWith('Dr Botha');
    await screen.unmount();
    const closed = await ask('Dr Botha');
    await press('Close');
    expect(closed).toHaveBeenCalledWith(null);
  });

  test('keeps the typed text if it is closed by mistake, until it is answered', async () => {
    await ask();
    await fireEvent.changeText(screen.getByPlaceholderText('Enter medicine name'), 'Insulin');
    await press('Close');
    await screen.unmount();
    const answer = await ask();
    await press('Enter');
    expect(answer).toHaveBeenCalledWith('Insulin');
    await screen.unmount();
    await ask();
    expect(screen.getByPlaceholderText('Enter medicine name')).toHaveDisplayValue('');
  });

  test('closes when another member signs in, who finds none of the typed text', async () => {
    await ask();
    await fireEvent.changeText(screen.getByPlaceholderText('Enter medicine name'), 'Insulin');
    await act(async () => notifyMemberChange());
    expect(screen.queryByPlaceholderText('Enter medicine name')).toBeNull();
    await screen.unmount();
    await ask();
    expect(screen.getByPlaceholderText('Enter medicine name')).toHaveDisplayValue('');
  });
});
