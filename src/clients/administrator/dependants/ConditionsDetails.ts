import { environment } from '../../../core/platform/environment';
import { type KeyMap, list, nested, record, required, text } from '../../../core/records';

class Question extends record({ questionCode: text, questionDisplayName: text }) {}

class Condition extends record({ conditionCode: text, conditionDisplay: text }) {}

/** What a new dependant is treated for, and the questions that revealed it. */
export class ConditionsDetails extends record({
  questions: required(list(nested(Question))),
  patientDisplayName: text,
  clinicalStatus: text,
  dateOfLastTreatment: text,
  doctorOfLastTreatmentDisplayName: text,
  doctorOfLastTreatmentPracticeNumber: text,
  conditions: required(list(nested(Condition))),
}) {
  toCondition(): KeyMap {
    const system = (path: string) => `${environment.adminExtensionBase}/fhir/v3/condition#${path}`;
    const questions = this.questions.map(({ questionCode, questionDisplayName }) => ({
      system: system('question-code'),
      code: questionCode,
      display: questionDisplayName,
    }));
    const conditions = this.conditions.map(({ conditionCode, conditionDisplay }) => ({
      system: system('condition-code'),
      code: conditionCode,
      display: conditionDisplay,
    }));
    return {
      resourceType: 'Condition',
      clinicalStatus: this.clinicalStatus,
      category: [{ coding: questions }],
      code: { coding: conditions },
      subject: { display: this.patientDisplayName },
      assertedDate: this.dateOfLastTreatment,
      asserter: {
        reference: `/fhir/v3/practitioners/HLV/locate?practiceNo=${this.doctorOfLastTreatmentPracticeNumber ?? ''}`,
        display: this.doctorOfLastTreatmentDisplayName,
      },
    };
  }
}
