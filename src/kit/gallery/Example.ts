import type { ReactElement } from 'react';

export interface Example {
  name: string;
  example: ReactElement;
  /** Shown on a dark background. */
  onDark?: boolean;
  /** Has its own padding at the sides. */
  isFlush?: boolean;
}
