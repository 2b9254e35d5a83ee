import type { KeyMap } from '../../core/records';
import { stringToBase64 } from '../../core/utils';
import { configuration } from '../../core/Variables';

/** Whether the edition has this template, and the service that fills it. */
export const canMerge = (template: string | null): boolean => Boolean(template && configuration().htmlMergeUrl);

/** The URL of a page that a service of the scheme creates from a template and the member's data. */
export const mergedAddress = (template: string | null, data: KeyMap): string =>
  `${configuration().htmlMergeUrl}?data=${stringToBase64(JSON.stringify(data))}&url=${template}`;
