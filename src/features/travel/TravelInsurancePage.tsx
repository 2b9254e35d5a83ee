import { ResultPage } from '../../forms/flow/ResultPage';
import { PrincipalMemberWidget } from '../member';
import { TravelInsuranceBloc } from './TravelInsuranceBloc';
import { TravelInsuranceDatesPage } from './TravelInsuranceDatesPage';
import { TravelInsuranceSelectDependantsPage } from './TravelInsuranceSelectDependantsPage';
import { TITLE } from './TravelInsuranceStepPage';
import { TravelInsuranceTermsPage } from './TravelInsuranceTermsPage';

const RESULTS = 'travel-insurance-results';

const bloc: TravelInsuranceBloc = new TravelInsuranceBloc({
  'travel-insurance-terms': {
    page: () => <TravelInsurancePage />,
    next: () => 'travel-insurance-select-dates',
  },
  'travel-insurance-select-dates': {
    page: () => <TravelInsuranceDatesPage bloc={bloc} />,
    next: ({ isPrincipal }) => (isPrincipal ? 'travel-insurance-select-dependants' : RESULTS),
  },
  'travel-insurance-select-dependants': {
    page: () => <TravelInsuranceSelectDependantsPage bloc={bloc} />,
    next: () => RESULTS,
  },
  [RESULTS]: { page: () => <TravelInsuranceResultsPage />, next: () => null },
});

const TravelInsuranceResultsPage = () => (
  <ResultPage
    title={TITLE}
    send={() => bloc.submitData()}
    text="Insuring your trip"
    accepted={() => ({
      heading: 'Success',
      description: 'Travel insurance requested. You\nwill receive confirmation via email',
    })}
    refused={(reason) => ({ heading: 'Error', description: reason ?? 'Could not submit travel insurance' })}
    unknown={{ whether: 'whether your trip is insured', advice: 'Please contact support.' }}
  />
);

/** The way to cover for a trip, from its first page. Who she is decides whether she says who travels. */
export const TravelInsurancePage = () => (
  <PrincipalMemberWidget
    title={TITLE}
    principalBuilder={() => <TravelInsuranceTermsPage isPrincipal bloc={bloc} />}
    dependantBuilder={() => <TravelInsuranceTermsPage isPrincipal={false} bloc={bloc} />}
  />
);
