import { type ReactElement, type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { icons } from '../../core/icons';
import { LogUtils } from '../../core/log/LogUtils';
import { logData } from '../../core/log/usageLog';
import { Nav } from '../../core/Nav';
import { useObserver } from '../../core/Observer';
import { boldText, getColor, largeText, type Swatch, textStyleColor } from '../../core/style';
import { configuration, getString, Variables } from '../../core/Variables';
import { WhiteOutlineButton } from '../../kit/buttons/WhiteOutlineButton';
import { Card } from '../../kit/cards/Card';
import { HeaderBand } from '../../kit/HeaderBand';
import { KeloIcon } from '../../kit/icons/KeloIcon';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { AvatarWidget } from '../../kit/user/AvatarWidget';
import { openTransfer } from './openTransfer';
import { BANK_ACCOUNT, PurselyAddBankAccountPage } from './PurselyAddBankAccountPage';
import { PurselyBloc } from './PurselyBloc';
import { YouTubeWidget } from './YouTubeWidget';

const KEY = 'PurselyOnboardingPage';

const done = (step: Parameters<typeof PurselyBloc.setOnboardingStatus>[0]): void => {
  PurselyBloc.setOnboardingStatus(step).catch((error) => LogUtils.log('pursely', error));
};

/** The step is done as soon as the video opens. */
function playVideo(url: string): void {
  done('videoPlayed');
  YouTubeWidget.play(url);
}

async function linkAccount(): Promise<void> {
  const isLinked = await Nav.push(BANK_ACCOUNT, <PurselyAddBankAccountPage />);
  if (!isLinked) return;
  void logData('/pursely-page', 'accountsLinked');
  done('accountsLinked');
}

interface Props {
  appBar: ReactElement;
  /** Called at each step that sets up the wallet. */
  onBegin: () => void;
}

export function PurselyOnboardingPage({ appBar, onBegin }: Props) {
  const { videoPlayed, accountsLinked, moneyTransfered } = useObserver(PurselyBloc.onboardingStatusObserver);
  useEffect(() => void LogUtils.log('pursely_onboarding', 'onboarding user'), []);
  const texts = getString();
  const video = configuration().purselyVideoUrl;
  const begin = (step: () => unknown) => () => {
    onBegin();
    void step();
  };
  return (
    <Page appBar={appBar} band={<Welcome />}>
      <View style={styles.cards}>
        {video && (
          <Step color="accent3">
            <Touchable label={texts.playVideo} onPress={() => playVideo(video)} style={styles.video}>
              <Mark code={videoPlayed ? icons.done : icons.play} />
              <Text style={[boldText, textStyleColor(KEY, 'color5'), styles.centred]}>{texts.playVideo}</Text>
            </Touchable>
          </Step>
        )}
        <Step color="color2" caption="Step 1" isDone={accountsLinked}>
          <WhiteOutlineButton label={texts.purselyLinkBankAccount} onPress={begin(linkAccount)} />
        </Step>
        <Step color="color1" caption="Step 2" isDone={moneyTransfered}>
          <WhiteOutlineButton label={texts.purselyAddFundstoWallet} onPress={begin(openTransfer)} />
        </Step>
      </View>
    </Page>
  );
}

function Welcome() {
  const user = Variables.primaryUser;
  const white = textStyleColor(KEY, 'color5');
  return (
    <HeaderBand hasPattern background={getColor(KEY, 'color1')}>
      <AvatarWidget user={user} size={100} />
      <Text
        heading={2}
        style={[largeText, boldText, white, styles.centred]}
      >{`Welcome ${user?.friendlyName ?? ''}`}</Text>
      <Text style={[white, styles.centred]}>{getString().purselyActive}</Text>
    </HeaderBand>
  );
}

interface StepProps {
  color: Swatch;
  caption?: string;
  isDone?: boolean;
  /** Shown until the step is done. */
  children: ReactNode;
}

const Step = ({ color, caption, isDone, children }: StepProps) => (
  <Card background={getColor(KEY, color)} style={styles.step}>
    {caption && <Text style={textStyleColor(KEY, 'color5')}>{caption}</Text>}
    {isDone ? (
      <View accessible role="img" aria-label="Done">
        <Mark code={icons.done} />
      </View>
    ) : (
      children
    )}
  </Card>
);

const Mark = ({ code }: { code: number }) => <KeloIcon code={code} color={getColor(KEY, 'color5')} size={50} />;

const styles = StyleSheet.create({
  cards: { gap: 10 },
  step: { alignItems: 'center', padding: 20 },
  video: { alignItems: 'center', gap: 10, padding: 5, borderRadius: 10 },
  centred: { textAlign: 'center' },
});
