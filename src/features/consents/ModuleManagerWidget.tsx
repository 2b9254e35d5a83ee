import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getOutstandingRequiredConsents } from '../../clients/administrator/consents';
import type { Policy } from '../../clients/administrator/consents/VeltConsent';
import { LogUtils } from '../../core/log/LogUtils';
import { Observer, useObserver } from '../../core/Observer';
import { onMemberChange } from '../../core/session';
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

  const finish = async (dismissed: string | null) => {
    consentSubmitted.setValue(true);
    if (dismissed !== null) await dismissedConsents.add(dismissed).catch((error) => LogUtils.log('dismiss', error));
  };
  return (
    <View style={StyleSheet.absoluteFill}>
      <VeltConsentManager {...wanted} callback={(dismissed) => void finish(dismissed)} />
    </View>
  );
}
