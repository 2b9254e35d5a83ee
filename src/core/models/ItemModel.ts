import type { ReactNode } from 'react';

/** One item of a list, menu, row of buttons or carousel. */
export interface ItemModel {
  title: string;
  /** One of `icons`. */
  icon?: number;
  description?: string;
  /** What a tap opens, or the label of the item's button: it depends on the list. */
  action?: string;
  /** A text that contains "http" is an address; any other is the name of a picture in the app. */
  imageUrl?: string;
  /** A small picture at the start of a row, instead of the icon. Named like `imageUrl`. */
  imageIconUrl?: string;
  callback?: () => void;
  /** Renders instead of the standard row. */
  widget?: () => ReactNode;
}
