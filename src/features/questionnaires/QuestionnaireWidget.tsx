import { usePage } from '../../core/Nav';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadState, useLoaded } from '../../kit/Load';
import { Page } from '../../kit/Page';
import { NotLoaded } from './outcomes';
import { QuestionnaireBloc } from './QuestionnaireBloc';
import { QuestionnaireStep } from './QuestionnaireStep';

const DEFAULT_ID = '2022phq9bot';

export function QuestionnaireWidget() {
  const { args, close } = usePage();
  const { questionnaireId = DEFAULT_ID, fromPHROnboarding } = args;
  const [bloc, tryAgain] = useLoaded(() => QuestionnaireBloc.init(questionnaireId), questionnaireId, 'once');

  if (bloc === 'loading' || bloc === 'no connection' || bloc === 'signed out') {
    return (
      <Page appBar={<AppBarWidget title="Questionnaire" />} scrolls={false} flush>
        <LoadState state={bloc} onRetry={tryAgain} onCancel={() => close()} />
      </Page>
    );
  }
  if (typeof bloc === 'string') return <NotLoaded onRetry={tryAgain} />;
  return <QuestionnaireStep bloc={bloc} step={bloc.getNextStep()} fromPHROnboarding={fromPHROnboarding === 'true'} />;
}
