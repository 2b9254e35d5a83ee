import { Nav } from '../../../core/Nav';
import { Flow } from '../../../forms/flow/Flow';
import { ResultPage } from '../../../forms/flow/ResultPage';
import { AdditionalInformationPage } from './AdditionalInformationPage';
import { PASSED_AWAY, type RemoveDependantBloc, submitRemoval } from './RemoveDependantBloc';
import { RemoveDependantDatePage } from './RemoveDependantDatePage';
import { RemoveDependantReasonPage } from './RemoveDependantReasonPage';
import { RemoveDependantTermsConditionsPage } from './RemoveDependantTermsConditionsPage';

const bloc: RemoveDependantBloc = new Flow(
  {
    'terms-and-conditions': {
      page: () => <RemoveDependantTermsConditionsPage bloc={bloc} />,
      next: () => 'remove-dependant-reason',
    },
    'remove-dependant-reason': {
      page: () => <RemoveDependantReasonPage bloc={bloc} />,
      next: ({ terminationReason }) =>
        terminationReason === PASSED_AWAY ? 'previous-medicalaid-details' : 'remove-dependant-date',
    },
    'remove-dependant-date': { page: () => <RemoveDependantDatePage bloc={bloc} />, next: () => RESULTS },
    'previous-medicalaid-details': { page: () => <AdditionalInformationPage bloc={bloc} />, next: () => RESULTS },
    'remove-dependant-results': { page: () => <RemoveDependantResultsPage />, next: () => null },
  },
  submitRemoval,
);

const RESULTS = 'remove-dependant-results';

const RemoveDependantResultsPage = () => (
  <ResultPage
    title="Remove dependant"
    send={() => bloc.submitData()}
    accepted={() => ({
      heading: 'Success',
      description: 'You have successfully scheduled the removal of the dependant',
    })}
  />
);

/** Begins anew: nothing that was told of somebody else may go with this request. */
export function removeDependant(beneficiaryNumber: string, name: string): void {
  bloc.reset();
  bloc.assume({ beneficiaryNumber, name });
  void Nav.push('/terms-and-conditions', <RemoveDependantTermsConditionsPage bloc={bloc} />);
}
