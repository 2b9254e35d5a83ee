import { useEffect, useState } from 'react';
import { LogUtils } from '../../core/log/LogUtils';
import { list, nested, record, text, whole } from '../../core/records';
import { configuration } from '../../core/Variables';
import { sourceOf } from '../../kit/drawings/Picture';
import { Introduction, type IntroductionPage } from '../../kit/Introduction';

class IntroductionText extends record({ imageUrl: text, title: text, subtitle: text, order: whole }) {}

/** Uses the app's own picture if the end of the address names one, otherwise the address itself. */
function pictureOf(imageUrl: string | null) {
  const name = imageUrl?.split(`${configuration().scheme?.toLowerCase()}_`).at(-1);
  return (name?.includes('http') ? undefined : sourceOf(`assets/images/${name}`)) ?? sourceOf(imageUrl ?? '');
}

/** Returns an empty list if the edition's introduction can't be read. */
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

/** Shown on the first start. Skipped if the edition has no introduction. */
export function OnboardingIntro({ onDone }: { onDone: () => void }) {
  const [pages] = useState(readIntroductions);
  const isEmpty = pages.length === 0;
  useEffect(() => {
    if (isEmpty) onDone();
  }, [isEmpty, onDone]);
  return <Introduction pages={pages} onDone={onDone} />;
}
