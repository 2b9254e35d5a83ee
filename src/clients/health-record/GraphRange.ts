/** How far back a graph goes, in the health record's own terms. */
export const graphRanges = ['today', 'week', 'threeMonths', 'sixMonths', 'year'] as const;

export type GraphRange = (typeof graphRanges)[number];
