import { useState } from 'react';
import type { StepDetail } from '../../clients/product/questionnaires/QuestionnaireDetails';
import { Nav, usePartOf } from '../../core/Nav';
import { getColor, mediumText } from '../../core/style';
import { getString } from '../../core/Variables';
import { BlocksPage } from '../../forms/blocks/BlocksPage';
import { StepTitleWidget } from '../../forms/blocks/StepTitleWidget';
import { NotLoaded } from './outcomes';
import { Question } from './Question';
import type { QuestionnaireBloc } from './QuestionnaireBloc';
import { showReply } from './showReply';

interface Props {
  bloc: QuestionnaireBloc;
  /** Null when the questionnaire lacks the next step. */
  step: StepDetail | null;
  stepNumber?: number;
  /** Opened during the setup of the health record. */
  fromPHROnboarding: boolean;
}

/** One question. The next one opens above it, so "back" finds it unchanged. */
export function QuestionnaireStep({ step, ...props }: Props) {
  return step ? <Step {...props} step={step} /> : <NotLoaded />;
}

function Step({ bloc, step, stepNumber = 1, fromPHROnboarding }: Props & { step: StepDetail }) {
  const { wizardWidget: asked, nextStep } = step;
  const title = bloc.details.title ?? '';
  usePartOf(bloc);
  const [first] = useState(() => bloc.getData(step));
  // A text to read needs no answer, even if it is marked as required.
  const [isValid, setIsValid] = useState(!asked.required || asked.type === 'long-text-widget' || first !== null);

  const goOn = () => {
    const answer = bloc.getData(step);
    bloc.leave(step, stepNumber);
    if (bloc.submitsOn(step)) return showReply(bloc, fromPHROnboarding);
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
    return Nav.push('/questionnaire-widget', page);
  };

  return (
    <BlocksPage
      isStrict
      title={fromPHROnboarding ? 'Questionnaire' : title}
      showHelpButton={false}
      backgroundColor={getColor('QuestionnaireWidget', 'color1')}
      header={<StepTitleWidget step={stepNumber} title={step.title} titleStyle={mediumText} subtitle={step.content} />}
      buttonText={nextStep.nextButtonLabel ?? getString().next}
      canGoOn={isValid}
      onNext={goOn}
    >
      <Question
        asked={asked}
        answer={first}
        onAnswer={(answer) => bloc.addData(step, answer)}
        onValidate={setIsValid}
      />
    </BlocksPage>
  );
}
