import { PerBeneficiary } from '../member/views';
import { DependantAuthorisationsPage } from './DependantAuthorisationsPage';

export const AuthorisationsPageV3 = () => (
  <PerBeneficiary
    title="Authorisations"
    hint="Tap a dependant to view their authorisations"
    path="/dependant-authorisations"
    page={(code) => <DependantAuthorisationsPage code={code} />}
  />
);
