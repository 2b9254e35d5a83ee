import { type ComponentProps, useEffect, useState } from 'react';
import { usePage } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { LoadingWidget } from './LoadingWidget';

/** After this long the member may leave the page. On a dead connection an answer can take minutes. */
const LONG = 10_000;

type Props = Pick<ComponentProps<typeof LoadingWidget>, 'text' | 'isOver' | 'atOnce'>;

/** The spinner for a request that can't be undone. After a while it offers to leave the page; the result is still reported. */
export function SendingWidget(waiting: Props) {
  const { close } = usePage();
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), LONG);
    return () => clearTimeout(timer);
  }, []);
  if (!isLong || waiting.isOver) return <LoadingWidget {...waiting} />;
  const news = 'This takes longer than usual. You need not wait here: we will tell you what became of it.';
  return <LoadingWidget text={news} cancelText={getString().back} onCancel={() => close()} />;
}
