import { type ComponentProps, type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { LogUtils } from '../../core/log/LogUtils';
import { Inert } from '../../kit/loading/Inert';
import { consentKey } from './consentKey';
import type { ModuleManagerWidget } from './ModuleManagerWidget';

/** Shows the page at once. If it needs consents, the questions open as an overlay, and the page keeps its state. */
export function ConsentGate({ name, children }: { name: string; children: ReactNode }) {
  const route = consentKey(name);
  const [isCovered, setCovered] = useState(false);
  const [Manager, setManager] = useState<ComponentType<ComponentProps<typeof ModuleManagerWidget>> | null>(null);
  useEffect(() => {
    // Loaded only when needed: few pages ask for consents.
    if (!route) return;
    import('./ModuleManagerWidget').then(
      (code) => setManager(() => code.ModuleManagerWidget),
      (error) => LogUtils.log('module_consents', error),
    );
  }, [route]);
  return (
    <>
      <Inert isCovered={isCovered}>{children}</Inert>
      {route && Manager && <Manager route={route} onAsking={setCovered} />}
    </>
  );
}

/** For a step that tells a partner who she is before its page opens. */
ConsentGate.askFirst = async (name: string) => {
  const route = consentKey(name);
  return route === null ? 'nothing asked' : (await import('./ModuleManagerWidget')).askFirst(route);
};
