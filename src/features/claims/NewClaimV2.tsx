import { useState } from 'react';
import { getOS } from '../../core/getOS';
import type { DependantCode } from '../../core/memberNumber';
import type { FileDetails } from '../../core/models/FileDetails';
import { usePage } from '../../core/Nav';
import { configuration, getString } from '../../core/Variables';
import { chooseFile } from '../../forms/chooseFile';
import { RequestKind } from '../../forms/flow/RequestKind';
import { useSubmit } from '../../forms/flow/useSubmit';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { scrollToTop } from '../../kit/useScrollToTop';
import { LegalPage } from '../legal/views';
import { nameKnown } from '../member';
import { chooseBeneficiary } from '../member/views';
import { newClaim } from './newClaim';

interface QuickClaim {
  /** The beneficiary. */
  number: DependantCode;
  file: FileDetails;
}

const quickClaim = new RequestKind(
  'claim',
  async ({ number, file }: QuickClaim, request) => request.send((await newClaim(request, number))(file)),
  // Claims with another file or beneficiary can be sent at the same time.
  (claim) => claim,
);

const [SEND, CHOOSE] = [0, 1];

/** Offers to resend the same claim, so that she doesn't have to choose again. Resolves to the tapped button's index. */
function askAgain({ number, file }: QuickClaim): Promise<number | null> {
  const answers = ['Send again', 'Choose again', getString().cancel];
  return AlertPage.show('Send this claim again?', `For ${nameKnown(number)}: ${file.name}`, answers, { sends: true });
}

/** The quick claim: terms, beneficiary and one file. They are kept until the claim is accepted. */
export function NewClaimV2() {
  const { close } = usePage();
  const { task, send } = useSubmit(quickClaim, { success: () => ['Success', 'Claim submitted'] });
  const [unsent, setUnsent] = useState<QuickClaim | null>(null);
  const { claimsTermsAndConditionsUrl, termsAndConditionsComplete } = configuration();

  const choose = async (): Promise<QuickClaim | null> => {
    const number = await chooseBeneficiary();
    if (!number) return null;
    const words = ['Supporting documents', 'Upload supporting documents'] as const;
    // The default picture would mean success, but nothing has been sent yet.
    const advise = () => AlertPage.show(...words, [getString().ok], { asset: 'assets/images/upload.png' });
    // On a phone the question for the file's source says it.
    if (!getOS() && (await advise()) === null) {
      close();
      return null;
    }
    const file = await chooseFile(...words);
    return file && { number, file };
  };
  const process = async () => {
    const wish = unsent ? await askAgain(unsent) : CHOOSE;
    const claim = wish === SEND ? unsent : wish === CHOOSE ? await choose() : null;
    if (!claim) return;
    setUnsent(claim);
    if (!(await send(claim))) return;
    // The new claim is at the top of the list.
    scrollToTop();
    close();
  };
  return (
    <LoadingPage atOnce task={task}>
      <LegalPage
        title="Claim"
        termsUrl={claimsTermsAndConditionsUrl}
        completeTermsUrl={termsAndConditionsComplete}
        onAccept={() => void process()}
        onLater={() => void process()}
      />
    </LoadingPage>
  );
}
