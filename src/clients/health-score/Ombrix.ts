import { httpGet, httpPost, query } from '../../core/http/http';
import { debug } from '../../core/log/debug';
import { orNull } from '../../core/log/orNull';
import type { User } from '../../core/models/User';
import { Observer } from '../../core/Observer';
import { record, text } from '../../core/records';
import { onMemberChange, sameMember } from '../../core/session';
import { slots } from '../../core/slots';
import { SecureData } from '../../core/stores/SecureData';
import { configuration, Variables } from '../../core/Variables';
import { Zazazuz } from '../virtual-care/Zazazuz';
import { HealthScoreDetail } from './HealthScoreDetail';

const PATIENT_ID = '_patientId';

class Registration extends record({ patientId: text }) {}

const addressOf = (operation: string): string => `${Zazazuz.baseUrl}/api/v1/Ombrix/${operation}`;

/** Hands the member's details and the consent over. Null when the service takes nobody on. */
async function register(user: User): Promise<string | null> {
  const { default: consentFile } = await import('../../../assets/textfiles/consent.json');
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
  const address = addressOf('RegisterPatientForHealthScore');
  const reply = await httpPost(address, Zazazuz.getHeaders(), { body: JSON.stringify(patient) });
  if (reply.status !== 200) return null;
  const answer = await orNull('ombrix_register_patient_for_healthscore', () => Registration.fromJson(reply.text));
  return answer?.patientId ?? null;
}

/** The health-score service, on the partner's host. */
export const Ombrix = {
  /** The signed-in member's latest score; null before the first one has come. */
  healthScoreObserver: new Observer<HealthScoreDetail | null>(null),

  /** Makes the member known to the service, once on each phone. */
  async registerPatientForHealthScore(user: User): Promise<void> {
    const isSameMember = sameMember();
    if ((await SecureData.getData(PATIENT_ID)) !== null) return;
    const patientId = await register(user);
    if (patientId !== null && isSameMember()) await SecureData.saveData(PATIENT_ID, patientId);
  },

  /** Asks for the member's latest score. Without an answer the earlier one stays; fails only without a connection. */
  async getLatestScoreList(): Promise<HealthScoreDetail | null> {
    const isSameMember = sameMember();
    const user = Variables.primaryUser;
    // Asked for nobody, the service might answer with somebody else's score.
    if (!user?.idNumber) return null;
    await Zazazuz.init();
    await Ombrix.registerPatientForHealthScore(user);
    if (!isSameMember()) return null;

    const address = addressOf('GetLatestScoreList');
    debug('getLatestScoreList', address);
    const asked = `legalReferenceNumber=${query(user.idNumber)}&numberOfScores=15`;
    const reply = await httpGet(`${address}?${asked}`, { headers: Zazazuz.getHeaders() });
    if (reply.status !== 200) return null;
    const detail = await orNull('ombrix_getLatest_score_list', () => HealthScoreDetail.fromJson(reply.text));
    if (!detail || !isSameMember()) return null;
    Ombrix.healthScoreObserver.setValue(detail);
    return detail;
  },
};

onMemberChange(() => Ombrix.healthScoreObserver.setValue(null));
