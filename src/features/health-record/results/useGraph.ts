import type { GraphRange } from '../../../clients/health-record/GraphRange';
import { type Graph, getIndications } from '../../../clients/health-record/indications';
import { today } from '../../../forms/pickers/days';
import { loadAhead, useLoaded } from '../../../kit/Load';

/** Each day asks for another graph: what was "today" is yesterday by then. */
const graphOf = (graph: Graph, dateType: GraphRange) => ({ graph, dateType, day: today() });

/** What was measured over a time, as it is now. */
export const useGraph = (graph: Graph, range: GraphRange) => useLoaded(getIndications, graphOf(graph, range), 'live');

/** It will open with its values. */
export const loadGraphAhead = (graph: Graph, range: GraphRange): void =>
  void loadAhead(getIndications, graphOf(graph, range)).catch(() => {});
