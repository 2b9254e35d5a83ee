import { ResultPage } from '../../forms/flow/ResultPage';
import { MedicalAidBloc } from '../member';
import { TravelInsuranceBloc } from './TravelInsuranceBloc';
import { TravelInsuranceDatesPage } from './TravelInsuranceDatesPage';
import { TravelInsuranceSelectDependantsPage } from './TravelInsuranceSelectDependantsPage';
import { TITLE } from './TravelInsuranceStepPage';
import { TravelInsuranceTermsPage } from './TravelInsuranceTermsPage';

const RESULTS = 'travel-insurance-results';

const bloc: TravelInsuranceBloc = new TravelInsuranceBloc({
  'travel-insurance-terms': {
    page: () => <TravelInsuranceTermsPage bloc={bloc} />,
    next: () => 'travel-insurance-select-dates',
  },
  'travel-insurance-select-dates': {
    page: () => <TravelInsuranceDatesPage bloc={bloc} />,
    next: () => (MedicalAidBloc.isPrimaryMember() ? 'travel-insurance-select-dependants' : RESULTS),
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
    accepted={() => ({
      heading: 'Success',
      description: 'Travel insurance requested. You\nwill receive confirmation via email',
    })}
    refused={(reason) => ({ heading: 'Error', description: reason ?? 'Could not submit travel insurance' })}
    unknown={{ whether: 'whether your trip is insured', advice: 'Please contact support.' }}
  />
);

/** The way to cover for a trip, from its first page. */
export const TravelInsurancePage = () => <TravelInsuranceTermsPage bloc={bloc} />;
