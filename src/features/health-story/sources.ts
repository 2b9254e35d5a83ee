import type { DateRange } from '../../core/days';
import type { DependantCode } from '../../core/memberNumber';
import type { StoryItem } from './StoryItem';

export interface StoryRun {
  /** Null: the source's default period. */
  dateRange: DateRange | null;
  /** The keys of the chosen sources. Empty means all. */
  types: readonly string[];
  /** For authorisations. Default: the signed-in member. */
  beneficiaryNumber?: DependantCode;
}

/** Loads the stories of one kind. */
export type StorySource = (run: StoryRun) => Promise<StoryItem[]>;

/** All sources by key. `app/wiring.ts` registers them. Each is imported on first use. */
export const storySources = new Map<string, () => Promise<StorySource>>();
