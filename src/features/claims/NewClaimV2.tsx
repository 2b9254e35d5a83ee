import { openFileExplorer } from '../../core/files/openFileExplorer';
import { usePage } from '../../core/Nav';
import { configuration, getString } from '../../core/Variables';
import { useSubmit } from '../../forms/flow/useSubmit';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { LegalPage } from '../legal';
import { chooseBeneficiary } from '../member';
import { newClaim } from './newClaim';

/** The quick claim: the terms, for whom, and one picture or document. */
export function NewClaimV2() {
  const { close } = usePage();
  const { loading, send } = useSubmit('claim');
  const { claimsTermsAndConditionsUrl, termsAndConditionsComplete } = configuration();

  const process = async () => {
    const number = await chooseBeneficiary();
    if (!number) return;
    const { ok } = getString();
    // Nothing has arrived yet: the claim is still to come.
    const asset = 'assets/images/upload.png';
    const advice = AlertPage.show('Supporting documents', 'Upload supporting documents', [ok], { asset });
    if ((await advice) === null) return close();
    const file = await openFileExplorer();
    if (!file) return;
    if (!(await send({ number, file }, () => newClaim(number, file)))) return;
    await AlertPage.show('Success', 'Claim submitted', [ok]);
    close();
  };
  return (
    <LoadingPage observer={loading}>
      <LegalPage
        title="Claim"
        termsUrl={claimsTermsAndConditionsUrl}
        completeTermsUrl={termsAndConditionsComplete}
        onAccept={() => void process()}
      />
    </LoadingPage>
  );
}
