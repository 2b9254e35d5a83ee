import { EXTENSION_BASE, REGISTER_BASE, unknown } from './administrator.ts';
import { below, forMembers, json, queryOf, type Reply, type Route } from './router.ts';
import { searchable } from './towns.ts';

interface Practice {
  practiceNumber: string;
  name: string;
  discipline: string;
}

/** Codes, doctors and hospitals for requests for authorisation. */
export const lookups: Route[] = below('/administrator', [
  forMembers('GET', '/cmservice/diagnoses/:code', ({ params }) => found(findCode(diagnoses, params.code))),
  forMembers('GET', '/cmservice/procedures/:code', (call) => {
    const { schema = '' } = queryOf(call);
    const procedure = findCode(procedures[schema] ?? {}, call.params.code);
    return found(procedure && { ...procedure, schema });
  }),
  forMembers('GET', '/cmservice/providers/:practiceNumber', ({ params }) => {
    const practice = findPractice(params.practiceNumber);
    return found(practice && treating(practice));
  }),
  forMembers('GET', '/cmservice/providers', (call) => json(search(hospitals, queryOf(call).name ?? '').map(treating))),
  forMembers('GET', '/authorisations/lookups/practices', () =>
    json(bundle(doctors.map((doctor) => admitting(doctor, [{ text: doctor.name }])))),
  ),
  // The surname and the initials are separate path segments.
  forMembers('GET', '/authorisations/lookups/practices/(?<words>.+)/doctors', ({ params }) =>
    json(bundle(search(doctors, params.words ?? '').map((doctor) => admitting(doctor, [{ text: doctor.name }])))),
  ),
  forMembers('GET', '/authorisations/lookups/practices/:name/hospitals/facility', ({ params }) =>
    json(bundle(search(hospitals, params.name ?? '').map((hospital) => admitting(hospital, hospital.name)))),
  ),
]);

const doctors = practices([
  ['0145678', 'Dr L Dube', 'General practice'],
  ['0280412', 'Dr M Sithole', 'Orthopaedics'],
  ['0210455', 'Dr J van Wyk', 'Cardiology'],
  ['0420331', 'Dr TP Naidoo', 'General surgery'],
  ['0380127', 'Dr N Khumalo', 'Radiology'],
  ['0260719', 'Dr Zoë Mahlangu', 'Eye surgery'],
]);

/** Two hospitals have the same name. */
const hospitals = practices([
  ['0577001', 'Baobab Hospital', 'Hospital'],
  ['0577002', 'Baobab Hospital', 'Hospital'],
  ['0577140', 'Quiet Acre Day Clinic', 'Day clinic'],
  ['0577215', 'Protea Slopes Hospital', 'Hospital'],
]);

export const findPractice = (practiceNumber: string | undefined): Practice | undefined =>
  [...doctors, ...hospitals].find((practice) => practice.practiceNumber === practiceNumber);

const diagnoses: Record<string, string> = {
  I10: 'High blood pressure',
  'E11.9': 'Type 2 diabetes',
  'J45.9': 'Asthma',
  'M17.1': 'Worn knee joint',
  'K35.8': 'Acute appendicitis',
  'H25.9': 'Cataract of old age',
  'S83.2': 'Torn meniscus',
};

/** By code list. */
const procedures: Record<string, Record<string, string>> = {
  CPT: { '12345': 'Knee operation', '12350': 'Removal of the appendix', '12360': 'Lens replacement' },
  NRPL: { '12345': 'Operation on the knee', '20412': 'Scan of the knee' },
};

function practices(rows: [practiceNumber: string, name: string, discipline: string][]): Practice[] {
  return rows.map(([practiceNumber, name, discipline]) => ({ practiceNumber, name, discipline }));
}

function findCode(codes: Record<string, string>, typed = '') {
  const code = typed.toUpperCase();
  const description = codes[code];
  return description && { code, description };
}

/** The description of a code in the list `schema`. */
export const describe = (schema: string, code: string): string | undefined => (procedures[schema] ?? diagnoses)[code];

const found = (record: unknown): Reply => (record ? json(record) : unknown);

/** Matches names that have a word starting with each typed word. */
function search(among: Practice[], typed: string): Practice[] {
  const words = searchable(typed).split(/[\s/]+/);
  return among.filter(({ name }) => {
    const parts = searchable(name).split(' ');
    return words.every((word) => parts.some((part) => part.startsWith(word)));
  });
}

const treating = (practice: Practice) => ({ ...practice, subDiscipline: '', profileCategory: '' });

const bundle = (entry: unknown[]) => ({
  resourceType: 'Bundle',
  meta: { lastUpdated: new Date().toISOString() },
  entry,
});

const admitting = ({ practiceNumber }: Practice, name: unknown) => ({
  resource: {
    identifier: [
      { system: `${REGISTER_BASE}/iregister`, value: practiceNumber },
      { system: `${EXTENSION_BASE}/ums#id`, value: `U${practiceNumber}` },
    ],
    active: true,
    name,
  },
});
