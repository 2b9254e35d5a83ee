import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { LogUtils } from '../../core/log/LogUtils';
import { SecureData } from '../../core/stores/SecureData';
import { SkeletonRows } from '../../kit/loading/SkeletonRows';

/** Marks the introduction as seen right away, so that it does not return if the member leaves it early. */
async function isFirstVisit(storageKey: string): Promise<boolean> {
  if ((await SecureData.getData(storageKey)) !== null) return false;
  await SecureData.saveData(storageKey, '1');
  return true;
}

interface Props {
  /** The key in the store that marks the introduction as seen. */
  storageKey: string;
  /** Renders the introduction, which has to call `onDone` at the end. */
  intro: (onDone: () => void) => ReactNode;
  children: ReactNode;
}

/** Shows an introduction in place of its content, on the first visit only. */
export function OnceOffIntroWidget({ storageKey, intro, children }: Props) {
  const [shown, setShown] = useState<'nothing' | 'intro' | 'content'>('nothing');
  const showContent = useCallback(() => setShown('content'), []);
  useEffect(() => {
    isFirstVisit(storageKey).then(
      (isFirst) => setShown(isFirst ? 'intro' : 'content'),
      (error) => {
        // If the mark can't be stored, the introduction would return each time. So it is skipped.
        void LogUtils.log('once_off_intro', error);
        showContent();
      },
    );
  }, [storageKey, showContent]);
  // Avoids a flash of the content before the introduction.
  if (shown === 'nothing') return <SkeletonRows />;
  return shown === 'intro' ? intro(showContent) : children;
}
