import type { ReactElement } from 'react';
import type { DependantCode } from '../../core/memberNumber';
import { Nav } from '../../core/Nav';
import { PrincipalMemberWidget } from './PrincipalMemberWidget';
import { SelectDependantWidget } from './SelectDependantWidget';

interface Props {
  /** The title and the hint of the choice. */
  title: string;
  hint: string;
  /** The route of the page that a choice opens. */
  path: `/${string}`;
  page: (beneficiaryNumber: DependantCode | null) => ReactElement;
}

/** The principal member chooses whose page to open. Dependants only see their own. */
export const PerBeneficiary = ({ title, hint, path, page }: Props) => (
  <PrincipalMemberWidget
    title={title}
    principalBuilder={() => (
      <SelectDependantWidget title={title} hint={hint} callback={(number) => void Nav.push(path, page(number))} />
    )}
    dependantBuilder={page}
  />
);
