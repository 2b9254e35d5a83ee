import { useFocusEffect } from '@react-navigation/native';
import { type ReactElement, useState } from 'react';
import type { PurselyStatusAdaptor } from '../../clients/administrator/wallet/PurselyStatus';
import { useObserver } from '../../core/Observer';
import { type Loaded, LoadState } from '../../kit/Load';
import { PurselyBloc } from './PurselyBloc';

/** Pages that open together share what was read within this time. */
const MOMENT = 2_000;

const isOld = (status: Loaded<PurselyStatusAdaptor>, now: number): boolean =>
  typeof status !== 'string' && now - status.readAt > MOMENT;

/** Money may have moved since the last page was in sight, also from another phone. */
function refresh(): void {
  const { latest } = PurselyBloc.statusObserver;
  if (typeof latest === 'string' || isOld(latest, performance.now())) void PurselyBloc.refresh();
}

/** How vault and wallet stand, on all pages at once: read anew whenever one of them comes in sight. */
export function useVaultStatus(): Loaded<PurselyStatusAdaptor> {
  const [opened] = useState(() => performance.now());
  useFocusEffect(refresh);
  const status = useObserver(PurselyBloc.statusObserver);
  // It is about to be read anew: figures would come, go and come again.
  return isOld(status, opened) ? 'loading' : status;
}

interface Props {
  /** Whether the balance of the wallet is shown too, which has a source of its own. */
  needsBalance?: boolean;
  children: (status: PurselyStatusAdaptor) => ReactElement;
}

/** Shows figures that were read; until then, why there are none. */
export function VaultStatus({ needsBalance, children }: Props) {
  const status = useVaultStatus();
  const state = typeof status === 'string' ? status : needsBalance && status.walletBalance === null ? 'failed' : null;
  if (state === null) return children(status as PurselyStatusAdaptor);
  return <LoadState state={state} onRetry={() => void PurselyBloc.vaultStatus()} />;
}
