import { type ReactNode, useEffect } from 'react';
import { nullOnError } from '../../../core/log/nullOnError';
import { useFields } from '../../../forms/flow/useFields';
import { MultipleChoiceWidget } from '../../../forms/wizard/MultipleChoiceWidget';
import { AddDependantStepPage, type PageProps } from './AddDependantStepPage';
import { FIRST_CHILD, relationships } from './documents';
import { steps } from './steps';

interface Props extends PageProps {
  /** Above the question's options. */
  children?: ReactNode;
}

export function AddDependantRelationshipWithDependantPage({ bloc, children }: Props) {
  const { choice } = useFields(bloc);
  useEffect(() => void nullOnError('gp_nomination', () => bloc.loadGpNomination()), [bloc]);
  return (
    <AddDependantStepPage
      bloc={bloc}
      step={steps.relationship}
      heading="What is your relationship with the dependant"
      showHelpButton={false}
    >
      {children}
      <MultipleChoiceWidget
        {...choice('relationshipType')}
        options={relationships}
        sectionLabels={{ 0: 'ADULT', [FIRST_CHILD]: 'CHILD' }}
      />
    </AddDependantStepPage>
  );
}
