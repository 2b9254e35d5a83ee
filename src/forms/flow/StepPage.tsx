import { use } from 'react';
import { BlocksPage, type BlocksPageProps } from '../blocks/BlocksPage';
import { StepTitleWidget } from '../blocks/StepTitleWidget';
import { FrameContext } from './Flow';

interface Props extends Omit<BlocksPageProps, 'title' | 'header' | 'onNext'> {
  /** What the page asks. */
  heading: string;
  description?: string | null;
  /** By default the flow's title. */
  title?: string;
  /** Replaces the default, which opens the next page of the flow. */
  onNext?: () => unknown;
}

/** One page of a `Flow`. The next one opens above it, so that "back" finds this one as it was. */
export function StepPage({ heading, description, canGoOn = true, children, ...page }: Props) {
  const frame = use(FrameContext);
  if (!frame) throw new Error('A StepPage belongs into a Flow');
  const { title, step, totalSteps, next, isComplete, header } = frame;
  return (
    <BlocksPage
      title={title}
      onNext={next}
      {...page}
      canGoOn={canGoOn && isComplete}
      header={<StepTitleWidget step={step} totalSteps={totalSteps} title={heading} subtitle={description} />}
    >
      {header}
      {children}
    </BlocksPage>
  );
}
