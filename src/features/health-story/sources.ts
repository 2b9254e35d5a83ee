import type { DateRange } from '../../forms/pickers/DateRange';
import type { StoryItem } from './StoryItem';

/** What a source is asked for. */
export interface StoryRun {
  /** Null: the source's own period. */
  dateRange: DateRange | null;
  /** The keys of the chosen sources; none means all. */
  types: readonly string[];
  /** Whose authorisations; without it the signed-in person's. */
  beneficiaryNumber?: string;
}

/** Tells the stories of one kind. Rejects when they cannot be had. */
export type StorySource = (run: StoryRun) => Promise<StoryItem[]>;

/** Every source by its key, in the order in which they are asked. `app/wiring.ts` joins them; their code comes when asked. */
export const storySources = new Map<string, () => Promise<StorySource>>();
