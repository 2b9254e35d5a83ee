import type { ComponentProps } from 'react';
import type { Standing, StatusTag } from '../../kit/StatusTag';
import type { HealthStoryBloc } from './HealthStoryBloc';

/** One line under a story. */
export interface StorySubItem {
  title: string | null;
  subtitle1?: string | null;
  subtitle2?: string | null;
  /** What its last word means: the word takes the colour, and the amount before it the weight. */
  standing?: Standing;
  /** Colour of its mark: something is settled, or it is still open. */
  color?: 'color2' | 'accent3';
  /** Labels of pills that stand in place of the second line, such as the documents of a consultation. */
  items?: readonly string[];
  /** Opens what a pill stands for. Two pills may bear the same label. */
  callback?: (bloc: HealthStoryBloc, pill: number) => unknown;
}

/** Something that happened, as the timeline tells it. */
export interface StoryItem {
  title: string | null;
  /** What it says, under its title. */
  text?: string | null;
  subtitle1?: string | null;
  subtitle2?: string | null;
  /** What was paid. */
  amount?: string | null;
  /** How it stands, in icon and word. */
  status?: ComponentProps<typeof StatusTag>;
  /** Does not stand on the story, but finds it. */
  keyword?: string | null;
  /** The time of the event. Newest first. */
  timestamp: number;
  items?: readonly StorySubItem[];
  /** Addresses of pictures, which stand above the story. */
  images?: readonly (string | null)[];
  /** Opens the story, if there is more to see. */
  callback?: (bloc: HealthStoryBloc) => unknown;
}
