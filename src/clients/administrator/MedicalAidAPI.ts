import { basicUserParams } from '../../core/basicUserParams';
import { httpGet } from '../../core/http/http';
import { orNull } from '../../core/log/orNull';
import type { FileDetails } from '../../core/models/FileDetails';
import type { Result } from '../../core/models/Result';
import { flag, type KeyMap, record } from '../../core/records';
import { Variables } from '../../core/Variables';
import { BeneficiariesV2 } from '../product/BeneficiariesV2';
import { type ProviderLocatorCategory, SpecialityMapping } from '../product/ProviderLocatorCategory';
import { SchemeOption } from '../product/SchemeOption';
import { Beneficiaries } from './Beneficiaries';
import { BeneficiaryDetails } from './BeneficiaryDetails';
import { Coverage } from './Coverage';
import {
  type Address,
  administratorAddress,
  apiGet,
  apiPost,
  currentCode,
  getBaseUrl,
  getPDF,
  membershipAddress,
  schemeAddress,
} from './requests';
import { VeltLocation } from './VeltLocation';
import { write } from './write';

class DpmAnswer extends record({ isDPM: flag }) {}

class GpNominationAnswer extends record({ gpNomination: flag }) {}

interface LookupOptions {
  /** The usage event that reports an unreadable reply. */
  event?: string | null;
  cache?: boolean;
}

/** For a side question, so that whatever waits for its answer soon goes on without. */
const SHORT_TIMEOUT = 10_000;

type Reader<R> = (body: string) => R;

/** Asks the administrator. Null when there is no readable answer; fails only without a connection. */
async function lookup<R>(
  address: Address,
  read: Reader<R>,
  { event = null, cache }: LookupOptions = {},
): Promise<R | null> {
  if (address === null) return null;
  const body = await apiGet(address, { cache });
  return orNull(event, () => read(body ?? ''));
}

/** Asks the product back end, which wants to know of whom. As `lookup`. */
async function ask<R>(
  address: Address,
  read: Reader<R>,
  question: KeyMap = {},
  options?: { timeout: number },
): Promise<R | null> {
  if (address === null) return null;
  const { text } = await apiPost(address, { ...question, ...basicUserParams() }, options);
  return orNull(null, () => read(text));
}

/** What the scheme's administrator, and the product back end on its behalf, know about a membership. */
export const MedicalAidAPI = {
  getBaseUrl,

  getCoverage: (memberNumber: string | null): Promise<Coverage | null> =>
    lookup(membershipAddress(memberNumber, 'coverages'), (body) => Coverage.fromJson(body)),

  /** Without those who have left. */
  async getBeneficiaries(memberNumber: string | null): Promise<Beneficiaries | null> {
    const address = membershipAddress(memberNumber, 'beneficiaries');
    const family = await lookup(address, (body) => Beneficiaries.fromJson(body), { event: 'get_beneficiaries' });
    if (family?.entry) family.entry = family.entry.filter(({ resource }) => resource.active);
    return family;
  },

  getBeneficiaryDetails: (
    beneficiaryNumber: string | null,
    memberNumber: string | null,
  ): Promise<BeneficiaryDetails | null> =>
    lookup(
      membershipAddress(memberNumber, 'beneficiaries', beneficiaryNumber),
      (body) => BeneficiaryDetails.fromJson(body),
      {
        event: 'get_unique_person_id',
      },
    ),

  getBeneficiariesV2: (): Promise<BeneficiariesV2 | null> =>
    ask(schemeAddress('beneficiaries'), (body) => BeneficiariesV2.fromJson(body)),

  getSchemeOption: (): Promise<SchemeOption | null> =>
    ask(schemeAddress('plan', 'details'), (body) => SchemeOption.fromJson(body)),

  getMembershipCard: (memberNumber: string | null): Promise<FileDetails | null> =>
    getPDF(schemeAddress('membership', 'card', memberNumber), 'membership-card'),

  /** Whether the members of this paypoint pay their contributions themselves. */
  async isDPM(paypoint: string | null): Promise<boolean> {
    const read = (body: string) => DpmAnswer.fromJson(body).isDPM;
    return (await ask(schemeAddress('isdpm'), read, { paypoint }, { timeout: SHORT_TIMEOUT })) ?? false;
  },

  /** Whether the member's plan wants a nominated general practitioner. */
  gpNomination: async (): Promise<boolean> =>
    (await ask(schemeAddress('gp', 'nomination'), (body) => GpNominationAnswer.fromJson(body).gpNomination)) ?? false,

  updateUserDetails: (patient: KeyMap): Promise<Result> =>
    write(administratorAddress('memberships', currentCode(), 'update'), patient, {
      event: 'update_user_details',
      code: 'status',
      message: 'description',
    }),

  getTowns: (searchText: string | null): Promise<VeltLocation | null> =>
    lookup(administratorAddress('get-towns', 'suburbs', searchText), (body) => VeltLocation.fromJson(body), {
      event: 'get_towns',
      cache: false,
    }),

  /** The kinds of provider that a member can look for; also answered while nobody is signed in. */
  async getProviderLocatorCategories(): Promise<ProviderLocatorCategory[] | null> {
    const address = schemeAddress('specialties', 'mapping');
    if (address === null) return null;
    const headers = { 'Content-Type': 'application/json', ...Variables.primaryUser?.credentials };
    const { text } = await httpGet(address, { headers });
    return orNull('get_provider_locator_categories', () => SpecialityMapping.fromJson(text).specialities);
  },
};
