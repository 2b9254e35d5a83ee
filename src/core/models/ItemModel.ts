import type { ReactNode } from 'react';

/** One item of a list, menu, row of buttons or carousel. */
export interface ItemModel {
  title: string;
  /** One of `icons`. */
  icon?: number;
  description?: string;
  /** What a tap opens, or the caption of the item's button: the showing list decides. */
  action?: string;
  /** A picture: a text that contains "http" is fetched, any other names one of the app's own. */
  imageUrl?: string;
  /** A small picture at the head of a row, in place of the icon; named as `imageUrl` is. */
  imageIconUrl?: string;
  callback?: () => void;
  /** Draws a control of its own in place of the standard row. */
  widget?: () => ReactNode;
}
