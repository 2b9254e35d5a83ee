import type { ReactElement, ReactNode } from 'react';
import { onMemberChange } from '../../core/session';
import { Sheet } from '../Sheet';
import { above } from './above';

export interface SheetContent {
  title: string;
  /** What a screen reader calls a sheet whose title is empty. */
  label?: string;
  /** Above the title. */
  icon?: ReactNode;
  content: (close: () => void) => ReactNode;
}

onMemberChange(() => above.sheet.setValue(null));

/**
 * Opens a sheet that belongs to no page: what opened it may be drawn anew or go, and what was typed stays. Ends once the
 * sheet is closed, however that was.
 */
export const showSheet = ({ content, ...head }: SheetContent): Promise<void> =>
  new Promise((closed) => {
    const close = () => {
      // It may have opened the next one: that stays.
      if (above.sheet.latest === sheet) above.sheet.setValue(null);
      closed();
    };
    const sheet: ReactElement = (
      <Sheet key={above.sheet.version} {...head} onClose={close}>
        {content(close)}
      </Sheet>
    );
    above.sheet.setValue(sheet);
  });
