import type { DependantCode } from '../../../core/memberNumber';
import { BlocksPage } from '../../../forms/blocks/BlocksPage';
import { StepTitleWidget } from '../../../forms/blocks/StepTitleWidget';
import { TermsWidget } from '../../../forms/blocks/TermsWidget';
import { openConditions } from './ChronicAuthorisationsConditionsPage';

/** The notice before a beneficiary's authorisations. */
export const RequestAuthorisationsInformationPage = ({ code }: { code: DependantCode | null }) => (
  <BlocksPage
    title="Authorisations"
    header={<StepTitleWidget step={0} title="A few things to note" />}
    buttonText="Continue"
    onNext={() => openConditions(code)}
  >
    <TermsWidget disclaimer="viewChronicAuthorisation" />
  </BlocksPage>
);
