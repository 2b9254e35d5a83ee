import { useState } from 'react';
import { useFlowStart } from '../../forms/flow/useFlowStart';
import { PrincipalMemberWidget } from '../member/views';
import { TITLE, TravelInsuranceBloc } from './TravelInsuranceBloc';
import { TravelInsuranceDatesPage } from './TravelInsuranceDatesPage';
import { TravelInsuranceSelectDependantsPage } from './TravelInsuranceSelectDependantsPage';
import { TravelInsuranceTermsPage } from './TravelInsuranceTermsPage';

const RESULTS = 'travel-insurance-results';

/** A new flow for each trip: a notification may open a second one above it. */
function newTrip(): TravelInsuranceBloc {
  const bloc = new TravelInsuranceBloc({
    'travel-insurance-terms': { page: () => <TravelInsuranceTermsPage bloc={bloc} /> },
    'travel-insurance-select-dates': {
      page: () => <TravelInsuranceDatesPage bloc={bloc} />,
      next: ({ isPrincipal }) => (isPrincipal ? 'travel-insurance-select-dependants' : RESULTS),
    },
    'travel-insurance-select-dependants': { page: () => <TravelInsuranceSelectDependantsPage bloc={bloc} /> },
    [RESULTS]: {
      text: 'Insuring your trip',
      accepted: () => ({
        heading: 'Success',
        description: 'Travel insurance requested. You\nwill receive confirmation via email',
      }),
      refused: (reason) => ({ heading: 'Error', description: reason ?? 'Could not submit travel insurance' }),
      unknown: { whether: 'whether your trip is insured', advice: 'Please contact support.' },
    },
  });
  return bloc;
}

function NewTrip({ isPrincipal }: { isPrincipal: boolean }) {
  const [bloc] = useState(newTrip);
  useFlowStart(bloc, { isPrincipal });
  return <TravelInsuranceTermsPage bloc={bloc} />;
}

/** Only the principal member can choose who travels. */
export const TravelInsurancePage = () => (
  <PrincipalMemberWidget
    title={TITLE}
    principalBuilder={() => <NewTrip isPrincipal />}
    dependantBuilder={() => <NewTrip isPrincipal={false} />}
  />
);
