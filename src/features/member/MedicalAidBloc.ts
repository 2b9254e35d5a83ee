import {
  getBeneficiaries,
  getBeneficiaryDetails,
  getCoverage,
  updateUserDetails,
} from '../../clients/administrator/membership';
import type { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import type { BeneficiaryDetails } from '../../clients/administrator/membership/BeneficiaryDetails';
import type { Coverage, Entry as CoverageEntry } from '../../clients/administrator/membership/Coverage';
import { VeltMemberDetails } from '../../clients/administrator/membership/VeltMemberDetails';
import { getBeneficiariesV2, getMembershipCard, isDPM } from '../../clients/product/membership';
import type { Beneficiary } from '../../clients/product/membership/BeneficiariesV2';
import { CallFailure } from '../../core/http/http';
import { orNull } from '../../core/log/orNull';
import type { FileDetails } from '../../core/models/FileDetails';
import type { Result } from '../../core/models/Result';
import { environment } from '../../core/platform/environment';
import { onMemberChange } from '../../core/session';
import { shareInFlight } from '../../core/shareInFlight';
import { toInitials, toSentenceCase } from '../../core/utils';
import { Variables } from '../../core/Variables';

const PRINCIPAL = '00';

// Home, pages and wallet ask for the same at the same moment.
const requestCoverage = shareInFlight(() => getCoverage(MedicalAidBloc.memberNumber));
const requestFamily = shareInFlight(() => getBeneficiaries(MedicalAidBloc.memberNumber, { cache: false }));
const requestPeople = shareInFlight(getBeneficiariesV2);
const requestIsDPM = shareInFlight(() => MedicalAidBloc.instance.checkIfMemberIsDPM());

const fullName = (given: string[], family: string | null | undefined): string | null =>
  toSentenceCase([...given, family ?? ''].join(' ')) || null;

/** Whether `isDPM` is what the back end says of the member's cover. */
let isDPMKnown = false;

/** The signed-in member's medical aid: who they are there, their family and their cover. */
export class MedicalAidBloc {
  static readonly instance = new MedicalAidBloc();

  /** The signed-in beneficiary's dependant code. Null while it is not known: whoever needs it awaits `getBeneficiaryNumber`. */
  static beneficiaryNumber: string | null = null;
  static currentBeneficiaryDetails: BeneficiaryDetails | null = null;
  static coverage: Coverage | null = null;
  /** The cover of the beneficiary for whom it was last asked. */
  static currentCoverage: CoverageEntry | null = null;
  /** The beneficiary whose authorisations are looked at. */
  static dependantOfInterest: string | null = null;
  private static checkedNumber: string | null = null;

  isDPM = false;
  /** Ends once the cover and `isDPM` are known, or nobody should wait for them any longer: feeds tell of both. */
  whenKnown: Promise<void> = Promise.resolve();
  beneficiaries: Beneficiaries | null = null;
  /** By beneficiary number. */
  beneficiaryDetails: Map<string | null, BeneficiaryDetails> | null = null;

  /** The signed-in person's. While nobody is signed in, the one that was checked last: a password reset names it. */
  static get memberNumber(): string | null {
    return Variables.primaryUser?.memberNumber || MedicalAidBloc.checkedNumber;
  }

  static set memberNumber(checked: string | null) {
    MedicalAidBloc.checkedNumber = checked;
  }

  /** Fails while nobody can say who is signed in: that is no "no". */
  static async isPrimaryMember(): Promise<boolean> {
    return (await MedicalAidBloc.instance.identify()) === PRINCIPAL;
  }

  /** Once `loadFamily` has brought the list: nobody sees the others before it is known who she is. */
  isCurrentUserOrPrimary(beneficiaryNumber: string): boolean {
    return [PRINCIPAL, beneficiaryNumber].includes(MedicalAidBloc.beneficiaryNumber ?? '');
  }

  /** The signed-in person as the family's list has her. Whoever signs in by e-mail address has not said who she is. */
  async findPerson(): Promise<Beneficiary | null> {
    const people = await requestPeople();
    const { beneficiaryNumber } = MedicalAidBloc;
    const idNumber = Variables.primaryUser?.idNumber;
    const isOwn = (person: Beneficiary) =>
      beneficiaryNumber ? person.beneficiaryNumber === beneficiaryNumber : idNumber && person.idNumber === idNumber;
    const own = people.beneficiaries.find(isOwn) ?? null;
    if (own) MedicalAidBloc.beneficiaryNumber = own.beneficiaryNumber;
    return own;
  }

  /** Who of the family is signed in: null only for somebody whom the family's list does not know. */
  async identify(): Promise<string | null> {
    return MedicalAidBloc.beneficiaryNumber ?? (await this.findPerson())?.beneficiaryNumber ?? null;
  }

  /** The same, for what nobody has without a number. */
  async getBeneficiaryNumber(): Promise<string> {
    const number = await this.identify();
    if (!number) throw new CallFailure('not found');
    return number;
  }

  /** The family's cover, as `loadCoverage`. Ends once `isDPM` is known as well. */
  async getCoverage({ id = MedicalAidBloc.beneficiaryNumber } = {}): Promise<Coverage> {
    const coverage = await this.loadCoverage({ id });
    await this.loadIsDPM();
    return coverage;
  }

  /** The family's cover. Makes that of the beneficiary `id` the current one. */
  async loadCoverage({ id = MedicalAidBloc.beneficiaryNumber } = {}): Promise<Coverage> {
    const coverage = MedicalAidBloc.coverage ?? (await requestCoverage());
    MedicalAidBloc.coverage = coverage;
    MedicalAidBloc.currentCoverage = coverage.entryOf(id);
    return coverage;
  }

  /** Asks once for each cover. Never fails: without an answer `isDPM` stays as it was. */
  async loadIsDPM(): Promise<void> {
    if (isDPMKnown) return;
    const hasCover = MedicalAidBloc.coverage !== null;
    const keep = (isDPM: boolean) => {
      this.isDPM = isDPM;
      isDPMKnown = hasCover;
    };
    await requestIsDPM().then(keep, () => {});
  }

  checkIfMemberIsDPM(): Promise<boolean> {
    const system = `${environment.adminExtensionBase}/contributions#org_code`;
    const payors = MedicalAidBloc.coverage?.entryOf(PRINCIPAL)?.resource?.payor;
    const paypoint = payors?.find(({ identifier }) => identifier?.system === system)?.identifier?.value ?? null;
    return isDPM(paypoint);
  }

  /** The family, for their names. A page that shows them has `loadFamily`. */
  async getBeneficiaries(): Promise<Beneficiaries> {
    return this.beneficiaries ?? this.readFamily();
  }

  /** The family as it is now. */
  async readFamily(): Promise<Beneficiaries> {
    const family = await requestFamily();
    this.beneficiaries = family;
    return family;
  }

  /** After a change to the family. The old list serves until the new one is here. */
  async reloadBeneficiaries(): Promise<void> {
    this.beneficiaries = await orNull('reload_beneficiaries', () => getBeneficiaries(MedicalAidBloc.memberNumber));
  }

  async getCurrentBeneficiaryDetails(): Promise<BeneficiaryDetails> {
    return MedicalAidBloc.currentBeneficiaryDetails ?? this.resetCurrentUser();
  }

  /** Reads the signed-in beneficiary's record anew. */
  async resetCurrentUser(): Promise<BeneficiaryDetails> {
    const details = await getBeneficiaryDetails(await this.getBeneficiaryNumber(), MedicalAidBloc.memberNumber);
    MedicalAidBloc.currentBeneficiaryDetails = details;
    return details;
  }

  /** The record of each of the family, in the family's order. */
  async dependantDetails(): Promise<BeneficiaryDetails[]> {
    const family = await this.getBeneficiaries();
    const { memberNumber } = MedicalAidBloc;
    return Promise.all(family.entry.map(({ resource }) => getBeneficiaryDetails(resource.id, memberNumber)));
  }

  /** The family's records by beneficiary number. */
  async getBeneficiaryDetails(): Promise<ReadonlyMap<string | null, BeneficiaryDetails>> {
    const family = await this.dependantDetails();
    const ownIdNumber = Variables.primaryUser?.idNumber;
    this.beneficiaryDetails ??= new Map();
    for (const details of family) {
      this.beneficiaryDetails.set(details.getBeneficiaryIdentifier('BeneficiaryNumber'), details);
      // Two missing identity numbers are not the same person.
      const isOwn = ownIdNumber && details.getBeneficiaryIdentifier('IDNumber') === ownIdNumber;
      if (isOwn) MedicalAidBloc.currentBeneficiaryDetails = details;
    }
    return this.beneficiaryDetails;
  }

  /** Null for somebody who is not, or no longer, of the family. */
  displayName(beneficiaryNumber: string | null): string | null {
    if (beneficiaryNumber === null) return null;
    const listed = this.beneficiaries?.resourceOf(beneficiaryNumber);
    if (listed) return fullName(listed.name?.[0]?.given ?? [], listed.name?.[0]?.family);
    if (beneficiaryNumber !== MedicalAidBloc.beneficiaryNumber) return null;
    const names = MedicalAidBloc.currentBeneficiaryDetails?.name;
    const nickname = names?.find(({ use }) => use === 'nickname')?.given?.[0];
    return fullName([nickname ?? names?.[0]?.given?.[0] ?? ''], names?.[0]?.family);
  }

  /** The same to tell people apart by: father and son may bear one name, and then have their codes behind it. */
  distinctName(beneficiaryNumber: string | null): string | null {
    const name = this.displayName(beneficiaryNumber);
    const others = this.beneficiaries?.entry.filter(({ resource: { id } }) => id !== beneficiaryNumber) ?? [];
    const isShared = others.some(({ resource: { id } }) => this.displayName(id) === name);
    return name && isShared ? `${name} (${beneficiaryNumber})` : name;
  }

  /** Of the first given name only, which may be two words. */
  initials(beneficiaryNumber: string | null): string | null {
    if (beneficiaryNumber === null) return null;
    return toInitials(this.beneficiaries?.resourceOf(beneficiaryNumber)?.name?.[0]?.given?.[0] ?? '');
  }

  /** The membership card as a document. */
  generateCards(): Promise<FileDetails> {
    return getMembershipCard(MedicalAidBloc.memberNumber);
  }

  /** Changes the physical address (kind 1) or the postal one (kind 2). */
  updateVeltUserAddressDetails(details: VeltMemberDetails, kind: 1 | 2): Promise<Result> {
    const { beneficiaryNumber, memberNumber } = MedicalAidBloc;
    const patient =
      kind === 1
        ? VeltMemberDetails.updateUserPhysicalAddressDetailsAdaptor(
            beneficiaryNumber,
            details.homePhysicalAddressline1,
            details.homePhysicalPostalCode,
            details.homePhysicalTownCode,
            memberNumber,
          )
        : VeltMemberDetails.updateUserPostalAddressDetailsAdaptor(
            beneficiaryNumber,
            details.homePostalAddressLine1,
            details.homePostalCode,
            details.homePostalTownCode,
            memberNumber,
          );
    return updateUserDetails(patient);
  }
}

onMemberChange(() => {
  MedicalAidBloc.memberNumber = null;
  MedicalAidBloc.beneficiaryNumber = null;
  MedicalAidBloc.currentBeneficiaryDetails = null;
  MedicalAidBloc.coverage = null;
  MedicalAidBloc.currentCoverage = null;
  MedicalAidBloc.dependantOfInterest = null;
  const { instance } = MedicalAidBloc;
  instance.isDPM = false;
  isDPMKnown = false;
  instance.whenKnown = Promise.resolve();
  instance.beneficiaries = null;
  instance.beneficiaryDetails = null;
});
