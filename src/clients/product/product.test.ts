import { Config } from '../../core/config/Config';
import { DateRange, dayOf } from '../../core/days';
import { injected } from '../../core/injected';
import type { DeviceData } from '../../core/models/DeviceData';
import type { IpLocation } from '../../core/models/IpLocation';
import { User } from '../../core/models/User';
import { environment } from '../../core/platform/environment';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { testBadReplies, testOperations } from '../__mocks__/operations';
import { BeneficiaryDetails } from '../administrator/membership/BeneficiaryDetails';
import { getChronicAuthorisations } from './authorisations';
import { getBankAccountBranches, getBankAccountDetails, getBankAccountTypes, getBankNames, getBanks } from './banking';
import { getClaimsV2 } from './claims';
import { getBrochurePDF, getSchemeBrochures } from './documents';
import { getEmergenceResponseContacts } from './emergency';
import { getBeneficiariesV2, getSchemeOption, gpNomination, isDPM } from './membership';
import { addressFromLatLng, getPlace, searchPlaces } from './places';
import { getProviderLocatorCategories } from './providers';
import { confirmTravelInsuranceRequest, requestTravelInsuranceQuotation } from './travel';

beforeEach(() => {
  Config.baseApiUrl = 'https://product';
  injected.isDPM = () => false;
  Variables.config = { scheme: 'TSY' } as Config;
  Variables.locationEstimate = { country_code2: 'ZA', countryCode: 'ZAF' } as IpLocation;
  Variables.deviceData = { os: 'Apple' } as DeviceData;
  Object.assign(environment, { placesKey: 'places', geocodingKey: 'names' });
  identity.dependantCode = '00';
  Variables.primaryUser = new User({
    id: 42,
    keloToken: 'token',
    idNumber: '8804120000000',
    memberNumber: '004127758',
    planNo: 'PL240',
    planName: 'Flexi 240',
  });
});

/** The fields about the member in every request. */
const member = {
  uid: 42,
  dependantCode: '00',
  idNumber: '8804120000000',
  appVersion: Config.configVersion,
  os: 'apple',
  countryCode: 'zaf',
  planNo: 'PL240',
  planName: 'Flexi 240',
  memberNumber: '004127758',
  isDPM: false,
};

const choice = { code: 'KAROO', description: 'Karoo Bank' };

const decision = {
  benefit: 'Day to day',
  remark: 'Above the tariff',
  status: 'Paid',
  amounts: 'claimed',
  amount: 520.5,
};
const claim = {
  referenceNumber: 'R7',
  paymentDate: '2026-05-08T00:00:00',
  patient: { beneficiaryNumber: '00', beneficiaryDisplay: 'Naledi' },
  provider: { practiceNumber: '0142', practiceDisplay: 'Dr L Dube' },
  items: [{ name: 'Visit', nappiCode: '0190', date: '2026-05-04', details: [decision] }],
};

const person = {
  gender: 'Female',
  birthDate: '1988-04-12',
  contacts: {
    phone: { mobile: '0820000000', work: '0120000001', home: '0120000002' },
    email: { home: 'naledi@example.co.za', work: 'work@example.org' },
  },
  address: { postal: { line: ['PO Box 12'], city: 'Pretoria', postalCode: '0184', district: 'Tshwane' } },
  name: { official: { family: 'Mokwena', given: 'Naledi', prefix: 'Ms' } },
};

const condition = {
  dependantCode: '00',
  status: 'Approved',
  created: '2026-01-10',
  provider: { practiceNumber: '0142', providerDisplay: 'Dr L Dube' },
  diagnosis: { diagnosisDisplay: 'High blood pressure', diagnosisCode: 'I10' },
  isCondition: false,
  isPMB: true,
};
const tablets = { nappiCode: '7001', medicationName: 'Tablets', unit: 'mg', status: 'Active', directions: [30, 60] };

const account = {
  membershipNumber: '004127758',
  accountNumber: '62',
  accountType: 'Savings',
  usageTypeCode: 'C',
  usageType: 'Contributions',
  name: 'N Mokwena',
  bank: 'KAROO',
  bankShortName: 'Karoo Bank',
  bankBranch: 'Pretoria',
  bankBranchCode: '250',
};

const trip = {
  tripType: 'W2',
  dateFrom: '2027-03-01',
  dateTo: '2027-03-08',
  purposeOfTravel: 'L',
  travellers: [{ dateOfBirth: '1988-04-12' }],
};

/** A person with few details, and another member number than the signed-in one. */
const traveller = (...emails: object[]) =>
  BeneficiaryDetails.fromMap({
    identifier: [{ type: { text: 'BeneficiaryNumber' }, value: '01' }],
    name: [{ family: 'MOKWENA', given: ['NALEDI'] }],
    telecom: [{ system: 'email', value: 'work@example.org', use: 'work' }, ...emails],
    address: [{ type: 'physical', line: ['12 Acacia Road'], city: 'Pretoria' }],
  });

testOperations({
  getBeneficiariesV2: {
    call: getBeneficiariesV2,
    sends: 'POST https://product/v1/tsy/beneficiaries',
    headers: { id: '42', authorization: 'token', scheme: 'TSY', 'content-type': 'application/json' },
    body: member,
    reply: {
      beneficiaries: [
        { ...person, MembershipNumber: '1', BeneficiaryNumber: '00', IDNumber: '8804120000000', UniqueId: 'U1' },
        { ...person, contacts: {} },
      ],
    },
    gives: {
      beneficiaries: [
        { ...person, membershipNumber: '1', beneficiaryNumber: '00', idNumber: '8804120000000', uniqueId: 'U1' },
        { contacts: { email: { home: null } } },
      ],
    },
  },
  getSchemeOption: {
    call: getSchemeOption,
    sends: 'POST https://product/v1/tsy/plan/details',
    headers: { id: '42', accept: 'application/json', 'content-type': 'application/json' },
    body: member,
    reply: { planDetails: { code: 'PL240', name: 'Flexi 240' } },
    gives: { planDetails: { code: 'PL240', name: 'Flexi 240', shortName: null } },
  },
  isDPM: {
    call: () => isDPM('PP01'),
    sends: 'POST https://product/v1/tsy/isdpm',
    body: { paypoint: 'PP01', ...member },
    reply: { isDPM: true },
    gives: true,
  },
  gpNomination: {
    call: gpNomination,
    sends: 'POST https://product/v1/tsy/gp/nomination',
    body: member,
    reply: { gpNomination: true },
    gives: true,
  },
  getEmergenceResponseContacts: {
    call: getEmergenceResponseContacts,
    sends: 'GET https://product/v1/contacts/emergency/tsy',
    reply: [{ name: 'Ambulance', number: '0800 000 000', organisation: 'Kelo' }],
    gives: [{ name: 'Ambulance', number: '0800 000 000' }],
  },
  getChronicAuthorisations: {
    call: () => getChronicAuthorisations(null),
    sends: 'POST https://product/v2/tsy/authorisations/medication',
    body: { ...member, dependantCode: null },
    reply: {
      medicationAuthorizations: [{ ...condition, medication: [{ ...tablets, startDate: '2026-01-10T00:00:00' }] }],
    },
    gives: { medicationAuthorizations: [{ ...condition, medication: [{ ...tablets, startDate: '2026-01-10' }] }] },
  },
  getBankAccountDetails: {
    call: getBankAccountDetails,
    sends: 'POST https://product/v1/tsy/bank/account/details',
    body: member,
    reply: { bankDetails: [{ ...account, active: { start: '2021-03-01T00:00:00' } }] },
    gives: { bankDetails: [{ ...account, active: { start: '2021-03-01' } }] },
  },
  getBankNames: {
    call: getBankNames,
    sends: 'GET https://product/banks/list',
    headers: { id: '42' },
    reply: { data: ['Karoo Bank'] },
    gives: ['Karoo Bank'],
  },
  getBanks: {
    call: getBanks,
    sends: 'POST https://product/v1/tsy/bank/list',
    body: member,
    reply: { banks: [choice] },
    gives: { banks: [choice] },
  },
  getBankAccountTypes: {
    call: getBankAccountTypes,
    sends: 'POST https://product/v1/tsy/bank/account/types',
    body: member,
    reply: { accountTypes: [choice] },
    gives: { accountTypes: [choice] },
  },
  getBankAccountBranches: {
    call: () => getBankAccountBranches('KA/ROO'),
    sends: 'POST https://product/v1/tsy/bank/branches/KA%2FROO',
    body: member,
    reply: { branches: [choice] },
    gives: { branches: [choice] },
  },
  getProviderLocatorCategories: {
    call: getProviderLocatorCategories,
    sends: 'GET https://product/v1/tsy/specialties/mapping',
    reply: { specialities: [{ title: 'Doctors', items: [{ id: '1', displayName: 'Doctor', code: '014,015' }] }] },
    gives: [{ title: 'Doctors', items: [{ code: '014,015' }] }],
  },
  getClaimsV2: {
    call: () => getClaimsV2(DateRange.order(dayOf(2026, 2, 3), dayOf(2026, 5, 4))),
    sends: 'POST https://product/v1/tsy/claims',
    body: { ...member, fromDate: '2026-02-03', toDate: '2026-05-04' },
    reply: { claims: [claim] },
    gives: [{ ...claim, claimNumber: null, paymentDate: '2026-05-08' }],
  },
  getSchemeBrochures: {
    call: getSchemeBrochures,
    sends: 'GET https://product/v1/documents/library/tsy',
    reply: [{ title: 'Brochure', response_code: 200, document_summary: 'All plans' }],
    gives: [{ title: 'Brochure', document_summary: 'All plans', pdf: null }],
  },
  requestTravelInsuranceQuotation: {
    call: () => requestTravelInsuranceQuotation(trip, traveller()),
    sends: 'POST https://product/v1/travel/insurance/init',
    // The signed-in member's own numbers take precedence.
    body: { ...trip, emailAddress: 'work@example.org', scheme: 'TSY', ...member },
    reply: { Response: 'OK', reference: 'T9001', maxDaysTrip: '90' },
    gives: { reference: 'T9001', productName: null },
  },
  confirmTravelInsuranceRequest: {
    call: () =>
      confirmTravelInsuranceRequest(
        { referenceNumber: 'T9001', travellers: [] },
        traveller({ system: 'email', value: 'home@example.org', use: 'home' }),
      ),
    sends: 'POST https://product/v1/travel/insurance/confirm',
    body: {
      referenceNumber: 'T9001',
      policyHolderTitle: '',
      policyHolderFirstName: 'NALEDI',
      policyHolderLastName: 'Mokwena',
      addressLine1: '12 Acacia Road',
      addressLine2: '',
      addressLine3: 'Pretoria',
      emailAddress: 'home@example.org',
      mobileNumber: null,
      scheme: 'TSY',
      travellers: [],
      ...member,
    },
    reply: { policyId: 'P1', ActualPolicyNo: 'TP0001' },
    gives: { policyId: 'P1', ActualPolicyNo: 'TP0001' },
  },
  searchPlaces: {
    call: () => searchPlaces('Bees & Co', 'en_ZA', 'T1'),
    sends:
      'GET https://product/maps/api/place/autocomplete/json?key=places&language=en_ZA&input=%7BBees+%26+Co%7D&sessiontoken=T1&components=country:ZA',
    headers: { id: '42' },
    reply: {
      predictions: [
        { place_id: 'P1', description: 'Bees & Co, Pretoria', matched_substrings: [{ offset: 0, length: 9 }] },
      ],
    },
    gives: [{ id: 'P1', text: 'Bees & Co, Pretoria', offset: 0, length: 9 }],
  },
  getPlace: {
    call: () => getPlace({ id: 'P/1', text: 'Bees & Co', offset: 0, length: 4 }, 'en_ZA'),
    sends: 'GET https://product/maps/api/place/details/json?key=places&language=en_ZA&placeid=P%2F1',
    reply: { result: { geometry: { location: { lat: -25.7, lng: 28 } } } },
    gives: { latitude: -25.7, longitude: 28, name: 'Bees & Co' },
  },
  addressFromLatLng: {
    call: () => addressFromLatLng(-26.2041, 28),
    sends: 'GET https://product/maps/api/geocode/json?key=names&latlng=-26.2041,28.0',
    reply: {
      results: [
        {
          formatted_address: '12 Protea Street, Marula Heights',
          address_components: ['12', 'Protea Street', 'Marula Heights'].map((long_name) => ({ long_name })),
        },
      ],
    },
    gives: { latitude: -26.2041, longitude: 28, name: 'Marula Heights' },
  },
});

test('a document on any host is downloaded without credentials', async () => {
  const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('%PDF'));
  await getBrochurePDF('Guide', 'https://elsewhere/guide.pdf');
  expect([...new Headers(fetched.mock.lastCall?.[1]?.headers)]).toEqual([]);
});

testBadReplies({ 'asking for the member': getSchemeOption, 'asking for anybody': getProviderLocatorCategories });
