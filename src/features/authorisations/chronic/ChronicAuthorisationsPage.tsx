import { PerBeneficiary } from '../../member/views';
import { RequestAuthorisationsInformationPage } from './RequestAuthorisationsInformationPage';

export const ChronicAuthorisationsPage = () => (
  <PerBeneficiary
    title="Authorisations"
    hint="Tap a dependant to view their authorisations"
    path="/chronic-authorisations-conditions"
    page={(code) => <RequestAuthorisationsInformationPage code={code} />}
  />
);
