import { Constants } from '../../core/Constants';
import { Config } from '../../core/config/Config';
import { localTime } from '../../core/dates';
import { recordsFromJson, refuse } from '../../core/records';
import { Variables } from '../../core/Variables';
import { callProduct, productAddress, schemeCode } from '../product/requests';
import { HealthRecord } from './healthRecords/HealthRecord';
import { HealthRecordDetails } from './healthRecords/HealthRecordDetails';
import { type SavedFile, VcConsultation, VcDocumentData } from './healthRecords/VcConsultation';
import { callPartner, partnerAddress } from './requests';

const PERIOD = 90 * Constants.day;

/** The signed-in member's video consultations. The partner finds a person by e-mail address. */
export function getConsultations(): Promise<VcConsultation[]> {
  const email = Variables.primaryUser?.emailAddress ?? null;
  return callPartner(
    partnerAddress('api/v1/Consultation/GetPatientConsultationRecords', { email }),
    (body) => recordsFromJson(VcConsultation, body),
    { event: 'get_consultations' },
  );
}

export const getDocumentData = ({ contentId }: SavedFile): Promise<VcDocumentData> =>
  callPartner(
    partnerAddress('api/v1/Consultation/GetDocumentData', { storageContentId: contentId }),
    (body) => VcDocumentData.fromJson(body),
    { event: 'get_document_data' },
  );

/** The measurements of the last three months. The partner finds a person by identity number. */
export function getHealthRecords({ user = Variables.primaryUser } = {}): Promise<HealthRecord> {
  const address = user?.idNumber ? partnerAddress('api/v2/HealthRecord/GetHealthRecord') : null;
  const question = {
    firstName: user?.firstName?.split(' ')[0],
    surname: user?.lastName,
    legalReferenceNumber: user?.idNumber,
    dateOfBirth: user?.dob,
    dateFrom: localTime(new Date(Date.now() - PERIOD)),
    dateTo: localTime(),
  };
  return callPartner(address, (body) => HealthRecord.fromJson(body), {
    event: 'get_health_records',
    body: question,
  });
}

export const getHealthReport = (assessmentId: string | null): Promise<HealthRecordDetails> =>
  // The partner's own spelling.
  callPartner(
    partnerAddress('api/v2/HealthReport/GetHealthReport', { asssessmentId: assessmentId }),
    (body) => HealthRecordDetails.fromJson(body),
    { event: 'get_health_report' },
  );

/** Turns a report that isn't a document into a web page. */
export const getHtmlReport = (payload: string): Promise<string> =>
  callProduct(
    productAddress('questionnaires', 'reports', 'template', schemeCode()),
    (html) => (html.includes('<') ? html : refuse('', 'page', html)),
    {
      body: JSON.stringify({
        payload,
        memberNumber: Variables.primaryUser?.memberNumber,
        env: Config.environment === 's' ? 'dev' : 'prod',
      }),
    },
  );
