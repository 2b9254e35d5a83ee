import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Constants } from '../../core/Constants';
import { waitAtMost } from '../../core/utils';
import { LifeCycleWidget } from '../../kit/LifeCycleWidget';
import { LoadingWidget } from '../../kit/loading/LoadingWidget';
import { column } from '../../kit/theme/layout';
import { AskUserCard } from './AskUserCard';
import type { AskUserData, AskUserItem } from './AskUserData';
import { checkAskUserStatus, getAskUserData } from './askUser';

/** One slow answer must not keep the other tasks from the member. */
const PATIENCE = 10_000;

/** The tasks that are left, and those with one of the `tapped` actions that have been done meanwhile. */
async function loadTasks(tapped: ReadonlySet<string | null>): Promise<AskUserData | null> {
  const data = await getAskUserData();
  if (!data) return null;
  await Promise.all(data.items.map((item) => waitAtMost(PATIENCE, checkAskUserStatus(item))));
  data.items = data.items.filter((item) => !item.done || tapped.has(item.action));
  return data;
}

/** The card of tasks on the home page; nothing without a task. It loads again when the member comes back from one. */
export function AskUserWidget() {
  const [data, setData] = useState<AskUserData | 'loading' | null>(null);
  const [hasTapped, setHasTapped] = useState(false);
  const tapped = useRef(new Set<string | null>());
  const wasHidden = useRef(false);

  const load = useCallback(() => void loadTasks(tapped.current).then(setData), []);
  useEffect(load, [load]);
  const loadOnReturn = (share: number) => {
    if (share === 0) wasHidden.current = true;
    if (share < 1 || !wasHidden.current) return;
    wasHidden.current = false;
    setHasTapped(false);
    setData('loading');
    load();
  };
  const noteTap = (item: AskUserItem) => {
    setHasTapped(true);
    if (item.required) tapped.current.add(item.action);
  };

  if (data === 'loading') {
    return (
      <View style={[column(), styles.space, { height: Constants.maxWidth }]}>
        <LoadingWidget />
      </View>
    );
  }
  if (!data || data.items.length === 0) return null;
  return (
    <LifeCycleWidget style={[column(), styles.space]} onVisibilityChanged={hasTapped ? loadOnReturn : undefined}>
      <AskUserCard data={data} onTap={noteTap} />
    </LifeCycleWidget>
  );
}

const styles = StyleSheet.create({ space: { padding: 10 } });
