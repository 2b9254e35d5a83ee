import { dayFromToday } from './dates.ts';
import { describe, findPractice } from './lookups.ts';
import { below, forMembers, json, type MemberCall, notFound, queryOf, type Reply, type Route } from './router.ts';
import { inWorld, type World } from './world.ts';

interface Treatment {
  callerReferenceNumber: string;
  /** Missing until it is approved. */
  authorisationNumber?: string;
  status: 'Approved' | 'Pending' | 'Declined';
  /** Lists filter by this date. */
  askedOn: string;
  fromDate: string;
  toDate: string;
  rfaCode: string;
  rfaDescription: string;
  dependentCode: string;
  providers: { practiceNo: string; type: string; name?: string; discipline?: string }[];
}

/** Authorisations that members request themselves. */
export const treatments: Route[] = below('/administrator/cmservice/treatments', [
  forMembers('GET', '', (call) => {
    const { membershipNo, startDate = '', endDate = '' } = queryOf(call);
    if (membershipNo !== call.world.membership.number) return notFound;
    return json(treatmentsIn(call.world).filter(({ askedOn }) => startDate <= askedOn && askedOn <= endDate));
  }),
  forMembers('POST', '', request),
  forMembers('POST', '/duplicates', ({ world, body }) => json(duplicates(world, JSON.parse(body)))),
  forMembers('GET', '/:reference/surcharges', (call) =>
    json(find(call)?.status === 'Approved' ? [{ type: 'CO_PAYMENT', amount: 1500 }] : []),
  ),
  forMembers('POST', '/:reference/documents', (call) =>
    find(call) ? json({ documentId: `D${call.body.length}` }) : notFound,
  ),
]);

const find = ({ world, params }: MemberCall): Treatment | undefined =>
  treatmentsIn(world).find(({ callerReferenceNumber }) => callerReferenceNumber === params.reference);

const provider = (practiceNo: string, type: string) => {
  const { name, discipline } = findPractice(practiceNo) ?? {};
  return { practiceNo, type, name, discipline };
};

/** Days until the sample hospital stay. */
export const STAY_AHEAD = 12;

const treatmentsIn = inWorld(() =>
  (
    [
      ['00', 'Approved', -12, STAY_AHEAD, 3, 'Knee operation', '0280412', '0577001'],
      ['01', 'Pending', -5, -5, 0, 'Scan of the knee', '0380127', '0577140'],
      ['00', 'Declined', -34, -34, 0, 'Lens replacement', '0260719'],
      ['02', 'Approved', -47, -47, 1, 'Removal of the appendix', '0420331', '0577215'],
      ['00', 'Approved', -71, -71, 0, 'Scan of the heart', '0210455', '0577001'],
      ['01', 'Approved', -80, -80, 2, 'Chest pain, under observation', '0210455', '0577215'],
    ] as const
  ).map(
    ([dependentCode, status, asked, from, nights, rfaDescription, doctor, place], index): Treatment => ({
      callerReferenceNumber: `CR${500123 - index}`,
      ...(status === 'Approved' && { authorisationNumber: `A${700456 - index}` }),
      status,
      askedOn: dayFromToday(asked),
      fromDate: dayFromToday(from),
      toDate: dayFromToday(from + nights),
      rfaCode: '',
      rfaDescription,
      dependentCode,
      providers: [provider(doctor, 'TREATING'), ...(place ? [provider(place, 'PLACE_OF_SERVICE')] : [])],
    }),
  ),
);

interface TreatmentRequest {
  dependentCode: string;
  admissionDate: string;
  clinicalCodes: { code: string; schema: string }[];
  providers: { practiceNo: string; role: string }[];
}

/** Requests for the same treatment of the same person on the same day. */
const duplicates = (world: World, { dependentCode, admissionDate, clinicalCodes }: TreatmentRequest): Treatment[] =>
  treatmentsIn(world).filter(
    (treatment) =>
      treatment.dependentCode === dependentCode &&
      treatment.fromDate === admissionDate &&
      treatment.rfaCode === clinicalCodes[0]?.code,
  );

/** A request with a diagnosis is approved at once. One with a procedure stays pending. */
function request({ world, body }: MemberCall): Reply {
  const asked: TreatmentRequest = JSON.parse(body);
  const [first] = asked.clinicalCodes;
  if (!first) return plain('Please tell us what the treatment is for');
  if (duplicates(world, asked).length > 0) return plain('You have asked for this treatment already');

  const list = treatmentsIn(world);
  const numbers = {
    callerReferenceNumber: `CR${500124 + list.length}`,
    ...(first.schema === 'ICD' && { authorisationNumber: `A${700457 + list.length}` }),
  };
  list.unshift({
    ...numbers,
    status: numbers.authorisationNumber ? 'Approved' : 'Pending',
    askedOn: dayFromToday(0),
    fromDate: asked.admissionDate,
    toDate: asked.admissionDate,
    rfaCode: first.code,
    rfaDescription: describe(first.schema, first.code) ?? first.code,
    dependentCode: asked.dependentCode,
    providers: asked.providers.map(({ practiceNo, role }) => provider(practiceNo, role)),
  });
  return json(numbers);
}

const plain = (body: string): Reply => ({ status: 400, headers: { 'content-type': 'text/plain' }, body });
