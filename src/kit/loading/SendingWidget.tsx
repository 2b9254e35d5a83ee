import { type ComponentProps, useEffect, useState } from 'react';
import { getString } from '../../core/Variables';
import { LoadingWidget } from './LoadingWidget';

/** On a dead connection an answer may take minutes. */
const LONG = 10_000;

interface Props extends Pick<ComponentProps<typeof LoadingWidget>, 'text' | 'isOver' | 'atOnce'> {
  onLeave: () => void;
}

/** For what cannot be taken back: whoever has waited long may leave, as she is told all the same what became of it. */
export function SendingWidget({ onLeave, ...waiting }: Props) {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), LONG);
    return () => clearTimeout(timer);
  }, []);
  if (!isLong || waiting.isOver) return <LoadingWidget {...waiting} />;
  const news = 'This takes longer than usual. You need not wait here: we will tell you what became of it.';
  return <LoadingWidget text={news} cancelText={getString().back} onCancel={onLeave} />;
}
