import type { ComponentProps, ReactNode } from 'react';
import { Sheet } from '../Sheet';
import { openOverlay } from './overlays';

export interface SheetContent extends Omit<ComponentProps<typeof Sheet>, 'onClose' | 'children'> {
  content: (close: () => void) => ReactNode;
}

/**
 * Opens a sheet that belongs to no page. It keeps what was typed, even if the page rerenders or closes. Resolves when
 * the sheet is closed.
 */
export const showSheet = ({ content, ...head }: SheetContent): Promise<void> =>
  new Promise((closed) =>
    openOverlay('sheet', (close) => {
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
