import { useState } from 'react';
import type { FileDetails } from '../../core/models/FileDetails';
import { usePage } from '../../core/Nav';
import { configuration, getString } from '../../core/Variables';
import { chooseFile } from '../../forms/chooseFile';
import { useSubmit } from '../../forms/flow/useSubmit';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { goToTop } from '../../kit/useToTop';
import { LegalPage } from '../legal/views';
import { distinctName } from '../member';
import { chooseBeneficiary } from '../member/views';
import { newClaim } from './newClaim';

interface QuickClaim {
  /** Whom it is for. */
  number: string;
  file: FileDetails;
}

const [SEND, CHOOSE] = [0, 1];

/** Whoever has chosen before need not do so again. Answers the index of what she wants. */
function askAgain({ number, file }: QuickClaim): Promise<number | null> {
  const name = distinctName(number) ?? number;
  const answers = ['Send again', 'Choose again', getString().cancel];
  return AlertPage.show('Send this claim again?', `For ${name}: ${file.name}`, answers, { sends: true });
}

/** The quick claim: the terms, for whom, and one picture or document. These stay until they are accepted. */
export function NewClaimV2() {
  const { close } = usePage();
  const { attempt, send } = useSubmit('claim');
  const [unsent, setUnsent] = useState<QuickClaim | null>(null);
  const { claimsTermsAndConditionsUrl, termsAndConditionsComplete } = configuration();

  const choose = async (): Promise<QuickClaim | null> => {
    const number = await chooseBeneficiary();
    if (!number) return null;
    // Nothing has arrived yet: the claim is still to come.
    const asset = 'assets/images/upload.png';
    const advice = AlertPage.show('Supporting documents', 'Upload supporting documents', [getString().ok], { asset });
    if ((await advice) === null) {
      close();
      return null;
    }
    const file = await chooseFile();
    return file && { number, file };
  };
  const process = async () => {
    const wish = unsent ? await askAgain(unsent) : CHOOSE;
    const claim = wish === SEND ? unsent : wish === CHOOSE ? await choose() : null;
    if (!claim) return;
    setUnsent(claim);
    const { number, file } = claim;
    // Another claim, and one for somebody else, may go out beside it.
    if (!(await send(claim, () => newClaim(number, file), `${number} ${file.name} ${file.bytes.length}`))) return;
    await AlertPage.show('Success', 'Claim submitted', [getString().ok]);
    // There it stands now, as received.
    goToTop();
    close();
  };
  return (
    <LoadingPage atOnce attempt={attempt}>
      <LegalPage
        title="Claim"
        termsUrl={claimsTermsAndConditionsUrl}
        completeTermsUrl={termsAndConditionsComplete}
        onAccept={() => void process()}
      />
    </LoadingPage>
  );
}
