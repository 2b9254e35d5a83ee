import type { ComponentProps } from 'react';
import { useAnswers } from '../../../forms/flow/useAnswers';
import { ToggleWidget } from '../../../forms/wizard/ToggleWidget';
import { AddDependantStepPage } from './AddDependantStepPage';
import type { Step } from './steps';

interface Props extends Omit<ComponentProps<typeof AddDependantStepPage>, 'isReady'> {
  step: Step & Required<Pick<Step, 'question'>>;
}

/** A "Yes" or "No" question. The children are shown after a "Yes". */
export function YesNoPage({ children, ...page }: Props) {
  const { bloc, step } = page;
  const keep = useAnswers(bloc);
  const answer = bloc.getData(step.question);
  return (
    <AddDependantStepPage {...page}>
      <ToggleWidget
        kind="box"
        initialSelection={answer === undefined ? [] : [answer ? 'Yes' : 'No']}
        onChanged={(isYes) => keep({ [step.question]: isYes })}
      >
        {children}
      </ToggleWidget>
    </AddDependantStepPage>
  );
}
