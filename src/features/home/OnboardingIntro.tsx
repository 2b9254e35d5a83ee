import { useEffect, useState } from 'react';
import { LogUtils } from '../../core/log/LogUtils';
import { list, nested, record, text, whole } from '../../core/records';
import { configuration } from '../../core/Variables';
import { Introduction, type IntroductionPage } from '../../kit/Introduction';

class IntroductionText extends record({ title: text, subtitle: text, order: whole }) {}

/** An edition without a readable introduction has none. */
function readIntroductions(): IntroductionPage[] {
  try {
    const pages = list(nested(IntroductionText)).read(configuration().style.onboarding, 'style.onboarding') ?? [];
    return pages.map(({ title, subtitle, order }) => ({ title, text: subtitle, isWordsFirst: order === 1 }));
  } catch (error) {
    void LogUtils.log('config', error);
    return [];
  }
}

/** What the app is for, told to whoever opens it for the first time. */
export function OnboardingIntro({ onDone }: { onDone: () => void }) {
  const [pages] = useState(readIntroductions);
  const isEmpty = pages.length === 0;
  useEffect(() => {
    if (isEmpty) onDone();
  }, [isEmpty, onDone]);
  return <Introduction pages={pages} onDone={onDone} />;
}
