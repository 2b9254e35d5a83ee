import Coins from 'lucide-react-native/icons/coins';
import { StyleSheet, View } from 'react-native';
import type { AuthorisationV2 } from '../../clients/administrator/authorisations/AuthorisationV2';
import { getAuthorisationCoPayment } from '../../clients/administrator/treatments';
import { CallFailure } from '../../core/http/http';
import { boldText, colour, greyBottomBorder, largeText } from '../../core/style';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LinkButton } from '../../kit/buttons/LinkButton';
import { DetailsHeader } from '../../kit/DetailsHeader';
import { WordIcon } from '../../kit/icons/WordIcon';
import { LabelledValue } from '../../kit/LabelledValue';
import { useLoaded } from '../../kit/Load';
import { Page } from '../../kit/Page';
import { StatusTag } from '../../kit/StatusTag';
import { Text } from '../../kit/Text';
import { useDelayedSpinner } from '../../kit/useDelayedSpinner';
import { authorisationStatusKind, authorisedPeriod, describeCoPayment, numberOf } from './describe';

interface Props {
  authorisation: AuthorisationV2;
}

export function AuthorisationsDetailPage({ authorisation }: Props) {
  const { rfaDescription, status, providers, callerReferenceNumber } = authorisation;
  return (
    <Page appBar={<AppBarWidget title="Authorisations" />}>
      <DetailsHeader
        title={`Reference no. ${numberOf(authorisation) ?? ''}`}
        description={rfaDescription}
        status={status ? { kind: authorisationStatusKind(authorisation), label: status.toUpperCase() } : null}
        when={authorisedPeriod(authorisation)}
      >
        {/* The key asks again after a decision, which may bring a co-payment. */}
        <CoPayments key={status} callerReferenceNumber={callerReferenceNumber} />
      </DetailsHeader>
      {providers.map(({ discipline, name, practiceNo }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a practice may be listed in two roles
        <View key={index} style={[styles.provider, greyBottomBorder()]}>
          {discipline && <StatusTag kind="info" label={discipline} />}
          <Text heading={2} style={[largeText, boldText]}>
            {name}
          </Text>
          {practiceNo && <Text>{`Practice Number: ${practiceNo}`}</Text>}
        </View>
      ))}
    </Page>
  );
}

async function loadCoPayments(reference: string | null) {
  if (!reference) throw new CallFailure('not found');
  const surcharges = await getAuthorisationCoPayment(reference);
  return surcharges.filter(({ type }) => type === 'CO_PAYMENT').map(describeCoPayment);
}

/** Draws nothing while the co-payments load, and nothing when there are none. */
function CoPayments({ callerReferenceNumber }: Pick<AuthorisationV2, 'callerReferenceNumber'>) {
  const [coPayments, tryAgain] = useLoaded(loadCoPayments, callerReferenceNumber, 'fresh');
  // Delays the page's opening for a moment, because late co-payments would push down the rows below.
  useDelayedSpinner(coPayments !== 'loading');
  if (coPayments === 'loading' || coPayments.length === 0) return null;
  if (typeof coPayments === 'string') {
    return (
      <View>
        <Text>We could not check whether you have a co-payment.</Text>
        {callerReferenceNumber && <LinkButton label={getString().tryAgain} onPress={tryAgain} />}
      </View>
    );
  }
  return (
    <View style={styles.line}>
      <WordIcon icon={Coins} color={colour('main')} />
      <View style={styles.words}>
        {coPayments.map((coPayment, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two co-payments may be equal
          <LabelledValue key={index} isMain {...coPayment} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flexShrink: 1 },
  provider: { gap: 6, paddingVertical: 20 },
});
