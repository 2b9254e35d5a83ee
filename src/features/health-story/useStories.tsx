import { useEffect, useEffectEvent, useState } from 'react';
import { useObserver } from '../../core/Observer';
import { type Loaded, useLoaded } from '../../kit/Load';
import type { HealthStoryBloc } from './HealthStoryBloc';
import type { StoryItem } from './StoryItem';
import { type StoryRun, storySources } from './sources';

interface SourceRun extends StoryRun {
  key: string;
}

/** The stories of one source, newest first. */
async function getStories({ key, ...run }: SourceRun): Promise<StoryItem[] | null> {
  const source = await storySources.get(key)?.();
  const stories = await source?.(run);
  return stories?.sort((one, other) => other.timestamp - one.timestamp) ?? null;
}

interface Answer {
  loaded: Loaded<StoryItem[]>;
  tryAgain: () => void;
}

/** Loads one source, and draws nothing. */
function Source({ run, onAnswer }: { run: SourceRun; onAnswer: (answer: Answer) => void }) {
  const [loaded, tryAgain] = useLoaded(getStories, run);
  const tell = useEffectEvent(onAnswer);
  useEffect(() => tell({ loaded, tryAgain }), [loaded, tryAgain]);
  return null;
}

/** Loads each chosen source by itself, so that a slow one doesn't delay the others. `loaders` belong on the page. */
export function useStories({ period, beneficiaryNumber }: HealthStoryBloc, types: readonly string[]) {
  const dateRange = useObserver(period);
  /** In the order in which they came, so that no story moves when another source answers. */
  const [answers, setAnswers] = useState<ReadonlyMap<string, Answer>>(new Map());
  const keys = [...storySources.keys()].filter((key) => types.length === 0 || types.includes(key));
  const loaders = keys.map((key) => {
    const take = (answer: Answer) =>
      setAnswers((all) => {
        const isFirst = typeof all.get(key)?.loaded === 'string';
        return new Map([...all].filter(([other]) => !isFirst || other !== key)).set(key, answer);
      });
    return <Source key={key} run={{ key, dateRange, types, beneficiaryNumber }} onAnswer={take} />;
  });
  const told = [...answers].map(([key, answer]) => ({ key, ...answer }));
  return {
    loaders,
    isLoading: keys.some((key) => (answers.get(key)?.loaded ?? 'loading') === 'loading'),
    stories: told.flatMap(({ loaded }) => (typeof loaded === 'string' ? [] : loaded)),
    failed: told.flatMap(({ loaded, ...source }) =>
      typeof loaded === 'string' && loaded !== 'loading' ? { ...source, trouble: loaded } : [],
    ),
  };
}
