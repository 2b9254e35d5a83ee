import { type ComponentProps, useEffect } from 'react';
import { getOutstandingRequiredConsents } from '../../clients/administrator/consents';
import { LogUtils } from '../../core/log/LogUtils';
import { type Asking, Nav, usePage } from '../../core/Nav';
import { Observer, useObserver, useOnChange } from '../../core/Observer';
import { onMemberChange } from '../../core/session';
import { withTimeout } from '../../core/withTimeout';
import { useLoaded } from '../../kit/Load';
import { ComingPage } from '../../kit/TablePage';
import { getBeneficiaryNumber } from '../member';
import { dismissedConsents } from './dismissedConsents';
import { moduleConsents } from './moduleConsents';
import { VeltConsentManager } from './VeltConsentManager';

/** After one answer no other page asks until the app restarts. */
const consentSubmitted = new Observer(false);

/** In milliseconds. Who needs a doctor doesn't wait longer for the administrator. */
const TIMEOUT = 5_000;
/** The same for the next pages on her way, once he has let that time pass. */
const NEXT_TIMEOUT = 1_000;
let isSilent = false;

onMemberChange(() => {
  consentSubmitted.setValue(false);
  isSilent = false;
});

async function ask(route: string) {
  const { names, optional } = (await moduleConsents(route)) ?? { names: '', optional: [] };
  return { policies: await getOutstandingRequiredConsents(names, await getBeneficiaryNumber()), optional };
}

/** What a page still has to ask. Null if nobody can say: then it opens without asking. */
async function findOutstanding(route: string) {
  let isOver = false;
  const asking = ask(route).finally(() => {
    isOver = true;
    isSilent = false;
  });
  const found = await withTimeout(isSilent ? NEXT_TIMEOUT : TIMEOUT, 'module_consents', () => asking);
  isSilent = !isOver;
  return found;
}

async function finish(dismissed: string | null): Promise<void> {
  consentSubmitted.setValue(true);
  if (dismissed !== null) await dismissedConsents.add(dismissed).catch((error) => LogUtils.log('dismiss', error));
}

const QUESTIONS = '/module-consents' as Asking<'answered'>;

function Questions(wanted: Omit<ComponentProps<typeof VeltConsentManager>, 'callback'>) {
  const { close } = usePage(QUESTIONS);
  // She has answered on a page that a message has opened above.
  useOnChange(consentSubmitted, () => close());
  const end = (dismissed: string | null) => {
    void finish(dismissed);
    close('answered');
  };
  return <VeltConsentManager {...wanted} callback={end} />;
}

/** Asks for what a page requires, in a page of its own. */
export async function askFirst(route: string): Promise<'nothing asked' | 'answered' | 'left'> {
  if (consentSubmitted.latest) return 'nothing asked';
  const wanted = await Nav.prepare(async () => (await findOutstanding(route)) ?? 'unknown');
  if (!wanted) return 'left';
  if (wanted === 'unknown' || wanted.policies.length === 0) return 'nothing asked';
  return (await Nav.push(QUESTIONS, <Questions {...wanted} />)) ?? 'left';
}

interface Props {
  /** The page's key in the configuration. */
  route: string;
  /** Called when nothing is left to ask. */
  onOver: () => void;
}

/** Asks in place of a page for the consents that the edition requires for it and that the member hasn't given yet. */
export function ModuleManagerWidget({ route, onOver }: Props) {
  const [wanted] = useLoaded(findOutstanding, route);
  const hasAnswered = useObserver(consentSubmitted);
  const isAsking = typeof wanted !== 'string' && wanted.policies.length > 0;
  const isOver = hasAnswered || (wanted !== 'loading' && !isAsking);
  useEffect(() => {
    if (isOver) onOver();
  }, [isOver, onOver]);
  if (isOver || !isAsking) return <ComingPage />;
  return <VeltConsentManager {...wanted} callback={(dismissed) => void finish(dismissed)} />;
}
