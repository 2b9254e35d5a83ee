import { useFields } from '../../../forms/flow/useFields';
import { FormTextBoxWidget } from '../../../forms/wizard/FormTextBoxWidget';
import { HospitalStepPage } from './HospitalStepPage';
import type { PageProps } from './RequestAuthorisationsBloc';

const LINES = 8;

export function RequestAuthorisationsAdditionalNotesPage({ bloc }: PageProps) {
  const { text } = useFields(bloc);
  return (
    <HospitalStepPage
      way={bloc}
      name="request-authorisations-additional-notes"
      heading="Please provide the below admission/scan details"
    >
      <FormTextBoxWidget {...text('notes')} label="Additional notes" maxLines={LINES} height={LINES * 23} />
    </HospitalStepPage>
  );
}
