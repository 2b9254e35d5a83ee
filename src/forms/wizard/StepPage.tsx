import { useState } from 'react';
import type { Flow } from '../flow/Flow';
import { BlocksPage, type BlocksPageProps } from './BlocksPage';
import { StepTitleWidget } from './StepTitleWidget';

export interface StepProps<S extends string> extends Omit<BlocksPageProps, 'title' | 'header' | 'onNext'> {
  /** The flow that the page belongs to. */
  way: Pick<Flow<never, S>, 'title' | 'placeOf' | 'next'>;
  /** The page's name in the flow. */
  name: NoInfer<S>;
  /** What the page asks. */
  heading: string;
  description?: string | null;
  /** By default the flow's title. */
  title?: string;
  /** Replaces the default, which opens the next page of the flow. */
  onNext?: () => unknown;
}

/** One page of a `Flow`. The next one opens above it, so that "back" finds this one as it was. */
export function StepPage<S extends string>({ way, name, heading, description, ...page }: StepProps<S>) {
  // The page keeps its number, because the answers that it depends on are cleared once they are accepted.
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
