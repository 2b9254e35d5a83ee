import { PerBeneficiary } from '../member/views';
import { DependantClaimsPage } from './DependantClaimsPage';

export const ClaimsPageV2 = () => (
  <PerBeneficiary
    title="Claims"
    hint="Tap a dependant to view their claims"
    path="/dependant-claims-page"
    page={(code) => <DependantClaimsPage code={code} />}
  />
);
