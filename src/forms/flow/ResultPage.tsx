import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Nav, usePage } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { useLoaded } from '../../kit/Load';
import { LoadingWidget } from '../../kit/loading/LoadingWidget';
import { ErrorPage } from '../../kit/prompts/ErrorPage';
import { SuccessWidget } from '../../kit/prompts/SuccessWidget';
import { Text } from '../../kit/Text';
import type { Outcome } from './Outcome';

/** What to say of an outcome, for which the back end may have a message. */
type Words = (message: string | null) => { title?: string; heading: string; description: string };

interface Props {
  /** Of the way that ends here; it stands in the app bar. */
  title: string;
  /** `submitData` of the way. */
  send: () => Promise<Outcome>;
  accepted: Words;
  refused: Words;
  /** The name of the page to which an accepted request leads back; else it is the first page. */
  backTo?: string;
}

/** The last page of a way: it sends the answers and says what came of them. From a refusal one goes back to them. */
export function ResultPage({ title, send, accepted, refused, backTo = '/' }: Props) {
  const { close } = usePage();
  const [request, setRequest] = useState({ number: 1, send });
  const [outcome] = useLoaded(() => request.send(), String(request.number));
  const isAccepted = typeof outcome !== 'string' && outcome.success;
  // The pages that asked have done their work: "back" must not lead to them.
  useEffect(() => {
    if (isAccepted) Nav.closeDownTo(backTo, { keepsTop: true });
  }, [isAccepted, backTo]);

  if (outcome === 'loading') return <LoadingWidget />;
  const message = typeof outcome === 'string' ? null : outcome.message;
  if (!isAccepted) {
    return <ErrorPage title={title} {...refused(message)} label="Got it" onPress={() => close()} />;
  }
  const { sendRest } = outcome;
  return (
    <SuccessWidget title={title} {...accepted(message)} onPress={() => close()}>
      {sendRest && <Unsent onRetry={() => setRequest({ number: request.number + 1, send: sendRest })} />}
    </SuccessWidget>
  );
}

const Unsent = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.unsent}>
    <Text style={styles.words}>Your documents could not be sent. Please contact support.</Text>
    <PrimaryOutlineButton label={getString().tryAgain} onPress={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  unsent: { alignItems: 'center', gap: 20, marginTop: 30 },
  words: { maxWidth: 300, textAlign: 'center' },
});
