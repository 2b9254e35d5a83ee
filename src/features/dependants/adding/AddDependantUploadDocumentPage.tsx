import { today } from '../../../core/days';
import { FormDatePickerWidget } from '../../../forms/blocks/FormDatePickerWidget';
import { FormFilePickerWidget } from '../../../forms/blocks/FormFilePickerWidget';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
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
