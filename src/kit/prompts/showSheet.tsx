import type { ReactNode } from 'react';
import { Sheet } from '../Sheet';
import { openAbove } from './above';

export interface SheetContent {
  title: string;
  /** What a screen reader calls a sheet whose title is empty. */
  label?: string;
  /** Above the title. */
  icon?: ReactNode;
  content: (close: () => void) => ReactNode;
}

/**
 * Opens a sheet that belongs to no page: what opened it may be drawn anew or go, and what was typed stays. Ends once the
 * sheet is closed, however that was.
 */
export const showSheet = ({ content, ...head }: SheetContent): Promise<void> =>
  new Promise((closed) =>
    openAbove('sheet', (close) => {
      const end = () => {
        close();
        closed();
      };
      return (
        <Sheet {...head} onClose={end}>
          {content(end)}
        </Sheet>
      );
    }),
  );
