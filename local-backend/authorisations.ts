import { accepted, EXTENSION_BASE, forMembership, refused, unknown } from './administrator.ts';
import { dayFromToday } from './dates.ts';
import { findPractice } from './lookups.ts';
import { below, forMembers, json, type MemberCall, notFound, type Reply, type Route } from './router.ts';
import { findPerson, inWorld } from './world.ts';

interface Stay {
  number: string;
  code: string;
  kind: string;
  status: string;
  created: string;
  doctor?: string;
  hospital: string;
  admission?: string;
}

/** Authorisations for hospital stays and chronic medicine. */
export const authorisations: Route[] = [
  ...below('/administrator', [
    forMembership('GET', '/beneficiaries/:code/authorisations', ({ world, params }) => {
      const patient = findPerson(world, params.code);
      const stays = staysIn(world).filter(({ code }) => code === patient?.code);
      return json({
        resourceType: 'Bundle',
        entry: stays.map(({ number, status }) => ({
          resource: {
            identifier: [{ system: 'AuthorisationNumber', value: number }],
            status: status === 'Declined' ? 'cancelled' : 'active',
            patient: { display: `${patient?.firstName} ${patient?.lastName}` },
          },
        })),
      });
    }),
    forMembership('GET', '/beneficiaries/:code/authorisations/:number', ({ world, params }) => {
      const stay = staysIn(world).find(({ number, code }) => number === params.number && code === params.code);
      return stay ? json(details(stay)) : notFound;
    }),
    forMembership('GET', '/beneficiaries/:code/authorisations/types/medication', ({ params }) =>
      params.code === '00' ? json(medicineBundle()) : unknown,
    ),
    forMembers('POST', '/authorisations/:scheme', requestStay),
  ]),
  ...below('/product', [
    forMembers('POST', '/v2/:scheme/authorisations/medication', ({ body }) =>
      json(chronicAuthorisations(JSON.parse(body).dependantCode)),
    ),
  ]),
];

/** The sample stay that lies ahead. */
export const STAY_NUMBER = 'A700456';

const staysIn = inWorld((): Stay[] => [
  stay(STAY_NUMBER, '00', 'Surgical', 'Approved', -14, '0280412', '0577001'),
  stay('A698120', '00', 'Medical', 'Declined', -160, '0210455', '0577215'),
  stay('A699874', '01', 'Medical', 'Approved', -82, '0210455', '0577215'),
]);

function stay(
  number: string,
  code: string,
  kind: string,
  status: string,
  day: number,
  doctor: string,
  hospital: string,
): Stay {
  return { number, code, kind, status, created: dayFromToday(day), doctor, hospital };
}

const details = ({ number, kind, status, created, doctor, hospital, admission }: Stay) => ({
  resourceType: 'Claim',
  id: number,
  identifier: [
    { type: { text: 'AuthorisationNumber' }, value: number },
    { type: { text: 'ExternalRefNumber' }, value: `E${number.slice(1)}` },
  ],
  subType: [{ coding: [{ code: kind }] }],
  created,
  provider: practice(doctor),
  facility: practice(hospital),
  hospitalization: { start: admission },
  information: [{ code: { coding: [{ system: `${EXTENSION_BASE}/preauth#status`, code: status }] } }],
});

const practice = (number: string | undefined) => ({
  identifier: { value: number },
  display: findPractice(number)?.name,
});

/** The administrator takes a request in the format of a claim. */
function requestStay({ world, body }: MemberCall): Reply {
  const { identifier, contained, hospitalization } = JSON.parse(body);
  const [hospital, doctor] = contained.map((resource: { identifier: { value: string }[] }) => resource.identifier[0]);
  const patient = findPerson(world, identifier[1].value);
  if (!patient || !findPractice(hospital.value) || !hospitalization.start) {
    return refused('Please choose a hospital and the day of admission');
  }
  const stays = staysIn(world);
  const added = stay(`A${700500 + stays.length}`, patient.code, 'Medical', 'Pending', 0, doctor.value, hospital.value);
  stays.unshift({ ...added, admission: hospitalization.start });
  return accepted();
}

/** Naledi's chronic medicine, in the administrator's format. */
function medicineBundle() {
  const created = dayFromToday(-120);
  const item = (code: string, display: string, value: number) => ({
    diagnosisLinkId: [1],
    service: { coding: [{ system: 'http://hl7.org/fhir/sid/nappi', code, display }] },
    modifier: [{ coding: [{ system: `${EXTENSION_BASE}/fhir/v3/claim#status`, code: 'Approved' }] }],
    programCode: [],
    servicedDate: created,
    quantity: { value },
    detail: [],
  });
  const resource = (diagnosis: string, display: string, medicine: ReturnType<typeof item>) => ({
    resource: {
      meta: { lastUpdated: created },
      type: { coding: [{ system: 'http://hl7.org/fhir/ex-claimtype', code: 'pharmacy' }] },
      use: 'proposed',
      patient: { identifier: { type: { text: 'BeneficiaryNumber' }, value: '00' } },
      created,
      provider: practice('0145678'),
      diagnosis: [{ type: [{ coding: [{ code: diagnosis, display }] }] }],
      item: [medicine],
    },
  });
  return {
    resourceType: 'Bundle',
    meta: { lastUpdated: created },
    entry: [
      resource('I10', 'High blood pressure', item('700001001', 'Blood pressure tablets', 30)),
      resource('J45.9', 'Asthma', item('700002002', 'Asthma inhaler', 1)),
    ],
  };
}

/** Themba has no medicine, and Amo's reply is unreadable: pages must show the two differently. */
function chronicAuthorisations(code: string | null): object {
  const start = dayFromToday(-120);
  const medicine = (nappiCode: string, medicationName: string, unit: string, monthly: number) => ({
    nappiCode,
    medicationName,
    unit,
    status: 'Approved',
    startDate: start,
    directions: Array(12).fill(monthly),
  });
  const condition = (code: string, display: string, isPMB: boolean, medication: ReturnType<typeof medicine>[]) => ({
    dependantCode: '00',
    status: 'Approved',
    created: start,
    provider: { practiceNumber: '0145678', providerDisplay: 'Dr L Dube' },
    diagnosis: { diagnosisDisplay: display, diagnosisCode: code },
    isCondition: true,
    isPMB,
    medication,
  });
  if (code === '02') return {};
  const medicationAuthorizations =
    code === '01'
      ? []
      : [
          condition('I10', 'High blood pressure', true, [
            medicine('700001001', 'Blood pressure tablets', 'tablet', 30),
            medicine('700001002', 'Water tablets', 'tablet', 15),
          ]),
          condition('J45.9', 'Asthma', false, [medicine('700002002', 'Asthma inhaler', 'inhaler', 1)]),
        ];
  return { medicationAuthorizations, timestamp: Date.now() };
}
