import type { ReactElement } from 'react';
import { Nav } from '../../core/Nav';
import { PrincipalMemberWidget } from './PrincipalMemberWidget';
import { SelectDependantWidget } from './SelectDependantWidget';

interface Props {
  /** What the choice is called, and what it is for. */
  title: string;
  hint: string;
  /** The name of the page that a choice opens. */
  path: string;
  page: (beneficiaryNumber: string | null) => ReactElement;
}

/** The principal member chooses whose page to open; everybody else sees their own. */
export const PerBeneficiary = ({ title, hint, path, page }: Props) => (
  <PrincipalMemberWidget
    title={title}
    principalBuilder={() => (
      <SelectDependantWidget title={title} hint={hint} callback={(number) => void Nav.push(path, page(number))} />
    )}
    dependantBuilder={(details) => page(details.getBeneficiaryIdentifier('BeneficiaryNumber'))}
  />
);
