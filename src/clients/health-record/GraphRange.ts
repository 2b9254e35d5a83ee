/** How far back a graph goes, as the health record names it. */
export const graphRanges = ['today', 'week', 'threeMonths', 'sixMonths', 'year'] as const;

export type GraphRange = (typeof graphRanges)[number];
