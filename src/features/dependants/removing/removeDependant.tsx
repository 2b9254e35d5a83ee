import { useState } from 'react';
import { Nav } from '../../../core/Nav';
import { Flow } from '../../../forms/flow/Flow';
import { useFlowStart } from '../../../forms/flow/useFlowStart';
import { AdditionalInformationPage } from './AdditionalInformationPage';
import { PASSED_AWAY, type Removal, type RemoveDependantBloc, type Step, submitRemoval } from './RemoveDependantBloc';
import { RemoveDependantDatePage } from './RemoveDependantDatePage';
import { RemoveDependantReasonPage } from './RemoveDependantReasonPage';
import { RemoveDependantTermsConditionsPage } from './RemoveDependantTermsConditionsPage';

const RESULTS = 'remove-dependant-results';

/** One flow for each removal: a message may open another dependant's above this one. */
function newRemoval(): RemoveDependantBloc {
  const bloc: RemoveDependantBloc = new Flow<Removal, Step>(
    'removal',
    {
      'terms-and-conditions': { page: () => <RemoveDependantTermsConditionsPage bloc={bloc} /> },
      'remove-dependant-reason': {
        page: () => <RemoveDependantReasonPage bloc={bloc} />,
        next: ({ terminationReason }) =>
          terminationReason === PASSED_AWAY ? 'previous-medicalaid-details' : 'remove-dependant-date',
      },
      'remove-dependant-date': { page: () => <RemoveDependantDatePage bloc={bloc} />, next: () => RESULTS },
      'previous-medicalaid-details': { page: () => <AdditionalInformationPage bloc={bloc} /> },
      [RESULTS]: {
        title: 'Remove dependant',
        dependant: ({ name }) => name,
        accepted: () => ({
          heading: 'Success',
          description: 'You have successfully scheduled the removal of the dependant',
        }),
        unknown: {
          whether: 'whether the dependant was removed',
          advice: 'They stay in your list until their cover ends. Please contact support before you try again.',
        },
      },
    },
    { title: 'Remove depandant', send: submitRemoval, subject: ({ beneficiaryNumber }) => beneficiaryNumber },
  );
  return bloc;
}

interface Leaving {
  beneficiaryNumber: string;
  name: string;
}

function NewRemoval(leaving: Leaving) {
  const [bloc] = useState(newRemoval);
  useFlowStart(bloc, leaving);
  return <RemoveDependantTermsConditionsPage bloc={bloc} />;
}

/** Opens the wizard that ends a dependant's cover. */
export function removeDependant(beneficiaryNumber: string, name: string): void {
  void Nav.push('/terms-and-conditions', <NewRemoval beneficiaryNumber={beneficiaryNumber} name={name} />);
}
