import { useAnswers } from '../../../forms/flow/useAnswers';
import { FormFilePickerWidget } from '../../../forms/wizard/FormFilePickerWidget';
import { HospitalStepPage } from './HospitalStepPage';
import type { PageProps } from './RequestAuthorisationsBloc';
import { YesNo } from './YesNo';

export function RequestAuthorisationsSupportingDocPage({ bloc }: PageProps) {
  const keep = useAnswers(bloc);
  const hasDocuments = bloc.getData('hasDocuments');
  const documents = bloc.getData('supportingDoc');
  return (
    <HospitalStepPage
      way={bloc}
      name="request-authorisations-supporting-document-page"
      heading="Would you like to provide any supporting documentation?"
      description="Please provide documentation such as referral letters, pathology results or motivation for the admisssion/scan."
      sends
      canGoOn={hasDocuments ? Boolean(documents?.length) : hasDocuments === false}
    >
      <YesNo answer={hasDocuments} onChanged={(answer) => keep({ hasDocuments: answer })}>
        <FormFilePickerWidget
          allowMultiple
          name="supportingDoc"
          selectedLabel="Selected documents"
          initialFiles={documents}
          onChanged={keep}
        />
      </YesNo>
    </HospitalStepPage>
  );
}
