import { dayFromToday } from './dates.ts';

export interface Reading {
  of: Measured;
  /** Such as "24.5", or "128/82" for a blood pressure. */
  value: string;
  date: string;
  source: string;
}

export type Measured = 'bmi' | 'bloodpressure' | 'cholesterol' | 'glucose';

/** Each kind of entry has other fields. */
interface Entry {
  date: string;
  [text: string]: unknown;
}

/** Newest first. */
export interface HealthHistory {
  readings: Reading[];
  admissions: Entry[];
  consultations: Entry[];
  medications: Entry[];
  pathology: Entry[];
  physicalscreenings: Entry[];
  chronicConditions: object[];
  /** The fitness device and what it measures. `isLinked` while it still sends data. */
  device?: { name: string; isLinked: boolean; kinds: string[] };
}

/** One value a month, newest first. */
const monthly = (of: Measured, source: string, ...values: string[]): Reading[] =>
  values.map((value, months) => ({ of, value, source, date: dayFromToday(-3 - 30 * months) }));

const visit = (
  id: string,
  daysAgo: number,
  name: string,
  providerType: string,
  diagnosis: string,
  icd10Code: string,
  type = 'physical',
) => {
  const date = dayFromToday(-daysAgo);
  return { id, name, providerType, date, data: [{ date, type, diagnosis, icd10Code }] };
};

const medicine = (id: string, daysAgo: number, name: string, diagnosis: string, icd10Code: string) => ({
  id,
  name,
  date: dayFromToday(-daysAgo),
  diagnosis,
  icd10Code,
});

const test = (id: string, daysAgo: number, name: string, result: string, normalRange: string) => ({
  id,
  name,
  date: dayFromToday(-daysAgo),
  source: 'CITY LABORATORY',
  result,
  normalRange,
});

const chronic = (name: string, dosage: string, daysAgo: number, status: string) => ({
  name,
  dosage,
  frequency: 'Daily',
  date: dayFromToday(-daysAgo),
  provider: 'DR L DUBE',
  status,
});

const screening = (id: string, daysAgo: number, source: string, values: Record<string, string>) => ({
  consultationId: id,
  source,
  date: dayFromToday(-daysAgo),
  bloodPressureUnit: 'mmHg',
  cholesterolUnit: 'mmol/L',
  glucoseUnit: 'mmol/L',
  weightUnit: 'kg',
  heightUnit: 'cm',
  ...values,
});

export const nobody = (): HealthHistory => ({
  readings: [],
  admissions: [],
  consultations: [],
  medications: [],
  pathology: [],
  physicalscreenings: [],
  chronicConditions: [],
});

const naledi = (): HealthHistory => ({
  readings: [
    ...monthly(
      'bmi',
      'Self captured',
      ...['24.5', '24.6', '24.9', '25.2', '25.1', '25.6', '25.9', '26.2', '26.0', '26.4', '26.8', '27.1'],
    ),
    ...monthly(
      'bloodpressure',
      'Self captured',
      ...['146/92', '142/90', '138/88', '139/86', '136/88', '134/85', '131/84', '133/84', '130/82', '128/82', '127/80'],
      '126/81',
    ),
    ...monthly('cholesterol', 'Screening', '4.9', '4.9', '5.0', '5.2', '5.2', '5.4'),
  ],
  admissions: [
    {
      id: 'A1',
      date: dayFromToday(-54),
      practitioner: 'DR L VENTER',
      authNumber: 'A700456',
      procedure: 'KNEE ARTHROSCOPY',
      location: 'QUIET ACRE DAY CLINIC',
      discipline: 'Surgeon',
      diagnosis: 'TORN CARTILAGE',
      icd10Code: 'S83.2',
    },
  ],
  consultations: [
    visit('C1', 7, 'DR B NKOSI', 'General practitioner', 'ACUTE BRONCHITIS', 'J20.9'),
    visit('C2', 61, 'DR B NKOSI', 'General practitioner', 'HIGH BLOOD PRESSURE', 'I10', 'virtual'),
    visit('C3', 118, 'DR L VENTER', 'Orthopaedic surgeon', 'PAIN IN THE KNEE', 'M25.5'),
    visit('C4', 210, 'DR B NKOSI', 'General practitioner', 'HIGH BLOOD PRESSURE', 'I10'),
  ],
  medications: [
    medicine('M1', 6, 'PARACETAMOL 500MG', 'ACUTE BRONCHITIS', 'J20.9'),
    medicine('M2', 6, 'AMLODIPINE 5MG', 'HIGH BLOOD PRESSURE', 'I10'),
    medicine('M3', 36, 'AMLODIPINE 5MG', 'HIGH BLOOD PRESSURE', 'I10'),
    medicine('M4', 96, 'IBUPROFEN 400MG', 'PAIN IN THE KNEE', 'M25.5'),
  ],
  pathology: [
    test('P1', 40, 'FULL BLOOD COUNT', 'NORMAL', '4.0 - 11.0'),
    test('P2', 118, 'KIDNEY FUNCTION', '78', '60 - 110'),
  ],
  physicalscreenings: [
    screening('S1', 40, 'Umoya Clinic', {
      smokingStatus: 'Non-smoker',
      bloodPressureSystolic: '138',
      bloodPressureDiastolic: '88',
      cholesterol: '4.9',
      weight: '70',
      height: '169',
    }),
    screening('S2', 300, 'Paper Moon Pharmacy', {
      smokingStatus: 'Non-smoker',
      bloodPressureSystolic: '127',
      bloodPressureDiastolic: '80',
      glucose: '5.1',
    }),
  ],
  chronicConditions: [
    {
      diagnosis: 'High blood pressure',
      icd10Code: 'I10',
      medications: [chronic('AMLODIPINE 5MG', '1 a day', 6, 'Approved')],
    },
    { diagnosis: 'Asthma', icd10Code: 'J45.9' },
  ],
  device: { name: 'My Watch', isLinked: true, kinds: ['Steps'] },
});

const themba = (): HealthHistory => ({
  readings: [
    ...monthly('bmi', 'Wellness screening', '28.4', '28.2', '28.6', '28.9'),
    ...monthly('bloodpressure', 'Wellness screening', '122/79', '124/80', '121/78'),
    ...monthly('cholesterol', 'Wellness screening', '4.5', '4.6'),
    ...monthly('glucose', 'Wellness screening', '7.1', '6.9', '7.4', '7.8'),
  ],
  admissions: [],
  consultations: [visit('C9', 42, 'DR P NAIDOO', 'General practitioner', 'TYPE 2 DIABETES', 'E11.9')],
  medications: [medicine('M9', 41, 'METFORMIN 850MG', 'TYPE 2 DIABETES', 'E11.9')],
  pathology: [test('P9', 42, 'LONG-TERM BLOOD SUGAR', '7.2', '4.0 - 6.0')],
  physicalscreenings: [],
  chronicConditions: [
    {
      diagnosis: 'Type 2 diabetes',
      icd10Code: 'E11.9',
      medications: [chronic('METFORMIN 850MG', '2 a day', 41, 'Rejected')],
    },
  ],
  device: {
    name: 'Veld Band',
    isLinked: true,
    kinds: ['HeartRate', 'Steps', 'Distance', 'Calories', 'Stress', 'v02Max', 'Sleep'],
  },
});

/** People without an entry have no history. */
export const histories = new Map([
  ['00', naledi],
  ['01', themba],
]);
