import { type Flow, FlowStart } from '../../forms/flow/Flow';
import { PrincipalMemberWidget } from '../member/views';
import { TravelInsuranceDatesPage } from './TravelInsuranceDatesPage';
import { TravelInsuranceSelectDependantsPage } from './TravelInsuranceSelectDependantsPage';
import { TravelInsuranceTermsPage } from './TravelInsuranceTermsPage';
import { TRAVEL_TITLE, type Trip, travelInsurance } from './travelInsurance';

export const TravelInsuranceBloc: Flow<Trip> = {
  title: TRAVEL_TITLE,
  request: travelInsurance,
  steps: {
    'travel-insurance-terms': { page: TravelInsuranceTermsPage },
    'travel-insurance-select-dates': { page: TravelInsuranceDatesPage },
    'travel-insurance-select-dependants': {
      page: TravelInsuranceSelectDependantsPage,
      when: ({ isPrincipal = false }) => isPrincipal,
    },
    'travel-insurance-results': {
      text: 'Insuring your trip',
      accepted: () => ({
        heading: 'Success',
        description: 'Travel insurance requested. You\nwill receive confirmation via email',
      }),
      resending: 'If you send it now, you buy a second cover. To change this one, please contact support.',
      refused: (reason) => ({ heading: 'Error', description: reason ?? 'Could not submit travel insurance' }),
      unknown: { whether: 'whether your trip is insured', advice: 'Please contact support.' },
    },
  },
};

/** Only the principal member can choose who travels. */
export const TravelInsurancePage = () => (
  <PrincipalMemberWidget
    title={TRAVEL_TITLE}
    principalBuilder={() => <FlowStart flow={TravelInsuranceBloc} known={{ isPrincipal: true }} />}
    dependantBuilder={() => <FlowStart flow={TravelInsuranceBloc} known={{ isPrincipal: false }} />}
  />
);
