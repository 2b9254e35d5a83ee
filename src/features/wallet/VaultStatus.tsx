import { useFocusEffect } from '@react-navigation/native';
import { type ReactElement, useState } from 'react';
import type { PurselyStatusAdaptor } from '../../clients/administrator/wallet/PurselyStatus';
import { useRefetch } from '../../core/invalidate';
import { useObserver } from '../../core/Observer';
import { type Loaded, LoadState } from '../../kit/Load';
import { useRowGuard } from '../../kit/TapGuard';
import { PurselyBloc } from './PurselyBloc';

/** Pages that open within this time share one load, in milliseconds. */
const MOMENT = 2_000;

const isOld = (status: Loaded<PurselyStatusAdaptor>, now: number): boolean =>
  typeof status !== 'string' && now - status.readAt > MOMENT;

/** Reloads a stale status: money may have moved, even from another phone. */
function refresh(): void {
  const { latest } = PurselyBloc.statusObserver;
  if (typeof latest === 'string' || isOld(latest, performance.now())) void PurselyBloc.refresh();
}

/** The status of vault and wallet, shared by all pages. Reloads when a page comes into view. */
export function useVaultStatus(): Loaded<PurselyStatusAdaptor> {
  const [opened] = useState(() => performance.now());
  useFocusEffect(refresh);
  useRefetch(() => void PurselyBloc.refresh());
  const status = useObserver(PurselyBloc.statusObserver);
  // A stale status is about to reload. Showing it first would flicker.
  return isOld(status, opened) ? 'loading' : status;
}

interface Props {
  /** Also require the wallet's balance, which is loaded separately. */
  needsBalance?: boolean;
  children: (status: PurselyStatusAdaptor) => ReactElement;
}

/** Shows the loading state or an error until the status is there. */
export function VaultStatus({ needsBalance, children }: Props) {
  const status = useVaultStatus();
  const isMissing = typeof status !== 'string' && needsBalance && status.walletBalance === null;
  const shown = isMissing ? 'failed' : status;
  // An error is taller than a balance, so the rows below move.
  useRowGuard([typeof shown === 'string' ? shown : 'known']);
  if (typeof shown !== 'string') return children(shown);
  return <LoadState state={shown} onRetry={() => void PurselyBloc.vaultStatus()} />;
}
