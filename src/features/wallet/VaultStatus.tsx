import { type ReactElement, useEffect } from 'react';
import type { PurselyStatusAdaptor } from '../../clients/administrator/wallet/PurselyStatus';
import { useObserver } from '../../core/Observer';
import { type Loaded, LoadState } from '../../kit/Load';
import { PurselyBloc } from './PurselyBloc';

/** How vault and wallet stand, on all pages at once. */
export function useVaultStatus(): Loaded<PurselyStatusAdaptor> {
  const status = useObserver(PurselyBloc.statusObserver);
  const isUnread = status === 'loading';
  useEffect(() => void PurselyBloc.look(), []);
  useEffect(() => {
    if (isUnread) void PurselyBloc.begin();
  }, [isUnread]);
  return status;
}

interface Props {
  /** Whether the balance of the wallet is shown too, which has a source of its own. */
  needsSavings?: boolean;
  children: (status: PurselyStatusAdaptor) => ReactElement;
}

/** Shows figures that were read; until then, why there are none. */
export function VaultStatus({ needsSavings, children }: Props) {
  const status = useVaultStatus();
  const state = typeof status === 'string' ? status : needsSavings && status.savings === null ? 'failed' : null;
  if (state === null) return children(status as PurselyStatusAdaptor);
  return <LoadState state={state} onRetry={() => void PurselyBloc.vaultStatus()} />;
}
