import { today } from '../../../core/days';
import { useFields } from '../../../forms/flow/useFields';
import { FormDatePickerWidget } from '../../../forms/wizard/FormDatePickerWidget';
import { FormFilePickerWidget } from '../../../forms/wizard/FormFilePickerWidget';
import { AddDependantStepPage, type PageProps } from './AddDependantStepPage';
import { documents, type Upload } from './documents';
import { uploads } from './steps';

interface Props extends PageProps {
  document: Upload;
}

export function AddDependantUploadDocumentPage({ bloc, document }: Props) {
  const fields = useFields(bloc);
  const { documentName, documentDescription } = documents[document];
  return (
    <AddDependantStepPage bloc={bloc} step={uploads[document]} heading={documentDescription}>
      <FormFilePickerWidget required {...fields.document(document)} label={documentName} />
      {document === 'proofOfAdoption' && (
        <FormDatePickerWidget {...fields.date('dateOfAdoption')} label="Date of adoption" last={today()} />
      )}
    </AddDependantStepPage>
  );
}
