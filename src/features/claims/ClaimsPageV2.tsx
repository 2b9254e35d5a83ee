import { Nav } from '../../core/Nav';
import { PrincipalMemberWidget, SelectDependantWidget } from '../member';
import { DependantClaimsPage } from './DependantClaimsPage';

const open = (code: string | null) => void Nav.push('/dependant-claims-page', <DependantClaimsPage code={code} />);

/** The principal member chooses whose claims to see; everybody else sees their own. */
export const ClaimsPageV2 = () => (
  <PrincipalMemberWidget
    principalBuilder={() => (
      <SelectDependantWidget title="Claims" hint="Tap a dependant to view their claims" callback={open} />
    )}
    dependantBuilder={(details) => <DependantClaimsPage code={details.getBeneficiaryIdentifier('BeneficiaryNumber')} />}
  />
);
