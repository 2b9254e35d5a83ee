import { use, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { failedResult, messageForReason } from '../../core/http/errorMessage';
import { nullOnError } from '../../core/log/nullOnError';
import { Nav, type OpenName, openPage, PageId, usePage } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { failureReasonIn, useLoaded } from '../../kit/Load';
import { SendingWidget } from '../../kit/loading/SendingWidget';
import { Page } from '../../kit/Page';
import { ErrorPage } from '../../kit/prompts/ErrorPage';
import { OutcomePage, type OutcomeProps } from '../../kit/prompts/OutcomePage';
import { SignedOutPage } from '../../kit/prompts/SignedOutPage';
import { SuccessWidget } from '../../kit/prompts/SuccessWidget';
import { Text } from '../../kit/Text';
import { untilUserIdle } from '../../kit/untilUserIdle';
import { useDelayedSpinner } from '../../kit/useDelayedSpinner';
import type { Outcome } from './Outcome';
import { outcomePages } from './outcomePages';

/** The texts for an outcome. The message is a whole sentence from the back end or the app; null if there is none. */
type Words = (message: string | null) => Pick<OutcomeProps, 'heading' | 'description' | 'reference'> & {
  title?: string;
};

export const NOT_SUBMITTED = 'Request not submitted. Please check\nand try again';

const notSubmitted: Words = (message) => ({ heading: 'Error', description: message || NOT_SUBMITTED });

interface Props {
  title: string;
  /** The person it is for. The outcome may appear while the member asks for somebody else. */
  patient?: string;
  /** Shown beside the spinner. */
  text?: string;
  /** `submitData` of the flow, or another `submit`. */
  send: () => Promise<Outcome>;
  accepted: Words;
  refused?: Words;
  /** What is not known yet, such as "whether your trip is insured", and where the member can find out. */
  unknown?: { whether: string; advice: string };
  /** Where "back" leads after sending: of several names, the first open page. By default the first page. */
  backTo?: OpenName | readonly OpenName[];
  /** The ids of the pages that asked. A new page for the same outcome takes them over. */
  way?: string[];
}

const NOT_KNOWN = {
  whether: 'whether your request has arrived',
  advice: 'Please contact support before you send it again.',
};

/** Nothing was sent. Without a connection there is a message; for any other failure the page has its own text. */
const notSent = (failure: unknown): Outcome =>
  failedResult(failure, failureReasonIn(failure) === 'no connection' ? messageForReason('no connection') : null);

/** Returns a function that shows a request's outcome: on this page or, once the member has left it, on a new one above. */
function useOutcomeNotice(props: Props): (request: Promise<Outcome>) => Promise<Outcome> {
  const id = use(PageId);
  return (request) => {
    const name = openPage(id)?.name ?? '/page';
    const tell = async (news: Promise<Outcome>) => {
      if (!Nav.isOnTop(id)) await untilUserIdle();
      if (outcomePages.get(request) !== id || Nav.isOnTop(id)) return;
      Nav.close(id);
      void Nav.push(name, <ResultPage {...props} send={() => news} />);
    };
    const follow = async () => {
      const outcome = await nullOnError(null, () => request);
      await tell(request);
      const documents = await outcome?.later;
      if (outcome?.later && documents?.sendRest !== undefined) await tell(outcome.later);
    };
    outcomePages.set(request, id);
    void follow();
    return request;
  };
}

/** The last page of a flow. It sends the answers and shows the outcome. A refusal leads back to the answers. */
export function ResultPage(props: Props) {
  const { title, send, accepted, refused = notSubmitted, unknown = NOT_KNOWN, backTo = '/' } = props;
  const { close } = usePage();
  const id = use(PageId);
  const [way] = useState(() => props.way ?? Nav.pagesAbove(backTo, { below: id }));
  const follow = useOutcomeNotice({ ...props, way });
  const [request, setRequest] = useState({ number: 1, send });
  const ask = async () => {
    try {
      return await follow(request.send());
    } catch (failure) {
      return notSent(failure);
    }
  };
  const [outcome] = useLoaded(ask, request.number, 'fresh');
  const isOver = typeof outcome !== 'string' && (outcome.success || outcome.isUnknown) && !outcome.isOutdated;
  // Closes the pages that asked, so that "back" doesn't lead to them. They stay open if answers were changed since.
  useEffect(() => {
    if (isOver) Nav.close(way);
  }, [isOver, way]);

  if (typeof outcome === 'string') {
    return (
      <Page scrolls={false} flush appBar={<AppBarWidget title={title} />}>
        <SendingWidget text={props.text ?? 'Sending your request'} onLeave={() => close()} />
      </Page>
    );
  }
  if (outcome.isSignedOut) {
    return (
      <SignedOutPage title={title} patient={props.patient}>
        <Parts outcome={outcome} />
      </SignedOutPage>
    );
  }
  const page = { title, patient: props.patient, label: 'Got it', onPress: () => close() };
  if (outcome.isUnknown) {
    const { whether, advice } = unknown;
    return (
      <OutcomePage {...page} asset="question_mark" heading={`We cannot say yet ${whether}`} description={advice}>
        {outcome.isOutdated && <Changed />}
        <Parts outcome={outcome} />
      </OutcomePage>
    );
  }
  if (outcome.isHeldBack) {
    return (
      <OutcomePage
        {...page}
        asset="question_mark"
        heading="Nothing was sent this time"
        description={outcome.message ?? ''}
      >
        <Parts outcome={outcome} />
      </OutcomePage>
    );
  }
  if (!outcome.success) {
    return (
      <ErrorPage {...page} {...refused(outcome.message)}>
        <Parts outcome={outcome} />
      </ErrorPage>
    );
  }
  return (
    <SuccessWidget {...page} {...accepted(outcome.message)}>
      {outcome.isOutdated && <Changed />}
      {outcome.sentBefore && (
        <Text style={styles.words}>This went out {outcome.sentBefore}. It was not sent again.</Text>
      )}
      <Unsent outcome={outcome} onRetry={(sendRest) => setRequest({ number: request.number + 1, send: sendRest })} />
    </SuccessWidget>
  );
}

/** How far a request in several parts got. */
const Parts = ({ outcome: { arrived, refusal } }: { outcome: Outcome }) => (
  <>
    {arrived && <Text style={styles.words}>Arrived: {arrived}. This will not be sent again.</Text>}
    {refusal && <Text style={styles.words}>{refusal}</Text>}
  </>
);

const Changed = () => <Text style={styles.words}>What you have changed since then was not sent.</Text>;

interface UnsentProps {
  outcome: Outcome;
  onRetry: (sendRest: () => Promise<Outcome>) => void;
}

/** Says whether documents are still being sent, or have failed. */
function Unsent({ outcome, onRetry }: UnsentProps) {
  const [final] = useLoaded(async () => outcome.later ?? outcome, null, 'fresh');
  if (final === 'loading') return outcome.later && <Sending />;
  if (typeof final === 'string' || final.sendRest === undefined) return null;
  const { sendRest } = final;
  return (
    <View role="alert" style={styles.unsent}>
      <Text aria-live="polite" style={styles.words}>
        Your documents could not be sent. Please contact support.
      </Text>
      {sendRest && <PrimaryOutlineButton label={getString().tryAgain} onPress={() => onRetry(sendRest)} />}
    </View>
  );
}

/** Keeps the member from closing the app, which would stop the upload. */
const Sending = () =>
  useDelayedSpinner() && (
    <Text aria-live="polite" style={styles.words}>
      Your documents are being sent.
    </Text>
  );

const styles = StyleSheet.create({
  unsent: { alignItems: 'center', gap: 20, marginTop: 10 },
  words: { maxWidth: 300, marginTop: 20, textAlign: 'center' },
});
