import { StyleSheet, View } from 'react-native';
import { getConsents, getUserConsents } from '../../clients/administrator/consents';
import type { Policy } from '../../clients/administrator/consents/VeltConsent';
import { type Consent, VeltUserConsent } from '../../clients/administrator/consents/VeltUserConsent';
import { DateUtil, timestampOf } from '../../core/dates';
import { Nav } from '../../core/Nav';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WhiteOutlineButton } from '../../kit/buttons/WhiteOutlineButton';
import { Emblem } from '../../kit/drawings/Emblem';
import { LoadState, useLoaded } from '../../kit/Load';
import { ListRow } from '../../kit/lists/ListRow';
import { Page } from '../../kit/Page';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { Text } from '../../kit/Text';
import { getBeneficiaryNumber } from '../member';
import { answerTo, wordsOf } from './answerTo';
import { VeltConsentPage } from './VeltConsentPage';

interface Props {
  /** Default: all policies of the edition. */
  policies?: readonly Policy[];
  /** Policies that can be dismissed. */
  optional?: readonly string[];
  /** Receives the dismissed policy, or null after a consent was saved. */
  callback?: (dismissed: string | null) => void;
}

async function tellToWait(): Promise<void> {
  const title = 'Please try again later';
  const message = `Consent can only be updated once every 24hrs.\n${title}`;
  await AlertPage.show(title, message, [getString().ok], { asset: 'assets/images/info.png' });
}

async function loadAnswers({ policies }: Pick<Props, 'policies'>) {
  // Given policies are all unanswered, so there are no answers to load.
  if (policies) return { policies, answers: new VeltUserConsent({ entry: [] }) };
  const beneficiaryNumber = await getBeneficiaryNumber();
  const [all, answers] = await Promise.all([getConsents(), getUserConsents(beneficiaryNumber)]);
  return { policies: all, answers };
}

export function VeltConsentManager({ policies, optional = [], callback }: Props) {
  const [loaded, tryAgain] = useLoaded(loadAnswers, { policies });
  const change = async (policy: Policy, answer?: Consent) => {
    const since = answer?.period?.start;
    if (since && timestampOf(since) > DateUtil.getMidnight(Date.now()).getTime()) return tellToWait();
    const tell = () => callback?.(null);
    void Nav.push('/velt-consent-page', <VeltConsentPage policy={policy} answer={answer} onSaved={tell} />);
  };

  const isThere = typeof loaded !== 'string';
  const first = policies?.[0]?.name ?? null;
  return (
    <Page
      flush
      scrolls={isThere}
      band={isThere && <Banner />}
      appBar={
        <AppBarWidget
          title="Consent"
          showHelpButton={false}
          backgroundColor={getColor('VeltConsentManager', 'color1')}
          actions={
            optional.length > 0 && <WhiteOutlineButton onBar label="Dismiss" onPress={() => callback?.(first)} />
          }
        />
      }
    >
      {isThere ? (
        <>
          <View style={styles.picture}>
            <Emblem asset="assets/images/consent_image.jpg" />
          </View>
          {loaded.policies.length === 0 && <Text style={styles.centred}>No consents found</Text>}
          {loaded.policies.map((policy) => {
            const answer = answerTo(policy, loaded.answers);
            return (
              <ListRow
                key={policy.name}
                title={policy.title ?? policy.name ?? ''}
                description={wordsOf(answer) ?? 'Tap to give consent'}
                onPress={() => void change(policy, answer)}
              />
            );
          })}
        </>
      ) : (
        <LoadState state={loaded} onRetry={tryAgain} />
      )}
    </Page>
  );
}

const Banner = () => (
  <View style={[styles.banner, { backgroundColor: getColor('VeltConsentManager', 'color7') }]}>
    <Text style={[styles.centred, { color: getColor('VeltConsentManager', 'color5') }]}>
      Please note that changes might take up to 24hrs to reflect
    </Text>
  </View>
);

const styles = StyleSheet.create({
  banner: { padding: 20 },
  centred: { textAlign: 'center' },
  picture: { alignItems: 'center', padding: 20 },
});
