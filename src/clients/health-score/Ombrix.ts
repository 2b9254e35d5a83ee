import { CallFailure } from '../../core/http/http';
import { nullOnError } from '../../core/log/nullOnError';
import type { User } from '../../core/models/User';
import { record, required, text } from '../../core/records';
import { forMember, identity, onMemberChange } from '../../core/session';
import { Queue } from '../../core/stores/Queue';
import { SecureData } from '../../core/stores/SecureData';
import { configuration, Variables } from '../../core/Variables';
import { callPartner, partnerAddress } from '../virtual-care/requests';
import { HealthScoreDetail } from './HealthScoreDetail';

const PATIENT_ID = '_patientId';

/** Registers one after another: the next one finds the id of the first. */
let registrations = new Queue();
onMemberChange(() => {
  registrations = new Queue();
});

class Registration extends record({ patientId: required(text) }) {}

/** Registers the member with the service, once on each phone, and sends the consent that she has given. */
async function registerPatientForHealthScore(user: User): Promise<void> {
  if ((await SecureData.getData(PATIENT_ID)) !== null) return;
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
    beneficiaryNumber: identity.dependantCode,
  };
  const { patientId } = await callPartner(address, (body) => Registration.fromJson(body), {
    event: 'ombrix_register_patient_for_healthscore',
    body: patient,
  });
  await SecureData.saveData(PATIENT_ID, patientId);
}

/** The health-score service, on the partner's host. */
export const Ombrix = {
  /** The signed-in member's latest score. Only for a member who has consented: it registers her. */
  async getLatestScoreList(): Promise<HealthScoreDetail> {
    const user = Variables.primaryUser;
    // Without an identity number the service might return another person's score.
    if (!user?.idNumber) throw new CallFailure('not found');
    // The service may have a score even if the registration fails.
    await nullOnError(null, () => registrations.run(PATIENT_ID, () => registerPatientForHealthScore(user)));

    const about = { legalReferenceNumber: user.idNumber, numberOfScores: '15' };
    const address = partnerAddress('api/v1/Ombrix/GetLatestScoreList', about);
    return callPartner(address, (body) => HealthScoreDetail.fromJson(body), { event: 'ombrix_getLatest_score_list' });
  },
};
