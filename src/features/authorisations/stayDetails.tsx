import { getPreAuthorisationsDetails } from '../../clients/administrator/authorisations';
import type { Authorisation } from '../../clients/administrator/authorisations/PreAuthorisations';
import { DateUtil, instantOf } from '../../core/dates';
import { Nav } from '../../core/Nav';
import { needed } from '../../core/records';
import { configuration } from '../../core/Variables';
import { mergedAddress } from '../../kit/web/mergedAddress';
import { WebViewPage } from '../../kit/web/WebViewPage';
import { MedicalAidBloc } from '../member';

/** Whose hospital stays are looked at: the one whom the principal member chose, else whoever is signed in. */
export const patientOfInterest = (): string | null =>
  MedicalAidBloc.dependantOfInterest ?? MedicalAidBloc.beneficiaryNumber;

/** What the administrator tells of a hospital stay. */
export const readStay = ({ number }: Authorisation) =>
  getPreAuthorisationsDetails(number ?? '', patientOfInterest(), MedicalAidBloc.memberNumber);

/** The address of the page that tells of an authorised hospital stay. Fails when there is nothing to tell. */
export async function stayAddress(stay: Authorisation): Promise<string> {
  const details = await readStay(stay);
  return mergedAddress(configuration().authorisationDetailsUrl, {
    authorisationNumber: stay.number,
    dateCreated: DateUtil.timestampToDate(instantOf(needed(details.dateCreated, 'created'))),
    externalRefNumber: details.externalRefNumber,
    facilityName: details.facilityName,
    facilityNumber: details.facilityNumber,
    providerName: details.providerName,
    providerNumber: details.providerNumber,
    status: details.status,
    type: details.type,
  });
}

export const openStay = (address: string): void =>
  void Nav.push('/authorisation-detail', <WebViewPage title="Authorisation Details" url={address} />);
