import { type ReactNode, useEffect } from 'react';
import { nullOnError } from '../../../core/log/nullOnError';
import { useFields } from '../../../forms/flow/useFields';
import { MultipleChoiceWidget } from '../../../forms/wizard/MultipleChoiceWidget';
import { AddDependantStepPage, type PageProps } from './AddDependantStepPage';
import { relationships } from './relationships';
import { steps } from './steps';

const options = Object.keys(relationships);
const firstChild = Object.values(relationships).findIndex(({ isChild }) => isChild);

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
        options={options}
        sectionLabels={{ 0: 'ADULT', [firstChild]: 'CHILD' }}
      />
    </AddDependantStepPage>
  );
}
