import type { GraphRange } from '../../../clients/health-record/GraphRange';
import { type Graph, getIndications, type IndicationModel } from '../../../clients/health-record/indications';
import { measured } from '../../../clients/health-record/kinds';
import { today } from '../../../forms/pickers/days';
import { loadAhead, useLoaded } from '../../../kit/Load';

/** Each day asks for another graph: what was "today" is yesterday by then. */
const graphOf = (graph: Graph, dateType: GraphRange) => ({ graph, dateType, day: today() });

async function getGraph(of: ReturnType<typeof graphOf>, signal?: AbortSignal): Promise<IndicationModel> {
  const { dataPoints } = await getIndications(of, signal);
  return { dataPoints: dataPoints.map(measured) };
}

/** What was measured over a time, as it is now. */
export const useGraph = (graph: Graph, range: GraphRange) => useLoaded(getGraph, graphOf(graph, range), 'live');

/** It will open with its values. */
export const loadGraphAhead = (graph: Graph, range: GraphRange): void =>
  void loadAhead(getGraph, graphOf(graph, range)).catch(() => {});
