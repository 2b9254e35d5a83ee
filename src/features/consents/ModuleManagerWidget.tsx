import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getOutstandingRequiredConsents } from '../../clients/administrator/consents';
import type { Policy } from '../../clients/administrator/consents/VeltConsent';
import { LogUtils } from '../../core/log/LogUtils';
import { type Asking, Nav, pageInView, usePage } from '../../core/Nav';
import { Observer, useObserver } from '../../core/Observer';
import { onMemberChange } from '../../core/session';
import { withTimeout } from '../../core/withTimeout';
import { getBeneficiaryNumber } from '../member';
import { dismissedConsents } from './dismissedConsents';
import { moduleConsents } from './moduleConsents';
import { VeltConsentManager } from './VeltConsentManager';

/** After one answer no other page asks until the app restarts. */
const consentSubmitted = new Observer(false);

onMemberChange(() => consentSubmitted.setValue(false));

interface Wanted {
  policies: Policy[];
  optional: string[];
}

async function findOutstanding(route: string): Promise<Wanted | null> {
  const wanted = await moduleConsents(route);
  if (!wanted) return null;
  const beneficiaryNumber = await getBeneficiaryNumber();
  const policies = await getOutstandingRequiredConsents(wanted.names, beneficiaryNumber);
  return policies.length > 0 ? { policies, optional: wanted.optional } : null;
}

async function finish(dismissed: string | null): Promise<void> {
  consentSubmitted.setValue(true);
  if (dismissed !== null) await dismissedConsents.add(dismissed).catch((error) => LogUtils.log('dismiss', error));
}

const QUESTIONS = '/module-consents' as Asking<'answered'>;

function Questions(wanted: Wanted) {
  const { close } = usePage(QUESTIONS);
  const end = (dismissed: string | null) => {
    void finish(dismissed);
    close('answered');
  };
  return <VeltConsentManager {...wanted} callback={end} />;
}

/** In milliseconds. Who needs a doctor doesn't wait longer for the administrator. */
const PATIENCE = 5_000;

/** Asks for what a page requires, in a page of its own. */
export async function askFirst(route: string): Promise<'nothing asked' | 'answered' | 'left'> {
  if (consentSubmitted.latest) return 'nothing asked';
  const asking = pageInView();
  const wanted = await withTimeout(PATIENCE, 'module_consents', () => findOutstanding(route));
  if (pageInView() !== asking) return 'left';
  return wanted ? ((await Nav.push(QUESTIONS, <Questions {...wanted} />)) ?? 'left') : 'nothing asked';
}

interface Props {
  /** The page's key in the configuration. */
  route: string;
  /** Receives whether the overlay is open. */
  onAsking: (isAsking: boolean) => void;
}

/** An overlay with the consents that the edition requires for a page and that the member hasn't given yet. */
export function ModuleManagerWidget({ route, onAsking }: Props) {
  const [wanted, setWanted] = useState<Wanted | null>(null);
  const hasAnswered = useObserver(consentSubmitted);
  useEffect(() => {
    let isShown = true;
    findOutstanding(route).then(
      (found) => isShown && setWanted(found),
      (error) => LogUtils.log('module_consents', error),
    );
    return () => {
      isShown = false;
    };
  }, [route]);

  const isAsking = wanted !== null && !hasAnswered;
  const tell = useEffectEvent(onAsking);
  useEffect(() => tell(isAsking), [isAsking]);
  if (!isAsking) return null;

  return (
    <View style={StyleSheet.absoluteFill}>
      <VeltConsentManager {...wanted} callback={(dismissed) => void finish(dismissed)} />
    </View>
  );
}
