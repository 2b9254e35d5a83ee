import type { AdmissionProcedure } from '../../../clients/health-record/history/entries';
import { formatDate } from '../../../core/dates';
import { toSentenceCase } from '../../../core/utils';
import { LabelledValue } from '../../../kit/LabelledValue';
import { RecordDropdown } from './RecordDropdown';
import { RecordLine } from './RecordLine';

export const AdmissionDropdown = (admission: AdmissionProcedure) => (
  <RecordDropdown
    icon="bed"
    title={toSentenceCase(admission.practitioner)}
    subtitle={admission.discipline && `(${admission.discipline})`}
    date={admission.date}
  >
    <RecordLine title={admission.location} aside={formatDate(admission.date)} />
    <RecordLine title={admission.diagnosis} aside={admission.icd10Code}>
      <LabelledValue label="Auth Number:" value={admission.authNumber} />
      <LabelledValue label="Procedure:" value={toSentenceCase(admission.procedure)} />
    </RecordLine>
  </RecordDropdown>
);
