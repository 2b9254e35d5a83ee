import { useFields } from '../../../forms/flow/useFields';
import { MultipleChoiceWidget } from '../../../forms/wizard/MultipleChoiceWidget';
import { HospitalStepPage } from './HospitalStepPage';
import { MEDICAL, type PageProps } from './RequestAuthorisationsBloc';

export function RequestAuthorisationsAuthTypePage({ bloc }: PageProps) {
  const { choice } = useFields(bloc);
  return (
    <HospitalStepPage
      way={bloc}
      name="request-authorisations-authorisation-type-page"
      heading="Please select the type of authorisation required"
      canGoOn={Boolean(bloc.getData('authType'))}
    >
      <MultipleChoiceWidget
        {...choice('authType')}
        options={[MEDICAL, 'Surgical admission:', 'Specialised radiology:']}
        subLabels={[
          'Admission with no planned surgery',
          'Admission for a surgical procedure/operation to be performed',
          'MRI or CT scans',
        ]}
      />
    </HospitalStepPage>
  );
}
