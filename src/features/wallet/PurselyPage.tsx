import { useEffect, useState } from 'react';
import { getBankNames } from '../../clients/product/banking';
import { Constants } from '../../core/Constants';
import { LogUtils } from '../../core/log/LogUtils';
import { nullOnError } from '../../core/log/nullOnError';
import { useObserver } from '../../core/Observer';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { submit } from '../../forms/flow/submit';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadState, useLoaded } from '../../kit/Load';
import { Page } from '../../kit/Page';
import { asksFor } from '../consents';
import { PrincipalMemberWidget } from '../member/views';
import { PurselyBloc, VAULT_CONSENT, walletConsent } from './PurselyBloc';
import { PurselyMainPage } from './PurselyMainPage';
import { PurselyOnboardingPage } from './PurselyOnboardingPage';
import { PurselyWalletPage } from './PurselyWalletPage';

/** Replaces the app's built-in list of banks with the scheme's. */
async function loadBanks(): Promise<void> {
  const names = await nullOnError('banks_list', getBankNames);
  if (names?.length) Constants.banksList = names;
}

async function lookUp(): Promise<{ hasJoined: boolean } | null> {
  void LogUtils.log('pursely_onboarding', 'pursely user onboarded');
  const [{ isGiven }] = await Promise.all([PurselyBloc.consent(), PurselyBloc.refresh()]);
  // Unknown is not "new": if the vault can't be read, show the error instead of the onboarding.
  return isGiven || typeof PurselyBloc.statusObserver.latest !== 'string' ? { hasJoined: isGiven } : null;
}

/**
 * Beginning to set up the wallet counts as the principal member's consent, if she was never asked for it and this page
 * doesn't ask.
 */
async function agree(): Promise<void> {
  const { isUnasked } = await PurselyBloc.consent();
  // She was not asked, so no page tells her.
  if (isUnasked && !asksFor(VAULT_CONSENT, '/pursely-page')) void submit(walletConsent, {}).shown();
}

/** The wallet, or the onboarding for new members. Only the principal member can set it up: others read about it. */
export function PurselyPage() {
  // Once: her consent must not end the onboarding before the first transfer.
  const [answer, tryAgain] = useLoaded(lookUp, null, 'once');
  // The first transfer ends the onboarding, even if its outcome is unknown: the member can then check her balance.
  useObserver(PurselyBloc.statusObserver);
  const hasTransferred = useObserver(PurselyBloc.hasTransferred);
  useEffect(() => void loadBanks(), []);
  const appBar = <AppBarWidget title={getString().purselyName} backgroundColor={getColor('PurselyPage', 'color1')} />;
  const hasBegun = PurselyBloc.used || hasTransferred || (typeof answer !== 'string' && answer.hasJoined);
  // Keeps the wallet on screen during a reload.
  const [isWallet, setIsWallet] = useState(hasBegun);
  if (hasBegun && !isWallet) setIsWallet(true);
  if (isWallet) return <PurselyWalletPage appBar={appBar} />;
  if (typeof answer !== 'string') {
    return (
      <PrincipalMemberWidget
        title={getString().purselyName}
        principalBuilder={() => (
          <PurselyOnboardingPage appBar={appBar} onBegin={() => void nullOnError('pursely', agree)} />
        )}
        dependantBuilder={() => <PurselyMainPage />}
      />
    );
  }
  return (
    <Page scrolls={false} flush appBar={appBar}>
      <LoadState state={answer} onRetry={tryAgain} />
    </Page>
  );
}
