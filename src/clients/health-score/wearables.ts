import { CallFailure, httpPost } from '../../core/http/http';
import { own, record, required, text } from '../../core/records';
import { configuration, Variables } from '../../core/Variables';
import { checkStatus, parseReply, reportFailure } from '../call';
import { callPartner, partnerAddress, partnerHeaders } from '../virtual-care/requests';

class Profile extends record({ profileId: required(text) }) {}

class DeviceLink extends record({ redirectURL: required(text) }) {}

/** The platform uses this name for the members of every edition. */
const organizationCode = 'Orvalis';

/** Registers the signed-in member with the health-data platform. Returns the profile's id, or "exists". */
export async function registerNewProfile(): Promise<string> {
  const address = partnerAddress('api/v1/OmbrixActivity/RegisterNewProfile');
  const { uniquePersonId, idNumber } = Variables.primaryUser ?? {};
  if (!address || !uniquePersonId) throw new CallFailure('not found');
  const profile = { clientProfileCode: uniquePersonId, legalReferenceNumber: idNumber, organizationCode };
  const reply = await httpPost(address, partnerHeaders(), { body: JSON.stringify(profile) });
  if (reply.status === 409 || reply.text.includes('Profile with Organization Code already')) return 'exists';
  const profileId = async () => parseReply(checkStatus(reply).text, (body) => Profile.fromJson(body).profileId);
  return reportFailure('ombrix_activity_register_new_profile', profileId());
}

/**
 * The platform's page where a member with a profile links a device. After that it redirects to the edition's "dead-end"
 * page.
 */
export function requestDeviceLinkURL(): Promise<string> {
  const address = partnerAddress('api/v1/OmbrixActivity/RequestDeviceLinkURL');
  const link = {
    clientProfileCode: Variables.primaryUser?.uniquePersonId,
    callerPageName: configuration().appName,
    organizationCode,
    returnUrl: own(configuration().views ?? {}, 'dead-end') ?? null,
  };
  return callPartner(address, (body) => DeviceLink.fromJson(body).redirectURL, {
    event: 'request_device_link_url',
    body: link,
  });
}
