import type { ReactElement } from 'react';
import type { BeneficiaryDetails } from '../../clients/administrator/membership/BeneficiaryDetails';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadState, useLoaded } from '../../kit/Load';
import { Page } from '../../kit/Page';
import { MedicalAidBloc } from './MedicalAidBloc';
import { getCurrentBeneficiaryDetails } from './who';

type Builder = (details: BeneficiaryDetails) => ReactElement;

interface Props {
  /** The title while it is not known yet which page to show. */
  title: string;
  principalBuilder: Builder;
  dependantBuilder: Builder;
}

/** Shows one page to the principal member, and another one to dependants. */
export function PrincipalMemberWidget({ title, principalBuilder, dependantBuilder }: Props) {
  const [loaded, tryAgain] = useLoaded(getCurrentBeneficiaryDetails);
  // Usually loaded at the sign-in, so that the page shows at once.
  const details = MedicalAidBloc.currentBeneficiaryDetails ?? loaded;
  if (typeof details !== 'string') return (details.isPrincipalMember ? principalBuilder : dependantBuilder)(details);
  return (
    <Page scrolls={false} flush appBar={<AppBarWidget title={title} />}>
      <LoadState state={details} onRetry={tryAgain} />
    </Page>
  );
}
