import { CallFailure } from '../../core/http/http';
import { orNull } from '../../core/log/orNull';
import type { User } from '../../core/models/User';
import { record, required, text } from '../../core/records';
import { forMember } from '../../core/session';
import { slots } from '../../core/slots';
import { SecureData } from '../../core/stores/SecureData';
import { configuration, Variables } from '../../core/Variables';
import { askPartner, partnerAddress } from '../virtual-care/requests';
import { HealthScoreDetail } from './HealthScoreDetail';

const PATIENT_ID = '_patientId';

class Registration extends record({ patientId: required(text) }) {}

/** Makes the member known to the service, once on each phone, and hands over the consent that she has given. */
async function registerPatientForHealthScore(user: User, hasConsented: () => Promise<boolean>): Promise<void> {
  if ((await SecureData.getData(PATIENT_ID)) !== null || !(await hasConsented())) return;
  const { default: consentFile } = await forMember(() => import('../../../assets/textfiles/consent.json'));
  const address = partnerAddress('api/v1/Ombrix/RegisterPatientForHealthScore');
  const patient = {
    legalReferenceNumber: user.idNumber,
    memberNumber: user.memberNumber,
    consentFile,
    firstName: user.firstName,
    surname: user.lastName,
    dateOfBirth: user.dob,
    gender: user.gender,
    medicalSchemeCode: configuration().scheme,
    beneficiaryNumber: slots.currentBeneficiary(),
  };
  const { patientId } = await askPartner(address, (body) => Registration.fromJson(body), {
    event: 'ombrix_register_patient_for_healthscore',
    body: patient,
  });
  await SecureData.saveData(PATIENT_ID, patientId);
}

/** The health-score service, on the partner's host. */
export const Ombrix = {
  /** The signed-in member's latest score. Whoever has not consented is asked about, and made known to nobody. */
  async getLatestScoreList(hasConsented: () => Promise<boolean>): Promise<HealthScoreDetail> {
    const user = Variables.primaryUser;
    // Asked for nobody, the service might answer with somebody else's score.
    if (!user?.idNumber) throw new CallFailure('not found');
    // It may have a score of somebody whom it cannot take on now.
    await orNull(null, () => registerPatientForHealthScore(user, hasConsented));

    const about = { legalReferenceNumber: user.idNumber, numberOfScores: '15' };
    const address = partnerAddress('api/v1/Ombrix/GetLatestScoreList', about);
    return askPartner(address, (body) => HealthScoreDetail.fromJson(body), { event: 'ombrix_getLatest_score_list' });
  },
};
