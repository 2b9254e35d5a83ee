import { PerBeneficiary } from '../../member/views';
import { RequestAuthorisationsInformationPage } from './RequestAuthorisationsInformationPage';

/** The way to the chronic medicine that was authorised for one of the family. */
export const ChronicAuthorisationsPage = () => (
  <PerBeneficiary
    title="Authorisations"
    hint="Tap a dependant to view their authorisations"
    path="/chronic-authorisations-conditions"
    page={(code) => <RequestAuthorisationsInformationPage code={code} />}
  />
);
