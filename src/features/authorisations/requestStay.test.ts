import { signedIn } from '../../clients/administrator/__mocks__/signedIn';
import { FacilityAuthorisationRequest } from '../../clients/administrator/authorisations/FacilityAuthorisationRequest';
import type { Day } from '../../core/days';
import { notifyMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { asked } from '../../forms/flow/__mocks__/submitted';
import { pendingRequests } from '../../forms/flow/pendingRequests';
import { requestStay } from './requestStay';

const HOSPITAL = '0577002';
const DAY = '2027-03-01' as Day;

const stay = (number: string, start: string | null, hospital: string) => ({
  identifier: [{ system: 'AuthorisationNumber', value: number }],
  provider: { identifier: {} },
  facility: { identifier: { value: hospital } },
  subType: [{ coding: [{}] }],
  information: [],
  hospitalization: start && { start },
});

test.each([
  ['has the requested day and hospital', `${DAY}T00:00:00.000`, HOSPITAL, { status: 'accepted' }],
  ['has another day', '2027-03-02T00:00:00.000', HOSPITAL, { status: 'unknown' }],
  ['has another hospital', `${DAY}T00:00:00.000`, '0577001', { status: 'unknown' }],
  ['has no day', null, HOSPITAL, { status: 'unknown' }],
])('after a lost answer, a new stay in the list that %s', async (_, start, hospital, outcome) => {
  signedIn();
  // An identical stay from before proves nothing.
  const known = stay('A1', `${DAY}T00:00:00.000`, HOSPITAL);
  const stays = [known];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, request) => {
    if (request?.method === 'POST') {
      stays.push(stay('A2', start, hospital));
      throw new TypeError('Network request failed');
    }
    const one = stays.find(({ identifier }) => String(address).endsWith(String(identifier[0]?.value)));
    const isHis = String(address).includes('/beneficiaries/01/');
    return Response.json(one ?? { entry: isHis ? stays.map((resource) => ({ resource })) : [] });
  });
  const request = new FacilityAuthorisationRequest({
    beneficiaryNumber: '01',
    hospitalisationFromDate: DAY,
    facilityNumber: HOSPITAL,
  });
  expect(await asked((sent) => requestStay(request, sent)).answer).toMatchObject(outcome);
  // If she hasn't seen the result, the next home names the patient and leads to the list that was read.
  const told = { what: 'request for a hospital stay for 01', page: 'authorisations?patient=01' };
  expect(await pendingRequests.all()).toMatchObject([told]);
  notifyMemberChange();
  await SecureData.clearData();
});
