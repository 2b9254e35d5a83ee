import { CallFailure } from '../../core/http/http';
import { orNull } from '../../core/log/orNull';
import type { User } from '../../core/models/User';
import { Observer } from '../../core/Observer';
import { record, required, text } from '../../core/records';
import { forMember, onMemberChange } from '../../core/session';
import { slots } from '../../core/slots';
import { SecureData } from '../../core/stores/SecureData';
import { configuration, Variables } from '../../core/Variables';
import { askPartner, partnerAddress } from '../virtual-care/requests';
import { HealthScoreDetail } from './HealthScoreDetail';

const PATIENT_ID = '_patientId';

class Registration extends record({ patientId: required(text) }) {}

/** Makes the member known to the service, once on each phone, and hands the consent over. */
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
  /** The signed-in member's latest score; null before the first one has come. */
  healthScoreObserver: new Observer<HealthScoreDetail | null>(null),

  /** Asks for the signed-in member's latest score. Without an answer the earlier one stays. */
  async getLatestScoreList(): Promise<HealthScoreDetail> {
    const user = Variables.primaryUser;
    // Asked for nobody, the service might answer with somebody else's score.
    if (!user?.idNumber) throw new CallFailure('not found');
    // It may have a score of somebody whom it cannot take on now.
    await orNull(null, () => registerPatientForHealthScore(user));

    const about = { legalReferenceNumber: user.idNumber, numberOfScores: '15' };
    const address = partnerAddress('api/v1/Ombrix/GetLatestScoreList', about);
    const detail = await askPartner(address, (body) => HealthScoreDetail.fromJson(body), {
      event: 'ombrix_getLatest_score_list',
    });
    Ombrix.healthScoreObserver.setValue(detail);
    return detail;
  },
};

onMemberChange(() => Ombrix.healthScoreObserver.setValue(null));
