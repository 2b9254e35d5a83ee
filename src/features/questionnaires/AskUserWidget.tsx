import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { checkAskUserStatus, getAskUserData } from '../../clients/product/askUser';
import type { AskUserData, AskUserItem } from '../../clients/product/askUser/AskUserData';
import { useRefetch } from '../../core/invalidate';
import { waitAtMost } from '../../core/utils';
import { column } from '../../kit/theme/layout';
import { AskUserCard } from './AskUserCard';
import { LifeCycleWidget } from './LifeCycleWidget';

/** A slow status request must not delay the other tasks. */
const TIMEOUT = 10_000;

/** The open tasks, and finished ones whose action is in `tapped`. */
async function loadTasks(tapped: ReadonlySet<string | null>): Promise<AskUserData | null> {
  const data = await getAskUserData();
  if (!data) return null;
  await Promise.all(data.items.map((item) => waitAtMost(TIMEOUT, checkAskUserStatus(item))));
  data.items = data.items.filter((item) => !item.done || tapped.has(item.action));
  return data;
}

/** The tasks on the home page. Reloads when the member comes back from one. */
export function AskUserWidget() {
  const [data, setData] = useState<AskUserData | null>(null);
  const [hasTapped, setHasTapped] = useState(false);
  const tapped = useRef(new Set<string | null>());
  const wasHidden = useRef(false);

  // Keeps the old card during a reload and after a failed one, so that the page doesn't jump.
  const load = useCallback(() => void loadTasks(tapped.current).then((tasks) => tasks && setData(tasks)), []);
  useEffect(load, [load]);
  // She may have answered from another page.
  useRefetch(load);
  const loadOnReturn = (share: number) => {
    if (share === 0) wasHidden.current = true;
    if (share < 1 || !wasHidden.current) return;
    wasHidden.current = false;
    setHasTapped(false);
    load();
  };
  const noteTap = (item: AskUserItem) => {
    setHasTapped(true);
    if (item.required) tapped.current.add(item.action);
  };

  if (!data || data.items.length === 0) return null;
  return (
    <LifeCycleWidget style={[column, styles.space]} onVisibilityChanged={hasTapped ? loadOnReturn : undefined}>
      <AskUserCard data={data} onTap={noteTap} />
    </LifeCycleWidget>
  );
}

const styles = StyleSheet.create({ space: { paddingHorizontal: 20, paddingTop: 10 } });
