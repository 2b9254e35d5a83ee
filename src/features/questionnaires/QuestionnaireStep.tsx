import { useState } from 'react';
import { Nav } from '../../core/Nav';
import { Observer } from '../../core/Observer';
import { sameMember } from '../../core/session';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { StepTitleWidget } from '../../forms/wizard/StepTitleWidget';
import { useWizardForm, WizardForm } from '../../forms/wizard/WizardForm';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { Page } from '../../kit/Page';
import { NotLoaded } from './outcomes';
import { Question, startAnswer } from './Question';
import type { QuestionnaireBloc } from './QuestionnaireBloc';
import type { StepDetail } from './QuestionnaireDetails';
import { showReply } from './showReply';

interface Props {
  bloc: QuestionnaireBloc;
  /** Null when the questionnaire lacks the step to which the last answer led. */
  step: StepDetail | null;
  stepNumber?: number;
  /** The health record asks for these answers while it is being set up. */
  fromPHROnboarding: boolean;
}

/** One question of a questionnaire. The next one opens above it, so "back" finds it as it was left. */
export function QuestionnaireStep({ step, ...props }: Props) {
  return step ? <Step {...props} step={step} /> : <NotLoaded />;
}

/** Settles once the member has stopped waiting, or has left the page. */
const endOf = (waiting: Observer<string | null>): Promise<null> =>
  new Promise((settle) => {
    const stop = waiting.listen((text) => {
      if (text !== null) return;
      stop();
      settle(null);
    });
  });

function Step({ bloc, step, stepNumber = 1, fromPHROnboarding }: Props & { step: StepDetail }) {
  const { wizardWidget: asked, nextStep } = step;
  const title = bloc.details.title ?? '';
  const form = useWizardForm();
  const [answer, setAnswer] = useState(() => startAnswer(asked));
  // A text to read wants no answer, even if it is called required.
  const [isValid, setIsValid] = useState(!asked.required || asked.type === 'long-text-widget' || answer !== null);
  const [sending] = useState(() => new Observer<string | null>(null));

  const submit = async () => {
    const isSameMember = sameMember();
    sending.setValue(getString().loading);
    const reply = await Promise.race([bloc.submitData(), endOf(sending)]);
    sending.setValue(null);
    if (isSameMember()) showReply(reply, title, fromPHROnboarding);
  };

  const goOn = () => {
    if (!form.validate()) return;
    bloc.addData(stepNumber, asked.responseKey, answer);
    if (bloc.submitsOn(step)) return void submit();
    bloc.logResponse(step, answer);
    const following = bloc.getNextStep(nextStep, answer);
    const page = (
      <QuestionnaireStep
        bloc={bloc}
        step={following}
        stepNumber={stepNumber + 1}
        fromPHROnboarding={fromPHROnboarding}
      />
    );
    void Nav.push('/questionnaire-widget', page);
  };

  return (
    <LoadingPage observer={sending} cancellable>
      <Page
        appBar={
          <AppBarWidget
            title={fromPHROnboarding ? 'Questionnaire' : title}
            showHelpButton={false}
            backgroundColor={getColor('QuestionnaireWidget', 'color1')}
          />
        }
        pinned={
          <WideButtonPrimarySolid
            label={nextStep.nextButtonLabel ?? getString().next}
            onPress={goOn}
            enabled={isValid}
          />
        }
      >
        <StepTitleWidget step={stepNumber} totalSteps={stepNumber} title={step.title} subtitle={step.content} />
        <WizardForm form={form}>
          <Question asked={asked} form={form} onAnswer={setAnswer} onValidate={setIsValid} />
        </WizardForm>
      </Page>
    </LoadingPage>
  );
}
