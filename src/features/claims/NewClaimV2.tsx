import { openFileExplorer } from '../../core/files/openFileExplorer';
import { orNull } from '../../core/log/orNull';
import { usePage } from '../../core/Nav';
import { configuration, getString } from '../../core/Variables';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { useAttempt } from '../../kit/useAttempt';
import { LegalPage } from '../legal';
import { chooseBeneficiary } from '../member';
import { newClaim } from './newClaim';

/** The quick claim: the terms, for whom, and one picture or document. */
export function NewClaimV2() {
  const { close } = usePage();
  const { loading, run } = useAttempt();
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
    // Null once the member has left the page.
    const result = await orNull(null, () => run(() => newClaim(number, file)));
    if (!result) return;
    if (!result.success) return AlertPage.showRefusal('Request not submitted', result);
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
