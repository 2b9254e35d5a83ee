import { use, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Nav, PageId, usePage } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { useLoaded } from '../../kit/Load';
import { LoadingWidget } from '../../kit/loading/LoadingWidget';
import { ErrorPage } from '../../kit/prompts/ErrorPage';
import type { OutcomeProps } from '../../kit/prompts/OutcomePage';
import { SuccessWidget } from '../../kit/prompts/SuccessWidget';
import { Text } from '../../kit/Text';
import { useBack } from '../../kit/useBack';
import { useIsSlow } from '../../kit/useIsSlow';
import type { Outcome } from './Outcome';

/** What to say of an outcome, for which the back end may have a message. */
type Words = (message: string | null) => Pick<OutcomeProps, 'heading' | 'description' | 'reference'> & {
  title?: string;
};

export const NOT_SUBMITTED = 'Request not submitted. Please check\nand try again';

const notSubmitted: Words = (message) => ({ heading: 'Error', description: message || NOT_SUBMITTED });

interface Props {
  /** Of the way that ends here; it stands in the app bar. */
  title: string;
  /** `submitData` of the way. */
  send: () => Promise<Outcome>;
  accepted: Words;
  /** Also told whether nobody knows what became of the request. */
  refused?: (message: string | null, isUnknown: boolean) => ReturnType<Words>;
  /** The name of the page to which a request that was sent leads back, or several, the best one first; else it is the first page. */
  backTo?: string | readonly string[];
}

const stay = () => {};

const CHECK_CONNECTION = 'Please check your Internet connection.';

/** The last page of a way: it sends the answers and says what came of them. From a refusal one goes back to them. */
export function ResultPage({ title, send, accepted, refused = notSubmitted, backTo = '/' }: Props) {
  const { close } = usePage();
  const id = use(PageId);
  const [request, setRequest] = useState({ number: 1, send });
  const [outcome] = useLoaded(() => request.send(), String(request.number));
  const isAccepted = typeof outcome !== 'string' && outcome.success;
  const isUnknown = typeof outcome !== 'string' && outcome.isUnknown === true;
  const isSent = isAccepted || isUnknown;
  // Whoever went back now would not learn what became of the request, and might send it again.
  useBack(outcome === 'loading' ? stay : undefined);
  // The pages that asked have done their work: "back" must not lead to them.
  useEffect(() => {
    if (isSent) Nav.closeDownTo(backTo, { keepsFrom: id });
  }, [isSent, backTo, id]);

  if (outcome === 'loading') return <LoadingWidget />;
  const message = typeof outcome === 'string' ? null : outcome.message;
  if (!isAccepted) {
    return (
      <ErrorPage title={title} {...refused(message, isUnknown)} label="Got it" onPress={() => close()}>
        {outcome === 'no connection' && <Text style={styles.words}>{CHECK_CONNECTION}</Text>}
      </ErrorPage>
    );
  }
  return (
    <SuccessWidget title={title} {...accepted(message)} onPress={() => close()}>
      <Unsent outcome={outcome} onRetry={(sendRest) => setRequest({ number: request.number + 1, send: sendRest })} />
    </SuccessWidget>
  );
}

interface UnsentProps {
  outcome: Outcome;
  onRetry: (sendRest: () => Promise<Outcome>) => void;
}

/** Says what becomes of documents that did not arrive with the request. */
function Unsent({ outcome, onRetry }: UnsentProps) {
  const [final] = useLoaded(async () => outcome.later ?? outcome);
  if (final === 'loading') return outcome.later && <Sending />;
  if (typeof final === 'string' || final.sendRest === undefined) return null;
  const { sendRest } = final;
  return (
    <View role="alert" style={styles.unsent}>
      <Text style={styles.words}>Your documents could not be sent. Please contact support.</Text>
      {sendRest && <PrimaryOutlineButton label={getString().tryAgain} onPress={() => onRetry(sendRest)} />}
    </View>
  );
}

/** Whoever closed the app now would cut them off. */
const Sending = () =>
  useIsSlow() && (
    <Text aria-live="polite" style={styles.words}>
      Your documents are being sent.
    </Text>
  );

const styles = StyleSheet.create({
  unsent: { alignItems: 'center', gap: 20, marginTop: 10 },
  words: { maxWidth: 300, marginTop: 20, textAlign: 'center' },
});
