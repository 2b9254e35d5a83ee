import { useFields } from '../../../forms/flow/useFields';
import { MultipleChoiceWidget } from '../../../forms/wizard/MultipleChoiceWidget';
import { type RemovalProps, RemovalStepPage } from './RemovalStepPage';
import { getDates } from './RemoveDependantBloc';

export function RemoveDependantDatePage({ bloc }: RemovalProps) {
  const { choice } = useFields(bloc);
  return (
    <RemovalStepPage
      way={bloc}
      name="remove-dependant-date"
      heading="When would you like to remove the dependant?"
      sends
      canGoOn={Boolean(bloc.getData('date'))}
      showHelpButton={false}
    >
      <MultipleChoiceWidget {...choice('date')} options={getDates()} />
    </RemovalStepPage>
  );
}
