import { useEffect, useState } from 'react';
import { getBankNames } from '../../clients/product/banking';
import { Constants } from '../../core/Constants';
import { LogUtils } from '../../core/log/LogUtils';
import { orNull } from '../../core/log/orNull';
import { useObserver } from '../../core/Observer';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadState, useLoaded } from '../../kit/Load';
import { Page } from '../../kit/Page';
import { asksFor } from '../consents';
import { isPrimaryMember } from '../member';
import { PurselyBloc, VAULT_CONSENT } from './PurselyBloc';
import { PurselyOnboardingPage } from './PurselyOnboardingPage';
import { PurselyWalletPage } from './PurselyWalletPage';

/** The banks that the scheme knows take the place of the app's own list. */
async function loadBanks(): Promise<void> {
  const names = await orNull('banks_list', getBankNames);
  if (names?.length) Constants.banksList = names;
}

/**
 * The principal member who was never asked for the wallet's consent, and isn't asked here, gives it by opening the
 * wallet. Nobody of the family gives it for her.
 */
async function join(): Promise<{ hasJoined: boolean } | null> {
  void LogUtils.log('pursely_onboarding', 'pursely user onboarded');
  const [{ isGiven, isUnasked }] = await Promise.all([PurselyBloc.consent(), PurselyBloc.refresh()]);
  const { latest } = PurselyBloc.statusObserver;
  // While the vault cannot be read nobody can say whether she has begun. Who has none has not.
  if (!isGiven && typeof latest === 'string' && latest !== 'not found') return null;
  const isHers = isUnasked && !asksFor(VAULT_CONSENT, '/pursely-page') && (await isPrimaryMember());
  if (isHers && !PurselyBloc.used) void orNull('pursely', PurselyBloc.saveConsent);
  return { hasJoined: isGiven };
}

/** The savings wallet, or the first steps towards it. */
export function PurselyPage() {
  const [answer, tryAgain] = useLoaded(join, null, 'fresh');
  // With the first money out of the vault the first steps are done. Whoever wonders whether it moved finds the balance.
  useObserver(PurselyBloc.statusObserver);
  const hasTransferred = useObserver(PurselyBloc.transfers) > 0;
  useEffect(() => void loadBanks(), []);
  const appBar = <AppBarWidget title={getString().purselyName} backgroundColor={getColor('PurselyPage', 'color1')} />;
  const hasBegun = PurselyBloc.used || hasTransferred || (typeof answer !== 'string' && answer.hasJoined);
  // The wallet stays while its figures are read anew.
  const [isWallet, setIsWallet] = useState(hasBegun);
  if (hasBegun && !isWallet) setIsWallet(true);
  if (isWallet) return <PurselyWalletPage appBar={appBar} />;
  if (typeof answer !== 'string') return <PurselyOnboardingPage appBar={appBar} />;
  return (
    <Page scrolls={false} flush appBar={appBar}>
      <LoadState state={answer} onRetry={tryAgain} />
    </Page>
  );
}
