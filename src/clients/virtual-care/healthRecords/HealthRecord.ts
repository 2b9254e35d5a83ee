import { list, nested, record, text } from '../../../core/records';
import { listOrNone } from '../listOrNone';
import { replyCode } from '../replyCode';

class ConsultationServiceMeasurement extends record({ code: text, description: text, value: text }) {}

export class Consultation extends record({
  branchName: text,
  visitDate: text,
  assessmentID: text,
  serviceCode: text,
  serviceName: text,
  consultationServiceMeasurements: list(nested(ConsultationServiceMeasurement)),
}) {}

/** The measurements from a member's visits. */
export class HealthRecord extends record({
  code: replyCode,
  status: text,
  patientID: text,
  consultations: listOrNone(nested(Consultation)),
}) {}
