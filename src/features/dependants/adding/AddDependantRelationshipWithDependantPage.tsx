import { useEffect, useState } from 'react';
import { nullOnError } from '../../../core/log/nullOnError';
import { MultipleChoiceWidget } from '../../../forms/blocks/MultipleChoiceWidget';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import { LinkButton } from '../../../kit/buttons/LinkButton';
import type { DependantAnswers, Relationship } from './DependantAnswers';
import { answersInDoubt, loadGpNomination } from './newDependant';
import { relationships } from './relationships';

const options = Object.keys(relationships) as Relationship[];
const firstChild = Object.values(relationships).findIndex(({ isChild }) => isChild);

export function AddDependantRelationshipWithDependantPage({
  answers: { asksForDoctor },
  keep,
  replace,
  choice,
}: StepProps<DependantAnswers>) {
  // They are only offered: this one may be for another dependant, with other illnesses.
  const [earlier, setEarlier] = useState(answersInDoubt);
  useEffect(() => {
    void nullOnError('gp_nomination', loadGpNomination).then(
      (asksForDoctor) => asksForDoctor && keep({ asksForDoctor }),
    );
  }, [keep]);
  const goOn = () => {
    // The plan asks for a doctor or not, whoever it is for.
    replace({ ...earlier, asksForDoctor });
    setEarlier(null);
  };
  return (
    <StepPage heading="What is your relationship with the dependant" showHelpButton={false}>
      {earlier && <LinkButton label={`Go on with ${earlier.name}`} onPress={goOn} />}
      <MultipleChoiceWidget
        // Shows the choice among the earlier answers.
        key={earlier?.name}
        {...choice('relationshipType', options)}
        sectionLabels={{ 0: 'ADULT', [firstChild]: 'CHILD' }}
      />
    </StepPage>
  );
}
