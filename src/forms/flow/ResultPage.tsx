import { type ComponentProps, type ReactElement, use, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GO_ON_AFTERWARDS, SIGN_IN_AGAIN } from '../../core/http/errorMessage';
import { injected } from '../../core/injected';
import { mayBeDone, type Result } from '../../core/models/Result';
import { Nav, type OpenName, openPage, PageId, usePage } from '../../core/Nav';
import { useObserver } from '../../core/Observer';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { SendingWidget } from '../../kit/loading/SendingWidget';
import { Page } from '../../kit/Page';
import { OutcomePage, type OutcomeProps } from '../../kit/prompts/OutcomePage';
import { WayThere } from '../../kit/prompts/WayThere';
import { Text } from '../../kit/Text';
import { fill } from '../../kit/theme/layout';
import { untilUserIdle } from '../../kit/untilUserIdle';
import { useDelayedSpinner } from '../../kit/useDelayedSpinner';
import { fingerprint } from './fingerprint';
import type { Submission } from './Submission';
import { isSent } from './submit';

/**
 * The texts for a result. The message is a whole sentence from the back end or the app; null if there is none. `data` is
 * that of the result.
 */
type Words = (
  message: string | null,
  data: string | null,
) => Pick<OutcomeProps, 'heading' | 'description' | 'reference' | 'otherWay'> & {
  title?: string;
};

export const NOT_SUBMITTED = 'Request not submitted. Please check\nand try again';

const notSubmitted: Words = (message) => ({ heading: 'Error', description: message || NOT_SUBMITTED });

export interface ResultProps {
  /** Made by `submit` in the tap: a page never sends. */
  request: Submission;
  title: string;
  /** The person it is for. The result may appear while the member asks for somebody else. */
  person?: OutcomeProps['person'];
  /** Shown beside the spinner. */
  text?: string;
  accepted: Words;
  /** A page of its own for an accepted request, such as a PDF. Null if there is none: then the words are shown. */
  report?: (data: string) => ReactElement | null;
  refused?: Words;
  /** What is not known yet, such as "whether your trip is insured", and where the member can find out. */
  unknown?: { whether: string; advice: string };
  /** What comes of a change that was too late for this request, if it isn't simply sent as another one. */
  resending?: string;
  /** Where "back" leads after sending: of several names, the first open page. By default the first page. */
  backTo?: OpenName | readonly OpenName[];
  /** Her answers as they are by now, if she can change them on the pages below. */
  answers?: () => object;
  /** The ids of the pages that asked. A new page for the same request takes them over. */
  asking?: string[];
  /** Sends the answers again, if they can't be found on a page below. */
  again?: () => Submission;
}

const NOT_KNOWN = {
  whether: 'whether your request has arrived',
  advice: 'Please contact support before you send it again.',
};

/** The result of a request, or null while it is on its way. Shows it on a new page above, once she has left this one. */
function useResult(props: ResultProps & { asking: string[] }): Result | null {
  const { request } = props;
  const id = use(PageId);
  const [answered, setAnswered] = useState(request.result && request);
  const follow = useEffectEvent(async (request: Submission) => {
    const { name = '/page', closed } = openPage(id) ?? {};
    const show = async (): Promise<void> => {
      if (!Nav.isOnTop(id)) await untilUserIdle();
      if (request.teller !== id) return;
      if (!Nav.isOnTop(id)) {
        // Whoever waits for this page to close waits for the new one. Else he could open another above it.
        Nav.close(id, Nav.push(name, <ResultPage {...props} />));
      } else if (!(await request.shown(closed)) && !openPage(id)) {
        // She has gone "back" just as the answer came: a new page tells her.
        await show();
      }
    };
    request.teller = id;
    // Lasts beyond this page, for documents that fail later.
    request.documents.listen((documents) => isMissing(documents) && void show());
    await request.answer;
    setAnswered(request);
    await show();
  });
  useEffect(() => void follow(request), [request]);
  return answered === request ? request.result : null;
}

const isMissing = (documents: Result | 'sending' | null): documents is Result =>
  documents !== null && documents !== 'sending' && documents.status !== 'accepted';

/** The last page of a flow: what became of the request. A refusal leads back to the answers. */
export function ResultPage(props: ResultProps) {
  const { title, accepted, report, refused = notSubmitted, unknown = NOT_KNOWN } = props;
  const { resending, backTo, answers, again } = props;
  const [request, setRequest] = useState(props.request);
  const { close } = usePage();
  const id = use(PageId);
  const [asking] = useState(() => props.asking ?? Nav.wayHere(backTo, { below: id }));
  const result = useResult({ ...props, request, asking });
  const isDone = result !== null && mayBeDone(result);
  // Asked when she reads it: until then she may have changed an answer, and changed it back.
  const latest = useMemo(() => (isDone && answers ? fingerprint(answers()) : request.sent), [isDone, answers, request]);
  const isChanged = latest !== request.sent;
  const isOver = isDone && !isChanged;
  const isKnown = answers !== undefined;
  // Closes the pages that asked, so that "back" doesn't lead to them. They stay open if answers were changed since.
  useEffect(() => {
    if (!isOver) return;
    const next = Nav.openedSince(asking);
    // Without her answers it isn't known whether that is for the same request.
    if (isKnown || next.length === 0) Nav.close([...asking, ...next]);
  }, [isOver, isKnown, asking]);

  if (!result) {
    return (
      <Page scrolls={false} flush appBar={<AppBarWidget title={title} />}>
        <SendingWidget text={props.text ?? 'Sending your request'} />
      </Page>
    );
  }
  const { status, message, data = null, notes = [] } = result;
  const document = status === 'accepted' && data !== null && report?.(data);
  const unsent = isChanged && !isSent(latest) && (
    <Text style={styles.words}>
      {['What you have changed since then was not sent.', status === 'accepted' && resending].filter(Boolean).join(' ')}
    </Text>
  );
  if (document) {
    return (
      <View style={fill}>
        {document}
        {unsent && <View style={styles.foot}>{unsent}</View>}
      </View>
    );
  }
  const { login, tryAgain } = getString();
  const retry = again && !isDone && (() => setRequest(again()));
  const button = retry ? { label: tryAgain, onPress: retry } : { label: 'Got it', onPress: () => close() };
  const contents: Record<Result['status'], () => Partial<ComponentProps<typeof OutcomePage>>> = {
    accepted: () => ({ asset: 'assets/images/icon_approved_bg.png', ...accepted(message, data) }),
    refused: () => ({ asset: 'assets/images/icon_error_bg.png', ...refused(message, data) }),
    unknown: () => ({ heading: `We cannot say yet ${unknown.whether}`, description: unknown.advice }),
    'held back': () => ({ heading: 'Nothing was sent this time', description: message ?? '' }),
    'signed out': () => ({
      asset: 'assets/images/info.png',
      heading: SIGN_IN_AGAIN,
      description: GO_ON_AFTERWARDS,
      label: login,
      // Without `again` this page closes with the sign-in: her answers are below.
      onPress: () => void (retry ? injected.signInAgain().then(retry) : injected.signInAgain(id)),
    }),
  };
  const page = { title, asset: 'question_mark', heading: '', description: '', ...button, ...contents[status]() };
  /** Whoever taps a button has read the result. */
  const read = (press?: () => void) => () => {
    void request.told();
    press?.();
  };
  const otherWay = page.otherWay && { ...page.otherWay, onPress: read(page.otherWay.onPress) };
  return (
    <OutcomePage person={props.person} {...page} otherWay={otherWay} onPress={read(page.onPress)}>
      {notes.map((note) => (
        <Text key={note} style={styles.words}>
          {note}
        </Text>
      ))}
      {unsent}
      {status === 'accepted' && <Documents request={request} />}
    </OutcomePage>
  );
}

/** Says whether the documents are still being sent, or are missing. */
function Documents({ request }: { request: Submission }) {
  const documents = useObserver(request.documents);
  if (documents === 'sending') return <Uploading />;
  if (!isMissing(documents)) return null;
  const { sendDocuments } = request;
  const { login, tryAgain } = getString();
  const isSignedOut = documents.status === 'signed out';
  const send = async () => {
    if (isSignedOut) await injected.signInAgain();
    await sendDocuments?.();
  };
  const reasons: Partial<Record<Result['status'], string>> = {
    unknown: 'We cannot say yet whether your documents have arrived.',
    'signed out': `Your documents could not be sent. ${SIGN_IN_AGAIN}.`,
  };
  const words = reasons[documents.status] ?? 'Your documents could not be sent. Please contact support.';
  return (
    <View role="alert" style={styles.unsent}>
      <Text aria-live="polite" style={styles.words}>
        {words}
      </Text>
      <WayThere after={words} />
      {sendDocuments && <PrimaryOutlineButton label={isSignedOut ? login : tryAgain} onPress={() => void send()} />}
    </View>
  );
}

/** Keeps the member from closing the app, which would stop the upload. */
const Uploading = () =>
  useDelayedSpinner() && (
    <Text aria-live="polite" style={styles.words}>
      Your documents are being sent.
    </Text>
  );

const styles = StyleSheet.create({
  foot: { alignItems: 'center', paddingBottom: 30 },
  unsent: { alignItems: 'center', gap: 20, marginTop: 10 },
  words: { maxWidth: 300, marginTop: 20, textAlign: 'center' },
});
