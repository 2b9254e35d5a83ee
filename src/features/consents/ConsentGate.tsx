import { type ComponentProps, type ComponentType, type ReactNode, useCallback, useEffect, useState } from 'react';
import { LogUtils } from '../../core/log/LogUtils';
import { Nav } from '../../core/Nav';
import { onMemberChange } from '../../core/session';
import { ComingPage } from '../../kit/TablePage';
import { consentKey } from './consentKey';
import type { ModuleManagerWidget } from './ModuleManagerWidget';

/** Pages that open after `askFirst`. They don't ask again. */
const askedBefore = new Set<string>();
onMemberChange(() => askedBefore.clear());

/** Opens a page once the consents that it needs were asked for. Until then it can tell no partner who she is. */
export function ConsentGate({ name, children }: { name: string; children: ReactNode }) {
  // Newer settings of the edition may arrive while the page is open.
  const [route] = useState(() => (askedBefore.has(name) ? null : consentKey(name)));
  const [isOpen, setOpen] = useState(route === null);
  const open = useCallback(() => setOpen(true), []);
  const [Manager, setManager] = useState<ComponentType<ComponentProps<typeof ModuleManagerWidget>> | null>(null);
  useEffect(() => {
    // Loaded only when needed: few pages ask for consents.
    if (route === null) return;
    import('./ModuleManagerWidget').then(
      (code) => setManager(() => code.ModuleManagerWidget),
      (error) => {
        void LogUtils.log('module_consents', error);
        open();
      },
    );
  }, [route, open]);
  if (isOpen) return children;
  return Manager && route ? <Manager route={route} onOver={open} /> : <ComingPage />;
}

/** Whether the edition asks for consents before this page. */
ConsentGate.guards = (name: string): boolean => consentKey(name) !== null;

/** For a step that tells a partner who she is before its page opens. */
ConsentGate.askFirst = async (name: string) => {
  askedBefore.add(name);
  const route = consentKey(name);
  if (route === null) return 'nothing asked';
  const code = await Nav.prepare(() => import('./ModuleManagerWidget'));
  return code ? code.askFirst(route) : 'left';
};
