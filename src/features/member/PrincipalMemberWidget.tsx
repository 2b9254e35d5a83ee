import type { ReactElement } from 'react';
import { type DependantCode, PRINCIPAL } from '../../core/memberNumber';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadState, useLoaded } from '../../kit/Load';
import { Page } from '../../kit/Page';
import { MedicalAidBloc } from './MedicalAidBloc';
import { getBeneficiaryNumber } from './who';

interface Props {
  /** The title while it is not known yet which page to show. */
  title: string;
  principalBuilder: () => ReactElement;
  dependantBuilder: (beneficiaryNumber: DependantCode) => ReactElement;
}

const loadPerson = async () => ({ beneficiaryNumber: await getBeneficiaryNumber() });

/** Shows one page to the principal member, and another one to dependants. */
export function PrincipalMemberWidget({ title, principalBuilder, dependantBuilder }: Props) {
  const [loaded, tryAgain] = useLoaded(loadPerson);
  // Usually known since the sign-in, so that the page shows at once.
  const person = MedicalAidBloc.beneficiaryNumber ? { beneficiaryNumber: MedicalAidBloc.beneficiaryNumber } : loaded;
  if (typeof person !== 'string') {
    const { beneficiaryNumber } = person;
    return beneficiaryNumber === PRINCIPAL ? principalBuilder() : dependantBuilder(beneficiaryNumber);
  }
  return (
    <Page scrolls={false} flush appBar={<AppBarWidget title={title} />}>
      <LoadState state={person} onRetry={tryAgain} />
    </Page>
  );
}
