import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { DateRange, dayOf } from '../../core/days';
import { CallFailure } from '../../core/http/http';
import { User } from '../../core/models/User';
import { notifyMemberChange, people } from '../../core/session';
import { Variables } from '../../core/Variables';
import { DateRangePickerWidget } from '../../forms/pickers/DateRangePickerWidget';
import { HealthStoryBloc } from './HealthStoryBloc';
import { HealthStoryPage } from './HealthStoryPage';
import { storySources } from './sources';

const told = jest.fn();

beforeEach(() => {
  notifyMemberChange();
  Variables.config = Config.fromMap(appConfig);
  storySources.clear();
  storySources.set(
    'claims',
    async () =>
      async ({ dateRange }) =>
        told(dateRange?.from ?? null),
  );
});

const story = (title: string, keyword = '') => ({ title, keyword, timestamp: 1 });

test('filters by text and period, and keeps the text when the period changes', async () => {
  told.mockImplementation((start) =>
    start ? [story('Dr Botha'), story('Karoo Optometrists')] : [story('Dr Dube', 'Paid')],
  );
  const chosen = DateRange.order(dayOf(2026, 5, 1), dayOf(2026, 5, 31));
  jest.spyOn(DateRangePickerWidget, 'getRange').mockResolvedValue(chosen);
  await render(<HealthStoryPage types={['claims']} showFilter showDateRange />);
  await fireEvent.changeText(await screen.findByLabelText('Filter'), 'paid');
  expect(screen.getByText('Dr Dube')).toBeOnTheScreen();
  await fireEvent.changeText(screen.getByLabelText('Filter'), 'BOT');
  expect(screen.getByText('No claims found')).toBeOnTheScreen();

  await userEvent.press(screen.getByRole('button', { name: /\d{4}.*\d{4}/ }));
  expect(await screen.findByText('Dr Botha')).toBeOnTheScreen();
  expect(screen.queryByText('Karoo Optometrists')).toBeNull();
  expect(told.mock.lastCall).toEqual(['2026-05-01']);
});

test('asks for the stories of the beneficiary whom the page is about', async () => {
  const asked = jest.fn().mockResolvedValue([story('Dr Dube')]);
  storySources.set('claims', async () => asked);
  await render(<HealthStoryPage types={['claims']} bloc={new HealthStoryBloc('02')} />);
  expect(await screen.findByText('Dr Dube')).toBeOnTheScreen();
  expect(asked.mock.lastCall).toMatchObject([{ beneficiaryNumber: '02' }]);
});

test('shows a failure instead of an empty period, and lets her change an empty period', async () => {
  told.mockRejectedValueOnce(new Error('Down')).mockResolvedValue([]);
  await render(<HealthStoryPage types={['claims']} showFilter showDateRange />);
  await userEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  expect(await screen.findByText('No claims found')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: /\d{4}.*\d{4}/ })).toBeOnTheScreen();
});

test('asks the member to sign in again, and then loads: at first, and below older stories', async () => {
  for (const name of ['Dr Dube', 'Dr Botha']) {
    told.mockRejectedValueOnce(new CallFailure('signed out')).mockResolvedValueOnce([story(name)]);
    await render(<HealthStoryPage types={['claims']} />);
    expect(await screen.findByText('Please sign in again')).toBeOnTheScreen();
    await act(async () => people.setValue([new User()]));
    expect(await screen.findByText(name)).toBeOnTheScreen();
    await screen.unmount();
  }
});

test('says that an amount was charged, and how many lines of a story are left out', async () => {
  const line = { title: 'Consultation', subtitle1: 'R 520.50', subtitle2: 'Paid', standing: 'success' };
  told.mockResolvedValue([{ ...story('Dr Dube'), items: [line, line, line, line] }]);
  await render(<HealthStoryPage types={['claims']} />);
  expect(await screen.findAllByText(/^R 520.50 charged.*Paid$/)).toHaveLength(3);
  expect(screen.getByText('and 1 more')).toBeOnTheScreen();
});

test('names a source that failed above the stories of the others, the newest first', async () => {
  told.mockResolvedValue([story('Dr Botha'), { ...story('Dr Dube'), timestamp: 2 }]);
  const visits = jest.fn().mockRejectedValueOnce(new Error('Down')).mockResolvedValue([]);
  storySources.set('visits', async () => visits);
  await render(<HealthStoryPage />);
  expect(await screen.findByText('Not loaded: visits')).toBeOnTheScreen();
  expect(screen.getAllByText(/^Dr /).map(({ props }) => props.children)).toEqual(['Dr Dube', 'Dr Botha']);
  await userEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(await screen.findByText('Dr Dube')).toBeOnTheScreen();
  expect(screen.queryByText(/^Not loaded/)).toBeNull();
});
