import { terminationReasonMap } from '../../../clients/administrator/dependants/codes';
import { useFields } from '../../../forms/flow/useFields';
import { MultipleChoiceWidget } from '../../../forms/wizard/MultipleChoiceWidget';
import { type RemovalProps, RemovalStepPage } from './RemovalStepPage';

export function RemoveDependantReasonPage({ bloc }: RemovalProps) {
  const { choice } = useFields(bloc);
  return (
    <RemovalStepPage
      way={bloc}
      name="remove-dependant-reason"
      heading="What is your reason for removing the dependant?"
      canGoOn={Boolean(bloc.getData('terminationReason'))}
      showHelpButton={false}
    >
      <MultipleChoiceWidget {...choice('terminationReason')} options={Object.keys(terminationReasonMap)} />
    </RemovalStepPage>
  );
}
