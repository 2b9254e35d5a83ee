import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { LoadState, useLoaded } from '../../kit/Load';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { DynamicWidgetsPage } from '../feed/views';
import { isPrimaryMember } from '../member';
import { PurselyBloc, WALLET_FEED } from './PurselyBloc';
import { acceptTerms } from './PurselyTermsPage';

async function loadConsent() {
  const hasJoined = await PurselyBloc.hasOnBoarded();
  return { hasJoined, canJoin: hasJoined || (await isPrimaryMember()) };
}

/** The wallet, drawn from a feed. Members who haven't joined see an introduction and can join. */
export function PurselyMainPage() {
  const [answer, tryAgain] = useLoaded(loadConsent);
  const [hasAccepted, setAccepted] = useState(false);
  const appBar = <AppBarWidget title={getString().purselyName} />;
  if (typeof answer === 'string') {
    return (
      <Page scrolls={false} flush appBar={appBar}>
        <LoadState state={answer} onRetry={tryAgain} />
      </Page>
    );
  }
  if (answer.hasJoined || hasAccepted) {
    return <DynamicWidgetsPage fresh mode="normal" path={WALLET_FEED} />;
  }
  const join = async () => setAccepted(await acceptTerms());
  return (
    <Page
      flush
      scrolls={false}
      appBar={appBar}
      pinned={
        answer.canJoin ? (
          <WideButtonPrimarySolid label="Next step" onPress={() => void join()} />
        ) : (
          <Text style={styles.words}>Only the main member can agree to the terms of the wallet.</Text>
        )
      }
    >
      <DynamicWidgetsPage mode="normal" hasBar path="v5/get/feed/hlv/activatePurselyFeed" />
    </Page>
  );
}

const styles = StyleSheet.create({ words: { textAlign: 'center' } });
