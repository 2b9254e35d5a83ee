import type { ReactNode } from 'react';
import { Observer } from '../../core/Observer';
import { onMemberChange } from '../../core/session';

export interface SheetContent {
  title: string;
  /** What a screen reader calls a sheet whose title is empty. */
  label?: string;
  /** Above the title. */
  icon?: ReactNode;
  content: (close: () => void) => ReactNode;
}

/** The sheet over the pages, and what to call once it has gone; null while there is none. */
export const openSheet = new Observer<(SheetContent & { closed: () => void }) | null>(null);

onMemberChange(() => openSheet.setValue(null));

/**
 * Opens a sheet that belongs to no page: what opened it may be drawn anew or go, and what was typed stays. Ends once the
 * sheet is closed, however that was.
 */
export const showSheet = (sheet: SheetContent): Promise<void> =>
  new Promise((closed) => openSheet.setValue({ ...sheet, closed }));
