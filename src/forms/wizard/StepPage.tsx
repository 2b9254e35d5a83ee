import { useState } from 'react';
import type { Flow } from '../flow/Flow';
import { BlocksPage, type BlocksPageProps } from './BlocksPage';
import { StepTitleWidget } from './StepTitleWidget';

export interface StepProps<S extends string> extends Omit<BlocksPageProps, 'title' | 'header' | 'onNext'> {
  /** The flow that the page belongs to. */
  way: Pick<Flow<never, S>, 'title' | 'placeOf' | 'next'>;
  /** The page's own name there. */
  name: NoInfer<S>;
  /** What the page asks. */
  heading: string;
  description?: string | null;
  /** Where it is not the flow's. */
  title?: string;
  /** What else happens before the next page opens. */
  onNext?: () => unknown;
}

/** One page of a `Flow`, which numbers it. The next one opens above it, so "back" finds it as it was left. */
export function StepPage<S extends string>({ way, name, heading, description, ...page }: StepProps<S>) {
  // It keeps the number that it was opened with: once the answers are accepted, they are gone.
  const [place] = useState(() => way.placeOf(name));
  return (
    <BlocksPage
      title={way.title}
      onNext={() => way.next(name)}
      {...page}
      header={<StepTitleWidget {...place} title={heading} subtitle={description} />}
    />
  );
}
