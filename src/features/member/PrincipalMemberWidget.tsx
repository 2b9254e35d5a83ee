import type { ReactElement } from 'react';
import type { BeneficiaryDetails } from '../../clients/administrator/membership/BeneficiaryDetails';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadState, useLoaded } from '../../kit/Load';
import { Page } from '../../kit/Page';
import { MedicalAidBloc } from './MedicalAidBloc';
import { getCurrentBeneficiaryDetails } from './who';

type Builder = (details: BeneficiaryDetails) => ReactElement;

interface Props {
  /** Of the app bar, until it is known which page to show. */
  title: string;
  principalBuilder: Builder;
  dependantBuilder: Builder;
}

/** Shows one page to the principal member, and another one to everybody else. */
export function PrincipalMemberWidget({ title, principalBuilder, dependantBuilder }: Props) {
  const [loaded, tryAgain] = useLoaded(getCurrentBeneficiaryDetails);
  // Mostly known since the sign-in: then the page stands there at once.
  const details = MedicalAidBloc.currentBeneficiaryDetails ?? loaded;
  if (typeof details !== 'string') return (details.isPrincipalMember ? principalBuilder : dependantBuilder)(details);
  return (
    <Page scrolls={false} flush appBar={<AppBarWidget title={title} />}>
      <LoadState state={details} onRetry={tryAgain} />
    </Page>
  );
}
