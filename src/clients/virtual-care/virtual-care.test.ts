import { Config } from '../../core/config/Config';
import { Api } from '../../core/http/Api';
import type { CallFailure } from '../../core/http/http';
import { IpLocation } from '../../core/models/IpLocation';
import { Specialty } from '../../core/models/Specialty';
import { User } from '../../core/models/User';
import { environment } from '../../core/platform/environment';
import { Variables } from '../../core/Variables';
import { testBadReplies, testOperations } from '../__mocks__/operations';
import { getSpecialties } from '../legacy/specialties';
import {
  bookingReasons,
  confirmBooking,
  confirmReservation,
  getAvailableSlots,
  getDoctorsBySpecialty,
  reserveSlot,
  saveRating,
} from './bookings';
import { Booking } from './bookings/Booking';
import { Slot } from './bookings/Slot';
import { VcDoctor } from './bookings/VcDoctor';
import { getConsultations, getDocumentData, getHealthRecords, getHealthReport, getHtmlReport } from './healthRecords';
import { SavedFile, VcConsultation } from './healthRecords/VcConsultation';
import { getMedicationByBarcode, getMedicationByName } from './medicines';
import { joinQueue } from './queue';
import { Zazazuz } from './Zazazuz';

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2026, 7, 4, 9, 30), doNotFake: ['setTimeout'] });
  Config.baseApiUrl = 'https://product';
  environment.legacyUrl = 'https://legacy';
  Config.environment = 'p';
  Variables.config = {
    scheme: 'TSY',
    zazazuzBaseUrlProduction: 'https://partner',
    virtualCareBaseUrlProduction: 'https://queue/join?version=2',
  } as Config;
  Variables.locationEstimate = new IpLocation({ countryCode: 'ZAF' });
  Variables.primaryUser = new User({
    id: 42,
    keloToken: 'token',
    firstName: 'Naledi Grace',
    lastName: 'Mokwena',
    dob: '1988-04-12',
    idNumber: '8804120000000',
    memberNumber: '004127758',
    emailAddress: 'naledi+kelo@example.co.za',
  });
});
afterEach(() => jest.useRealTimers());

const who = { id: '42', authorization: 'token', scheme: 'TSY', accept: 'application/json' };

const slot = {
  diaryId: 'D1',
  startDate: '2026-06-01T09:00:00',
  endDate: '2026-06-01T07:15:00Z',
  minutes: '15',
  bookingReasonId: 'B1',
};

const tablets = {
  name: 'Tablets',
  fullDescription: 'Tablets 10 mg',
  barcode: '600',
  drugSchedule: '2',
  standardPacksize: 30,
  singleExitPrice: 12.5,
};

const visit = {
  branchName: 'Pretoria',
  visitDate: '2026-04-02',
  assessmentID: 'AS1',
  serviceCode: 'BP',
  serviceName: 'Blood pressure',
  consultationServiceMeasurements: [{ code: 'SYS', description: 'Systolic', value: '128' }],
};

/** A video consultation. */
const call = {
  patient: { firstName: 'Naledi', surname: 'Mokwena', dependantCode: 1 },
  consultation: {
    consultationStartDateTime: '2026-04-02T10:00:00',
    examinerFirstName: 'Lindiwe',
    examinerSurname: 'Dube',
    practiceNumber: '0145678',
  },
  savedFiles: [{ fileType: 'Prescription', mimeType: 'application/pdf', contentId: 'F1' }],
};

testOperations({
  getSpecialties: {
    call: getSpecialties,
    sends: 'POST https://legacy/specialties/v2',
    reply: { response: '[{"name":"Doctor","code":"014","subSpecialties":[{"name":"Skin"}]}]' },
    gives: [{ name: 'Doctor', code: '014', subSpecialties: [{ name: 'Skin' }] }],
  },
  getDoctorsBySpecialty: {
    call: () => getDoctorsBySpecialty(new Specialty({ code: '014/5' })),
    sends: 'GET https://partner/api/v2/doctor/AllDoctorsNextAvailability/zaf/014%2F5',
    headers: who,
    reply: [
      {
        available: true,
        userProduct: {
          contractDetails: JSON.stringify({
            lastName: 'Dube',
            practiceName: 'Dube Practice',
            practiceNumber: '0145678',
            accountNumber: 12,
            specialities: [{ name: 'Doctor', code: '014', subSpecialties: [{ name: 'Skin' }] }],
          }),
        },
      },
    ],
    gives: [{ name: 'Dube', companyName: 'Dube Practice', practiceNumber: '0145678', vcReady: true, isBookable: true }],
  },
  bookingReasons: {
    call: () => bookingReasons('0145678'),
    sends: 'GET https://partner/api/v1/data/bookingreasons?workplaceId=0145678',
    reply: [{ id: 'B1', name: 'Check-up', duration: 15, requiresAvailabilityFor: ['Doctor'] }],
    gives: [{ id: 'B1', requiresAvailability: null, requiresAvailabilityFor: ['Doctor'] }],
  },
  getAvailableSlots: {
    call: () => getAvailableSlots('0145678', 'B&1', '2026-06-01'),
    sends: 'GET https://partner/api/v1/diary/timeslots?workplaceId=0145678&bookingReasonId=B%261&day=2026-06-01',
    reply: [{ ...slot, minutes: 15 }],
    gives: [slot],
  },
  reserveSlot: {
    call: () => reserveSlot(Slot.fromMap(slot)),
    sends: 'POST https://partner/api/v1/Reservation/request',
    headers: who,
    body: { ...slot, startDate: '2026-06-01T09:00:00.000', endDate: '2026-06-01T07:15:00.000Z' },
    reply: { id: 'RES1' },
    gives: { id: 'RES1' },
  },
  confirmReservation: {
    isPlain: true,
    call: () => confirmReservation({ FirstName: 'Naledi', id: 'RES1' }),
    sends: 'POST https://partner//api/v1/reservation/confirm',
    body: { FirstName: 'Naledi', id: 'RES1' },
    reply: { id: 'RES1' },
    gives: { id: 'RES1' },
  },
  confirmBooking: {
    call: () => confirmBooking('RES1'),
    sends: 'POST https://partner//api/v1/booking/confirm?reservationId=RES1',
    body: { reservationId: 'RES1' },
    reply: { status: 'Confirmed' },
    gives: { status: 'Confirmed' },
  },
  saveRating: {
    isPlain: true,
    call: () => saveRating({ ratingReferenceId: 'RES1', rating: '5', comment: null, ratingType: 'booking' }),
    sends: 'POST https://partner/api/v2/Rating/SaveRating',
    body: {
      ratingReferenceId: 'RES1',
      rating: '5',
      comment: null,
      ratingType: 'booking',
      rater: '42',
      scheme: 'TSY',
      timestamp: String(new Date(2026, 7, 4, 9, 30).getTime()),
    },
    reply: '',
    gives: undefined,
  },

  getConsultations: {
    call: getConsultations,
    sends: 'GET https://partner/api/v1/Consultation/GetPatientConsultationRecords?email=naledi%2Bkelo%40example.co.za',
    headers: who,
    reply: [{ ...call, consultation: { ...call.consultation, consultationId: 7 } }],
    gives: [{ ...call, consultation: { ...call.consultation, consulationId: null } }],
  },
  getDocumentData: {
    call: () => getDocumentData(new SavedFile({ contentId: 'F1' })),
    sends: 'GET https://partner/api/v1/Consultation/GetDocumentData?storageContentId=F1',
    reply: { data: 'JVBERi0x' },
    gives: { data: 'JVBERi0x' },
  },
  getHealthRecords: {
    call: getHealthRecords,
    sends: 'POST https://partner/api/v2/HealthRecord/GetHealthRecord',
    body: {
      firstName: 'Naledi',
      surname: 'Mokwena',
      legalReferenceNumber: '8804120000000',
      dateOfBirth: '1988-04-12',
      dateFrom: '2026-05-06T09:30:00.000',
      dateTo: '2026-08-04T09:30:00.000',
    },
    reply: { code: 200, patientID: 'P1', consultations: [visit] },
    gives: { code: 200, patientID: 'P1', consultations: [visit] },
  },
  getHealthReport: {
    call: () => getHealthReport('AS1'),
    sends: 'GET https://partner/api/v2/HealthReport/GetHealthReport?asssessmentId=AS1',
    reply: { reports: [{ report: 'JVBERi0x', mimeType: 'PDF' }] },
    gives: { reports: [{ report: 'JVBERi0x', mimeType: 'PDF' }] },
  },
  getHtmlReport: {
    call: () => getHtmlReport('{"bmi":24}'),
    sends: 'POST https://product/questionnaires/reports/template/tsy',
    body: { payload: '{"bmi":24}', memberNumber: '004127758', env: 'prod' },
    reply: '<html>',
    gives: '<html>',
  },

  getMedicationByName: {
    call: () => getMedicationByName('pain & fever'),
    sends: 'GET https://partner/api/v2/Generics/GetProductsByName?name=pain%20%26%20fever',
    reply: { totalCount: 0, productList: [] },
    gives: { productList: [] },
  },
  getMedicationByBarcode: {
    call: async () => (await getMedicationByBarcode('600')).productList[0]?.v1(),
    sends: 'GET https://partner/api/v2/Generics/GetGenericsByBarcode?barcode=600',
    reply: { productList: [tablets] },
    gives: {
      LongDescription: 'Tablets 10 mg',
      ShortDescription: 'Tablets',
      Barcode: '600',
      Dosage: '2',
      PackSize: '30',
      NAPPICode: null,
    },
  },
});

testBadReplies({ 'asking the partner': getHealthRecords, 'reserving a time': () => reserveSlot(Slot.fromMap(slot)) });

test('a practice that the partner does not know takes no bookings', async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('', { status: 404 }));
  expect(await bookingReasons('0577001')).toEqual([]);
});

test.each([
  ['a consultation whose dependant code is a text', () => VcConsultation.fromMap({ patient: { dependantCode: '01' } })],
  ['a contract that is not a text', () => VcDoctor.fromMap({ userProduct: { contractDetails: {} } })],
  ['a time without its start', () => Slot.fromMap({ endDate: '2026-06-01' })],
  ['a stored booking whose patient id is a text', () => Booking.fromMap({ patientId: '12' })],
])('%s is refused', (_, read) => {
  expect(read).toThrow();
});

test.each([
  [
    'a slot without its minutes',
    Slot.fromMap({ startDate: slot.startDate, endDate: slot.endDate }),
    '"minutes":"null"',
  ],
  ['a birthday', VcConsultation.fromMap({ patient: { dateOfBirth: '1990-01-31' } }), '"1990-01-31T00:00:00.000"'],
  [
    'a time in UTC',
    VcConsultation.fromMap({ consultation: { submitted: '2026-05-01T10:30:00Z' } }),
    '"2026-05-01T10:30:00.000Z"',
  ],
])('%s is sent back in the format that the partner accepts', (_, known, written) => {
  expect(known.toJson()).toContain(written);
});

test.each([
  [null, []],
  [200, []],
  [404, []],
  [500, 'unreadable'],
])('with the code %p in its reply, the partner knows of no visits and reports: %j', async (code, found) => {
  const reply = { code, status: '', consultations: null, reports: null };
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json(reply));
  const wordOf = (failure: CallFailure) => failure.outcome;
  expect(await getHealthRecords().then(({ consultations }) => consultations, wordOf)).toEqual(found);
  expect(await getHealthReport('AS1').then(({ reports }) => reports, wordOf)).toEqual(found);
});

test('a doctor without a practice number cannot be called', () => {
  const doctorOf = (details: object) =>
    VcDoctor.fromMap({ available: true, userProduct: { contractDetails: JSON.stringify(details) } }).toProvider();
  expect(doctorOf({ practiceNumber: '0145678' }).vcReady).toBe(true);
  expect(doctorOf({ lastName: 'Dube' }).vcReady).toBe(false);
});

test('without an e-mail address or identity number no records are requested, and none are said to be missing', async () => {
  const fetched = jest.spyOn(globalThis, 'fetch').mockClear();
  Variables.primaryUser = new User({ firstName: 'Amo' });
  for (const ask of [getConsultations, getHealthRecords])
    await expect(ask()).rejects.toMatchObject({ outcome: 'not found' });
  expect(fetched).not.toHaveBeenCalled();
});

test('doctors are found even if the country is unknown', async () => {
  Variables.locationEstimate = null;
  const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('[]'));
  await getDoctorsBySpecialty(new Specialty({ code: '014' }));
  expect(fetched.mock.lastCall?.[0]).toContain('/zaf/014');
});

test.each([
  [200, 'https://call/VC1\n', 'https://call/VC1'],
  [201, 'https://call/VC1', null],
  [200, '<html>https://call/VC1</html>', null],
  [200, 'javascript:alert(1)', null],
])('when the queue replies %d with "%s", the address of the call is %s', async (status, text, address) => {
  const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(text, { status }));
  expect(await joinQueue({ practiceNumber: '0145678' }).catch(() => null)).toBe(address);
  const [asked, request] = fetched.mock.lastCall ?? [];
  expect([asked, request?.body]).toEqual(['https://queue/join?version=2', '{"practiceNumber":"0145678"}']);
  expect(new Headers(request?.headers).get('authorization')).toBe('token');
});

test('an edition on staging never calls the real doctors', async () => {
  const fetched = jest.spyOn(globalThis, 'fetch').mockClear();
  Object.assign(Variables.config ?? {}, {
    virtualCareOnstaging: true,
    zazazuzBaseUrlStaging: 'https://trial',
    virtualCareBaseUrlStaging: 'https://trial/join',
  });
  await Promise.allSettled([joinQueue({}), bookingReasons('1')]);
  for (const [address] of fetched.mock.calls) expect(address).toMatch(/^https:\/\/trial\//);
  expect(fetched).toHaveBeenCalledTimes(2);
});

test("the partner's token is requested until there is one", async () => {
  const call = jest.spyOn(Api, 'apiPost').mockResolvedValueOnce('Busy').mockResolvedValue('{"token":"partner-1"}');
  expect([await Zazazuz.init(), await Zazazuz.init(), await Zazazuz.init()]).toEqual([null, 'partner-1', 'partner-1']);
  expect(call.mock.calls).toEqual(Array(2).fill(['org/token/zazazuz', { env: 'production' }]));
});
