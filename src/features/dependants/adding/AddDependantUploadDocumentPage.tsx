import { today } from '../../../core/days';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import { FormDatePickerWidget } from '../../../forms/wizard/FormDatePickerWidget';
import { FormFilePickerWidget } from '../../../forms/wizard/FormFilePickerWidget';
import type { DependantAnswers } from './DependantAnswers';
import { documents, type Upload } from './documents';

interface Props extends StepProps<DependantAnswers> {
  paper: Upload;
}

export function AddDependantUploadDocumentPage({ paper, document, date }: Props) {
  const { documentName, documentDescription } = documents[paper];
  return (
    <StepPage heading={documentDescription}>
      <FormFilePickerWidget required {...document(paper)} label={documentName} />
      {paper === 'proofOfAdoption' && (
        <FormDatePickerWidget {...date('dateOfAdoption')} label="Date of adoption" last={today()} />
      )}
    </StepPage>
  );
}
