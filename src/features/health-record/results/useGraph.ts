import type { GraphRange } from '../../../clients/health-record/GraphRange';
import { type GraphName, getIndications } from '../../../clients/health-record/indications';
import { today } from '../../../core/days';
import { preload, useLoaded } from '../../../kit/Load';

/** The day is part of the request, so that "today" reloads after midnight. */
const graphOf = (graph: GraphName, dateType: GraphRange) => ({ graph, dateType, day: today() });

export const useGraph = (graph: GraphName, range: GraphRange) => useLoaded(getIndications, graphOf(graph, range));

/** Preloads a graph, so that its tab opens with values. */
export const preloadGraph = (graph: GraphName, range: GraphRange): void =>
  void preload(getIndications, graphOf(graph, range)).catch(() => {});
