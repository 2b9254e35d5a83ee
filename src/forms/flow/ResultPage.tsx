import type { Result } from '../../core/models/Result';
import { Nav, usePage } from '../../core/Nav';
import { useLoaded } from '../../kit/Load';
import { LoadingWidget } from '../../kit/loading/LoadingWidget';
import { ErrorPage } from '../../kit/prompts/ErrorPage';
import { SuccessWidget } from '../../kit/prompts/SuccessWidget';

/** What to say of an outcome, for which the back end may have a message. */
type Words = (message: string | null) => { heading: string; description: string };

interface Props {
  /** Of the way that ends here; it stands in the app bar. */
  title: string;
  /** `submitData` of the way. */
  send: () => Promise<Result>;
  accepted: Words;
  refused: Words;
  /** The name of the page to which an accepted request leads back; else it is the first page. */
  backTo?: string;
}

/** The last page of a way: it sends the answers and says what came of them. From a refusal one goes back to them. */
export function ResultPage({ title, send, accepted, refused, backTo = '/' }: Props) {
  const { close } = usePage();
  const [result] = useLoaded(() => send());
  if (result === 'loading') return <LoadingWidget />;
  if (typeof result !== 'string' && result.success) {
    return <SuccessWidget title={title} {...accepted(result.message)} onPress={() => Nav.closeDownTo(backTo)} />;
  }
  const message = typeof result === 'string' ? null : result.message;
  return <ErrorPage title={title} {...refused(message)} label="Got it" onPress={() => close()} />;
}
