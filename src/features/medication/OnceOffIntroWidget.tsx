import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { LogUtils } from '../../core/log/LogUtils';
import { SecureData } from '../../core/stores/SecureData';
import { WaitingRows } from '../../kit/loading/WaitingRows';

/** Whether the introduction is due. From now on it counts as seen, also by somebody who leaves it half read. */
async function isFirstVisit(storageKey: string): Promise<boolean> {
  if ((await SecureData.getData(storageKey)) !== null) return false;
  await SecureData.saveData(storageKey, '1');
  return true;
}

interface Props {
  /** Under which the phone remembers that the introduction was shown. */
  storageKey: string;
  /** Draws the introduction, which calls back when the member has done with it. */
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
        // A phone that cannot remember would show it each time.
        void LogUtils.log('once_off_intro', error);
        showContent();
      },
    );
  }, [storageKey, showContent]);
  // The content would flash up before the introduction.
  if (shown === 'nothing') return <WaitingRows />;
  return shown === 'intro' ? intro(showContent) : children;
}
