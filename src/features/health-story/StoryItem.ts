import type { ComponentProps } from 'react';
import type { StatusKind, StatusTag } from '../../kit/StatusTag';
import type { HealthStoryBloc } from './HealthStoryBloc';

/** One line below a story. */
export interface StorySubItem {
  title: string | null;
  subtitle1?: string | null;
  subtitle2?: string | null;
  /** Set for lines about money: `subtitle1` is the amount charged, `subtitle2` the status, in the colour of this value. */
  standing?: StatusKind;
  /** The colour of the dot: "color2" for settled, "accent3" for open. */
  color?: 'color2' | 'accent3';
  /** Labels of buttons that replace the second line, such as the documents of a consultation. */
  items?: readonly string[];
  /** Receives the index of the tapped button, because two may have the same label. */
  callback?: (bloc: HealthStoryBloc, pill: number) => unknown;
}

/** One event of the timeline. */
export interface StoryItem {
  title: string | null;
  /** The text below the title. */
  text?: string | null;
  subtitle1?: string | null;
  subtitle2?: string | null;
  /** The amount paid. */
  amount?: string | null;
  status?: ComponentProps<typeof StatusTag>;
  /** Not shown, but the filter searches it. */
  keyword?: string | null;
  /** The time of the event, for sorting. */
  timestamp: number;
  items?: readonly StorySubItem[];
  /** URLs of pictures, shown above the story. */
  images?: readonly (string | null)[];
  /** Opens the details, if there are any. */
  callback?: (bloc: HealthStoryBloc) => unknown;
}
