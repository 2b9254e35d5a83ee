import { useEffect, useState } from 'react';
import { LogUtils } from '../../core/log/LogUtils';
import { list, nested, record, text, whole } from '../../core/records';
import { configuration } from '../../core/Variables';
import { sourceOf } from '../../kit/drawings/Picture';
import { Introduction, type IntroductionPage } from '../../kit/Introduction';

class IntroductionText extends record({ imageUrl: text, title: text, subtitle: text, order: whole }) {}

/** The end of the address names one of the app's own pictures; where the app has none, the address itself is shown. */
function pictureOf(imageUrl: string | null) {
  const name = imageUrl?.split(`${configuration().scheme?.toLowerCase()}_`).at(-1);
  return (name?.includes('http') ? undefined : sourceOf(`assets/images/${name}`)) ?? sourceOf(imageUrl ?? '');
}

/** An edition without a readable introduction has none. */
function readIntroductions(): IntroductionPage[] {
  try {
    const pages = list(nested(IntroductionText)).read(configuration().style.onboarding, 'style.onboarding') ?? [];
    return pages.map(({ title, subtitle, imageUrl, order }) => ({
      title,
      text: subtitle,
      picture: pictureOf(imageUrl),
      isWordsFirst: order === 1,
    }));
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
