import type { GraphRange } from '../../../clients/health-record/GraphRange';
import { type Graph, getIndications, type IndicationModel } from '../../../clients/health-record/indications';
import { measured } from '../../../clients/health-record/kinds';
import { loadAhead, useLoaded } from '../../../kit/Load';

interface Asked {
  graph: Graph;
  dateType: GraphRange;
}

async function getGraph(of: Asked, signal?: AbortSignal): Promise<IndicationModel> {
  const { dataPoints } = await getIndications(of, signal);
  return { dataPoints: dataPoints.map(measured) };
}

/** What was measured over a time. */
export const useGraph = (graph: Graph, dateType: GraphRange) => useLoaded(getGraph, { graph, dateType });

/** It will open with its values. */
export const loadGraphAhead = (graph: Graph, dateType: GraphRange): void =>
  void loadAhead(getGraph, { graph, dateType }).catch(() => {});
