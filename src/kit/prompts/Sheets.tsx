import { useObserver } from '../../core/Observer';
import { Sheet } from '../Sheet';
import { openSheet } from './showSheet';

/** Draws the sheet of `showSheet`; stands once, above all pages. */
export function Sheets() {
  const sheet = useObserver(openSheet);
  if (!sheet) return null;
  const { content, closed, ...head } = sheet;
  const close = () => {
    // It may have opened the next one: that stays.
    if (openSheet.latest === sheet) openSheet.setValue(null);
    closed();
  };
  return (
    <Sheet key={openSheet.version} {...head} onClose={close}>
      {content(close)}
    </Sheet>
  );
}
