import { getPreAuthorisationsDetails } from '../../clients/administrator/authorisations';
import type { Authorisation } from '../../clients/administrator/authorisations/PreAuthorisations';
import { DateUtil, timestampOf } from '../../core/dates';
import type { DependantCode } from '../../core/memberNumber';
import { Nav } from '../../core/Nav';
import { needed } from '../../core/records';
import { configuration } from '../../core/Variables';
import { canMerge, mergedAddress } from '../../kit/web/mergedAddress';
import { WebViewPage } from '../../kit/web/WebViewPage';

export const readStay = (patient: DependantCode, { number }: Authorisation) =>
  getPreAuthorisationsDetails(number ?? '', patient);

/** Whether the edition has a details page for hospital stays. */
export const hasStayPage = (): boolean => canMerge(configuration().authorisationDetailsUrl);

/** The URL of the details page. Throws when the details are missing. */
export async function stayAddress(patient: DependantCode, stay: Authorisation): Promise<string> {
  const details = await readStay(patient, stay);
  return mergedAddress(configuration().authorisationDetailsUrl, {
    authorisationNumber: stay.number,
    dateCreated: DateUtil.timestampToDate(timestampOf(needed(details.dateCreated, 'created'))),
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
