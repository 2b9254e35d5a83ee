import { fireEvent, render, screen } from '@testing-library/react-native';
import appConfig from '../../../../config/editions/kelo/appconfig.json';
import { Address } from '../../../clients/product/places/Address';
import * as partner from '../../../clients/virtual-care/bookings';
import { Booking } from '../../../clients/virtual-care/bookings/Booking';
import { BookingReason } from '../../../clients/virtual-care/bookings/BookingReason';
import { Provider } from '../../../clients/virtual-care/bookings/Provider';
import { Slot } from '../../../clients/virtual-care/bookings/Slot';
import { Constants } from '../../../core/Constants';
import { Config } from '../../../core/config/Config';
import type { Day } from '../../../core/days';
import { CallFailure } from '../../../core/http/http';
import { User } from '../../../core/models/User';
import { Nav } from '../../../core/Nav';
import { kv } from '../../../core/platform/kv';
import { links } from '../../../core/platform/links';
import { reminders } from '../../../core/reminders';
import { notifyMemberChange } from '../../../core/session';
import { SecureData } from '../../../core/stores/SecureData';
import { stringToBase64 } from '../../../core/utils';
import { Variables } from '../../../core/Variables';
import { submitted } from '../../../forms/flow/__mocks__/submitted';
import { pendingRequests } from '../../../forms/flow/pendingRequests';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { BotWidget } from '../../../kit/web/BotWidget';
import { UserSelectorWidget } from '../../family/views';
import { NotificationManager } from '../../notifications';
import { checkPatient } from '../checkPatient';
import { searchPlace } from '../search/searchPlace';
import { BookingCardWidget } from './BookingCardWidget';
import { askAgain, book, type Reserved } from './book';
import { bookingOf } from './bookingOf';
import { checkReminders } from './checkReminders';
import { choosePatient } from './choosePatient';
import { PostAppointmentPage } from './PostAppointmentPage';
import { ProviderDetailsPage } from './ProviderDetailsPage';
import { freeSlots, nextFree, release, reservationOf, reserve } from './reserve';
import { asked, bookingAlarms, getBookings, keepRated, rated, remindersOf, savedBookings } from './savedBookings';
import { videoCallOf } from './useVideoCall';

jest.mock('../../../clients/virtual-care/bookings');
jest.mock('../../../kit/web/BotWidget', () => ({ BotWidget: jest.fn(() => null) }));
const confirmBooking = jest.mocked(partner.confirmBooking);
const confirmReservation = jest.mocked(partner.confirmReservation);
const getAvailableSlots = jest.mocked(partner.getAvailableSlots);
const reserveSlot = jest.mocked(partner.reserveSlot);
const askAndPlan = jest.spyOn(reminders, 'askAndPlan').mockResolvedValue(true);
const { minute, hour } = Constants;

/** 13:00 UTC is 15:00 in South Africa. */
const NOW = Date.parse('2027-01-20T13:00:00Z');

beforeEach(async () => {
  jest.useFakeTimers({ now: NOW, doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick', 'setTimeout'] });
  jest.clearAllMocks();
  notifyMemberChange();
  await SecureData.clearData();
  Variables.config = Config.fromMap(appConfig);
});
afterEach(() => jest.useRealTimers());

test("asks only for a child's missing details, and keeps the others", async () => {
  const child = User.fromMap({ firstName: 'Amo', lastName: 'Mokwena', memberNumber: '004127758/02', idNumber: '18' });
  const ask = jest.spyOn(AlertPage, 'show').mockResolvedValueOnce(null).mockResolvedValue(0);
  const push = jest
    .spyOn(Nav, 'push')
    .mockReset()
    .mockResolvedValue(new User({ dob: '2018-06-21' }));
  jest.spyOn(UserSelectorWidget, 'getUser').mockResolvedValue(child);
  expect(await choosePatient()).toBeNull();
  expect(await checkPatient(child)).toMatchObject({ memberNumber: '004127758/02', idNumber: '18', dob: '2018-06-21' });
  expect(push.mock.calls[0]?.[1]?.props).toMatchObject({
    user: child,
    fields: [{ name: 'dob' }],
    returnOnly: true,
  });
  push.mockResolvedValue(new User({ firstName: 'Amo' }));
  expect(await checkPatient(child)).toBeNull();
  expect(ask).toHaveBeenCalledTimes(3);
});

/** A booking that starts `time` ms from now, in South African time. */
function bookingIn(time: number, values: Partial<Booking> = {}): Booking {
  const there = new Date(NOW + time + 2 * hour).toISOString();
  return new Booking({
    appointmentDate: there.slice(0, 10),
    appointmentTime: there.slice(11, 16),
    providerName: 'DR DUBE',
    bookingId: `RES ${time}`,
    ...values,
  });
}

test("lists an appointment as upcoming until it is over in the practice's time zone, and no cancelled one", async () => {
  for (const time of [-hour, minute - hour, 5 * hour]) await savedBookings.save(bookingIn(time));
  await savedBookings.save(bookingIn(hour, { deleted: 0 }));
  const { upcoming, past } = await getBookings();
  expect(upcoming.map(({ appointmentTime }) => appointmentTime)).toEqual(['14:01', '20:00']);
  expect(past.map(({ appointmentTime }) => appointmentTime)).toEqual(['14:00']);
});

const [CALL, RATE] = ['Start a video call, Dr Dube', 'How did it go? Dr Dube'];

test.each([
  [16, '15', []],
  [15, '15', [CALL]],
  [-59, 'null', [CALL]],
  [-60, 'null', [RATE]],
  [-89, '90', [CALL]],
])(
  '%d minutes before a video consultation of %s minutes the list offers the right buttons',
  async (age, length, names) => {
    const given = { bookingType: 'Doctor/VirtualCare', workplaceId: '0145678', appointmentDuration: length };
    await render(<BookingCardWidget booking={bookingIn(age * minute, given)} />);
    const shown = [CALL, RATE].filter((name) => screen.queryByRole('button', { name }));
    expect(shown).toEqual(names);
  },
);

test.each([
  ['the list', ['7'], '/alert'],
  ['the home', [], '/virtual-care'],
])('an appointment is rated once, and from %s something follows', async (_, pages, next) => {
  const booking = bookingIn(-hour);
  const list = await render(<BookingCardWidget booking={booking} />);
  expect(screen.getByRole('button', { name: RATE })).toBeOnTheScreen();
  await list.unmount();

  await render(<PostAppointmentPage booking={booking} />);
  const said = [
    { key: 'result', value: 'Yes' },
    { key: 'rating', value: '4 Good' },
  ];
  jest.mocked(partner.saveRating).mockResolvedValue();
  jest.spyOn(Nav, 'pagesAbove').mockReturnValue(pages);
  jest.spyOn(AlertPage, 'show').mockRestore();
  const opened = new Promise((open) => {
    jest
      .spyOn(Nav, 'push')
      .mockReset()
      .mockImplementation(async (name) => open(name));
  });
  const { onAction } = jest.mocked(BotWidget).mock.lastCall?.[0] ?? {};
  onAction?.(`virtualcare-home?data=${encodeURIComponent(stringToBase64(JSON.stringify(said)))}`);
  expect(await opened).toBe(next);

  const later = await render(<BookingCardWidget booking={booking} />);
  expect(screen.queryByRole('button', { name: RATE })).toBeNull();
  await later.unmount();
  await savedBookings.save(booking);
  jest.mocked(Nav.push).mockClear();
  // After a restart too.
  rated.setValue([]);
  asked.clear();
  await checkAtOnce();
  expect(Nav.push).not.toHaveBeenCalled();
  expect(NotificationManager.getNotifications()).toEqual([]);
});

test('reminds of a booking on the lock screen without naming the practice', async () => {
  const booking = bookingIn(30 * hour);
  await savedBookings.save(booking);
  const alarms = (await bookingAlarms()).map(({ message, moment }) => [message, (moment - NOW) / hour]);
  expect(alarms).toEqual([
    ['Your appointment is due in 15 minutes', 29.75],
    ['Your appointment is due in 1 day', 6],
    ['How did your booking go?', 31],
  ]);
  // A video call is rated when it ends.
  rated.setValue([booking.bookingId]);
  expect(await bookingAlarms()).toHaveLength(2);
  rated.setValue([]);
  // Without a rating bot nobody could answer the question.
  Object.assign(Variables.config ?? {}, { postcarescoutbot: null });
  expect(await bookingAlarms()).toHaveLength(2);
});

test('a video call that she has rated is not asked about again, though its hour is not over', async () => {
  const booking = bookingIn(-20 * minute);
  await savedBookings.save(booking);
  keepRated(booking);
  await new Promise(setImmediate);
  jest.setSystemTime(NOW + hour);
  expect(NotificationManager.getNotifications()).toEqual([]);
});

/** Without the pause before a page opens. */
async function checkAtOnce(): Promise<void> {
  const pause = jest.spyOn(globalThis, 'setTimeout').mockImplementation(((work: () => void) => work()) as never);
  await checkReminders();
  pause.mockRestore();
}

test.each([
  [25 * hour, []],
  [23 * hour, ['Your appointment at Dr Dube is on 21 Jan 2027 at 14:00']],
  [2 * minute, ['Your appointment at Dr Dube is on 20 Jan 2027 at 15:02']],
  [-10 * minute, []],
  [-2 * hour, ['How did your booking go?']],
  [-30 * hour, []],
])('%d ms before a booking the bell says only what is true, also after a restart', async (time, news) => {
  jest.spyOn(Nav, 'push').mockResolvedValue(null);
  await savedBookings.save(bookingIn(time));
  await checkAtOnce();
  const said = NotificationManager.getNotifications().map(({ title }) => title?.replace(', South African time', ''));
  expect(said).toEqual(news);
});

test.each([
  [16, []],
  [15, [ProviderDetailsPage]],
  [-59, [ProviderDetailsPage]],
  [-60, [PostAppointmentPage]],
  [-71, [ProviderDetailsPage]],
  [-76, []],
])('%d minutes before a booking the home opens the right page, once', async (minutes, pages) => {
  const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  await savedBookings.save(bookingIn(minutes * minute));
  await checkAtOnce();
  await checkAtOnce();
  expect(push.mock.calls.map(([, page]) => page?.type)).toEqual(pages);
});

test('of two bookings at the same time, the second opens when the member returns', async () => {
  const push = jest.spyOn(Nav, 'push').mockReset().mockResolvedValue(null);
  for (const bookingId of ['RES1', 'RES2']) await savedBookings.save(bookingIn(10 * minute, { bookingId }));
  for (let times = 0; times < 3; times += 1) await checkAtOnce();
  expect(push.mock.calls.map(([, page]) => page?.props)).toMatchObject([
    { booking: { bookingId: 'RES1' } },
    { booking: { bookingId: 'RES2' } },
  ]);
});

test.each<[string, number, (booking: Booking) => unknown]>([
  ['opened the question from the list', 60, (booking) => render(<PostAppointmentPage booking={booking} />)],
  ['rated her video call', 59, keepRated],
])('no page of an appointment opens by itself if she has %s meanwhile', async (_, age, act) => {
  const push = jest.spyOn(Nav, 'push').mockReset().mockResolvedValue(null);
  const booking = bookingIn(-age * minute);
  await savedBookings.save(booking);
  const pause = jest.spyOn(globalThis, 'setTimeout').mockImplementation(((work: () => void, time: number) => {
    if (time === 3_000) void Promise.resolve(act(booking)).then(work);
    else work();
  }) as never);
  await checkReminders();
  pause.mockRestore();
  expect(push).not.toHaveBeenCalled();
});

test("never opens another member's booking", async () => {
  const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  Variables.primaryUser = new User({ id: 42 });
  await savedBookings.save(bookingIn(10 * minute));
  const pause = jest.spyOn(globalThis, 'setTimeout').mockImplementation(((work: () => void, time: number) => {
    if (time === 3_000) notifyMemberChange();
    work();
  }) as never);
  void checkReminders();
  await new Promise(setImmediate);
  pause.mockRestore();
  expect(push).not.toHaveBeenCalled();
});

const slotAt = (time: string, diaryId = 'D1') =>
  Slot.fromMap({ diaryId, startDate: `2027-01-22T${time}:00`, endDate: `2027-01-22T${time}:00`, minutes: 15 });

const choices: Reserved = {
  selectedProvider: new Provider({ id: '0145678', name: 'DR DUBE', latitude: '-25.7', longitude: '28.3' }),
  selectedBookingReason: new BookingReason({
    id: 'B1',
    name: 'Check-up',
    requiresAvailabilityFor: ['Doctor', 'Nurse'],
  }),
  selectedDate: '2027-01-22' as Day,
  selectedSlot: slotAt('09:30'),
  reservationId: 'RES1',
  bookingUser: User.fromMap({
    id: '42',
    firstName: 'Amo',
    lastName: 'Mokwena',
    dob: '2018-06-21',
    mobileNumber: '0820000000',
    emailAddress: 'amo@example.org',
    memberNumber: '004127758/02',
  }),
};
const free = [slotAt('09:30'), slotAt('10:00')];

test.each(['2027-01-22T07:30:00Z', '2027-01-22T09:30:00+02:00', '2027-01-22T09:30:00'])(
  'reads %s as 09:30 in South Africa, and reminds the member 15 minutes before',
  (startDate) => {
    const booking = bookingOf({ ...choices, selectedSlot: Slot.fromMap({ startDate, endDate: startDate }) });
    expect(booking).toMatchObject({ appointmentDate: '2027-01-22', appointmentTime: '09:30' });
    expect(remindersOf(booking)[0]?.moment).toBe(Date.parse('2027-01-22T07:15:00Z'));
  },
);

test('a booked video call is for the patient and with the practice of the booking', () => {
  const selectedBookingReason = new BookingReason({ requiresAvailabilityFor: ['Doctor', 'VirtualCare'] });
  const { firstName, lastName, mobileNumber, emailAddress, memberNumber } = choices.bookingUser;
  expect(videoCallOf(bookingOf({ ...choices, selectedBookingReason }))).toMatchObject({
    practiceNumber: '0145678',
    patient: { firstName, lastName, mobileNumber, emailAddress, memberNumber },
  });
  expect(videoCallOf(bookingOf(choices))).toBeNull();
});

test.each([
  ['list', BookingCardWidget],
  ['page of an appointment', ProviderDetailsPage],
])('the %s leads to the practice on the map', async (_, Shown) => {
  const open = jest.spyOn(links, 'open').mockResolvedValue();
  await render(<Shown booking={bookingOf(choices)} />);
  await fireEvent.press(screen.getByRole('button', { name: /^Navigate/ }));
  expect(open.mock.lastCall?.[0]).toMatch(/q=loc:-25.7,28.3$/);
});

test.each([
  ['012 000 1000', 'tel:+27120001000'],
  ['10177', 'tel:10177'],
])('calls a practice at %s by %s', async (phoneNumber, link) => {
  const open = jest.spyOn(links, 'open').mockResolvedValue();
  const selectedProvider = new Provider({ phoneNumber });
  await render(<BookingCardWidget booking={bookingOf({ ...choices, selectedProvider })} />);
  await fireEvent.press(screen.getByRole('button', { name: /^Call/ }));
  expect(open.mock.lastCall).toEqual([link]);
});

test('a time stays reserved until it is booked, but not for another provider, reason or time', async () => {
  reserveSlot.mockReset().mockResolvedValue({ id: 'RES1' } as Awaited<ReturnType<typeof partner.reserveSlot>>);
  await reserve(choices.selectedSlot, choices);
  for (const other of [
    { selectedProvider: new Provider({ id: '0999999' }) },
    { selectedBookingReason: new BookingReason({ id: 'B2' }) },
    { selectedSlot: slotAt('10:00') },
  ])
    expect(reservationOf({ ...choices, ...other })).toBeUndefined();
  expect(reservationOf(choices)).toBe('RES1');
  release('RES1');
  expect(reservationOf(choices)).toBeUndefined();
});

test('the next member finds neither a place nor a reservation', async () => {
  reserveSlot.mockReset().mockResolvedValue({ id: 'RES1' } as Awaited<ReturnType<typeof partner.reserveSlot>>);
  await reserve(choices.selectedSlot, choices);
  searchPlace.setValue(new Address({ name: 'Equestria' }));
  notifyMemberChange();
  expect([reservationOf(choices), searchPlace.latest]).toEqual([undefined, null]);
});

describe('booking a reserved time', () => {
  const confirmed = { status: 'Confirmed' } as Awaited<ReturnType<typeof confirmBooking>>;
  beforeEach(() => {
    confirmReservation.mockResolvedValue({ id: 'RES1' });
    Variables.primaryUser = new User({ mobileNumber: '0831112222', emailAddress: 'naledi@example.org' });
  });
  const bookNow = () => submitted((request) => book(choices, request), 'booking');
  const kept = async () => (await getBookings()).upcoming.length;

  test('stores a confirmed booking with all choices', async () => {
    confirmBooking.mockResolvedValue(confirmed);
    expect(await bookNow()).toMatchObject({ status: 'accepted' });
    expect(confirmReservation).toHaveBeenCalledWith({
      FirstName: 'Amo',
      LastName: 'Mokwena',
      CellNumber: '0820000000',
      Email: 'amo@example.org',
      Gender: null,
      DateOfBirth: '2018-06-21',
      SmsConsent: 'true',
      status: 'Reserved',
      note: `${Variables.config?.appName} booking`,
      id: 'RES1',
    });
    expect((await getBookings()).upcoming).toMatchObject([
      {
        patientId: 42,
        patientGender: null,
        bookingType: 'Doctor/Nurse',
        appointmentTime: '09:30',
        bookingId: 'RES1',
        providerLatitude: '-25.7',
        providerLongitude: '28.3',
      },
    ]);
  });

  test('puts a booking for tomorrow on the bell at once', async () => {
    jest.setSystemTime(Date.parse('2027-01-21T10:00:00Z'));
    confirmBooking.mockResolvedValue(confirmed);
    await bookNow();
    await new Promise(setImmediate);
    const [reminder] = NotificationManager.getNotifications();
    expect(reminder?.title).toContain('Your appointment at Dr Dube is on 22 Jan 2027 at 09:30');
  });

  test('the practice can reach the member about a child without a number or an address', async () => {
    confirmBooking.mockResolvedValue(confirmed);
    const child = { ...choices, bookingUser: new User({ firstName: 'Lebo' }) };
    await submitted((request) => book(child, request), 'booking');
    const reach = { FirstName: 'Lebo', CellNumber: '0831112222', Email: 'naledi@example.org' };
    expect(confirmReservation).toHaveBeenCalledWith(expect.objectContaining(reach));
  });

  test('tells the member to write it down when the phone is full', async () => {
    confirmBooking.mockResolvedValue(confirmed);
    const full = jest.spyOn(kv, 'set').mockRejectedValue(new Error('full'));
    const message = expect.stringContaining('write it down');
    expect(await bookNow()).toMatchObject({ status: 'accepted', message });
    full.mockRestore();
  });

  test('treats any other status than "Confirmed" as a refusal', async () => {
    confirmBooking.mockResolvedValue({ ...confirmed, status: 'confirmed' });
    expect(await bookNow()).toMatchObject({ status: 'refused' });
    expect(await kept()).toBe(0);
  });

  test('keeps the time for a member who has to sign in again', async () => {
    reserveSlot.mockReset().mockResolvedValue({ id: 'RES1' } as Awaited<ReturnType<typeof partner.reserveSlot>>);
    await reserve(choices.selectedSlot, choices);
    confirmBooking.mockRejectedValue(new CallFailure('signed out'));
    expect(await bookNow()).toMatchObject({ status: 'signed out' });
    expect(reservationOf(choices)).toBe('RES1');
  });

  test('retries after a lost reply', async () => {
    confirmBooking.mockRejectedValueOnce(new CallFailure('timed out')).mockResolvedValue(confirmed);
    expect(await bookNow()).toMatchObject({ status: 'accepted' });
    expect(await kept()).toBe(1);
  });

  test('a booking without a reply stays unconfirmed, even after a later refusal, until the partner confirms it', async () => {
    confirmBooking.mockRejectedValue(new CallFailure('timed out'));
    expect(await bookNow()).toMatchObject({ status: 'unknown' });
    expect(await kept()).toBe(0);
    const [booking = new Booking()] = (await getBookings()).unconfirmed;
    expect((await bookingAlarms())[0]?.message).toContain('which is not confirmed yet, is due');
    expect(askAndPlan).toHaveBeenCalledWith('/bookings');

    confirmBooking.mockResolvedValue({ ...confirmed, status: 'Expired' });
    expect(await submitted((request) => askAgain(booking, request), 'booking')).toMatchObject({ status: 'unknown' });
    confirmBooking.mockResolvedValue(confirmed);
    expect(await submitted((request) => askAgain(booking, request), 'booking')).toMatchObject({ status: 'accepted' });
    expect(await getBookings()).toMatchObject({ unconfirmed: [], upcoming: [{ bookingId: 'RES1' }] });
  });

  test("is not taken for a confirmed one of somebody else's, at the same time and practice", async () => {
    confirmBooking.mockRejectedValue(new CallFailure('timed out'));
    await bookNow();
    await savedBookings.save(bookingOf({ ...choices, bookingUser: new User({ firstName: 'Themba' }) }));
    expect((await getBookings()).unconfirmed).toMatchObject([{ patientName: 'Amo' }]);
  });

  test('an unconfirmed booking survives a wrong clock, and an unreadable entry beside it', async () => {
    confirmBooking.mockRejectedValue(new CallFailure('timed out'));
    await bookNow();
    const [entry] = await SecureData.getCollectionList('pendingRequests');
    const broken = { ...entry, id: 'old', asked: { appointmentDate: 1 } };
    await SecureData.saveCollectionItem('pendingRequests', broken, { key: 'old' });
    jest.setSystemTime(NOW + 30 * 24 * hour);
    expect((await getBookings()).unconfirmed).toEqual([]);
    // She can still ask, and call the doctor, while it may be taking place.
    for (const moment of [NOW, Date.parse('2027-01-22T09:45:00+02:00')]) {
      jest.setSystemTime(moment);
      expect((await getBookings()).unconfirmed).toMatchObject([{ bookingId: 'RES1' }]);
    }
  });

  test("tells on the next home that nothing is booked if the app was closed while the patient's details went out", async () => {
    confirmReservation.mockReturnValue(new Promise(() => {}));
    void bookNow();
    await new Promise((rest) => setTimeout(rest, 50));
    notifyMemberChange();
    const told = (await pendingRequests.untold()).map(({ words }) => words);
    expect(told).toEqual([
      expect.stringMatching(/^Your booking for Amo, 22 Jan 2027 at 09:30, .* has not been sent\.$/),
    ]);
    expect((await getBookings()).unconfirmed).toEqual([]);
  });

  test("can be sent again when the patient's details were lost on the way", async () => {
    confirmReservation.mockRejectedValue(new CallFailure('timed out'));
    expect(await bookNow()).toEqual({ status: 'refused', message: '' });
    expect(confirmBooking).not.toHaveBeenCalled();
  });
});

describe('a refused reservation', () => {
  const [slot = slotAt('09:30')] = free;
  const ask = () => reserve(slot, choices);
  beforeEach(() => void reserveSlot.mockReset().mockRejectedValue(new CallFailure('refused')));

  test('counts as taken only when the time is no longer free', async () => {
    getAvailableSlots.mockReset().mockResolvedValueOnce(free).mockResolvedValue(free.slice(1));
    await expect(ask()).rejects.toThrow('refused');
    expect(await ask()).toEqual({ slots: free.slice(1) });
  });

  test('keeps the reservation that the member already has', async () => {
    reserveSlot.mockResolvedValueOnce({ id: 'RES1' } as Awaited<ReturnType<typeof partner.reserveSlot>>);
    await ask();
    getAvailableSlots.mockResolvedValue(free.slice(1));
    expect(await ask()).toEqual({ selectedSlot: slot });
    expect(reservationOf(choices)).toBe('RES1');
  });

  test('falls back to another doctor who is free at that time', async () => {
    const other = slotAt('09:30', 'D2');
    getAvailableSlots.mockResolvedValue([other, ...free.slice(1)]);
    reserveSlot.mockImplementation(async ({ diaryId }) => {
      if (diaryId === 'D2') return { id: 'RES2' } as Awaited<ReturnType<typeof partner.reserveSlot>>;
      throw new CallFailure('refused');
    });
    expect(await ask()).toEqual({ selectedSlot: other });
    expect(reservationOf(choices)).toBe('RES2');
  });
});

test('offers a time once, even if several doctors are free', async () => {
  getAvailableSlots.mockResolvedValue(free.flatMap((slot) => [slot, slotAt(slot.time, 'D2')]));
  expect(await freeSlots(choices)).toEqual(free);
});

test.each([
  ['the later ones first', '09:30', '10:00, 15:00'],
  ['else the earlier ones', '15:30', '10:00, 15:00'],
])('suggests free times in place of one that is taken: %s', (_, gone, named) => {
  expect(nextFree([slotAt('15:00'), slotAt('10:00')], slotAt(gone))).toBe(named);
  expect(nextFree([], slotAt(gone))).toBeNull();
});
