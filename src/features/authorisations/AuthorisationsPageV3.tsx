import { Nav } from '../../core/Nav';
import { PrincipalMemberWidget, SelectDependantWidget } from '../member';
import { DependantAuthorisationsPage } from './DependantAuthorisationsPage';

const open = (code: string | null) =>
  void Nav.push('/dependant-authorisations', <DependantAuthorisationsPage code={code} />);

/** The principal member chooses whose authorisations to see; everybody else sees their own. */
export const AuthorisationsPageV3 = () => (
  <PrincipalMemberWidget
    principalBuilder={() => (
      <SelectDependantWidget
        title="Authorisations"
        hint="Tap a dependant to view their authorisations"
        callback={open}
      />
    )}
    dependantBuilder={(details) => (
      <DependantAuthorisationsPage code={details.getBeneficiaryIdentifier('BeneficiaryNumber')} />
    )}
  />
);
