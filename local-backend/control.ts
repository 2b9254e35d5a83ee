import type { OutgoingHttpHeaders } from 'node:http';
import { type Incoming, json, open, pathOf, type Reply, type Route } from './router.ts';
import { createWorld, type World } from './world.ts';

/** The state of one running server: its data, the planned replies and the requests so far. */
export interface ServerState {
  world: World;
  plannedReplies: PlannedReply[];
  requests: Incoming[];
  /** Each sends a reply that was planned with `hold`. */
  held: (() => void)[];
}

/** Replaces a reply. Without `status` and `body` the real reply is sent, with `headers` added. */
export interface PlannedReply {
  /** Default: any method. */
  method?: string;
  /** With or without the query. Each `*` matches any text, also across slashes. */
  path: string;
  status?: number;
  headers?: OutgoingHttpHeaders;
  /** Sent as text if it is a string, else as JSON. */
  body?: unknown;
  /** In milliseconds. */
  delay?: number;
  /** Waits for `POST /release`. */
  hold?: boolean;
  /** How many requests get it. Default: all until the next reset. */
  times?: number;
  /** Closes the connection without a reply. */
  drop?: boolean;
  /** Processes the request all the same. Only its reply is replaced or lost. */
  works?: boolean;
}

export function createState(): ServerState {
  return { world: createWorld(), plannedReplies: [], requests: [], held: [] };
}

/** Routes that control the server, for tests and for trying out failures. */
export function controlRoutes(state: ServerState): Route[] {
  return [
    open('POST', '/reset', () => {
      Object.assign(state, createState());
      return done;
    }),
    open('POST', '/config', ({ body }) => {
      state.world.configurationPatches.push(JSON.parse(body));
      return done;
    }),
    // The latest plan wins. An empty list removes all plans.
    open('POST', '/replies', ({ body }) => {
      const planned: PlannedReply[] = [JSON.parse(body)].flat();
      if (planned.some(({ path }) => !/^[/*]/.test(path)))
        return json({ error: 'Each reply needs a "path" that starts with "/"' }, 400);
      state.plannedReplies = planned.length > 0 ? [...planned, ...state.plannedReplies] : [];
      return done;
    }),
    // From now on no reply waits. Fails when none does, so that nobody believes to have seen a late reply.
    open('POST', '/release', () => {
      if (state.held.length === 0) return json({ error: 'No reply is held' }, 409);
      for (const planned of state.plannedReplies) planned.hold = false;
      for (const send of state.held.splice(0)) send();
      return done;
    }),
    open('GET', '/requests', () => json(state.requests)),
  ];
}

/** The planned reply for this request. Counts it as used. */
export function takePlannedReply(state: ServerState, incoming: Incoming): PlannedReply | undefined {
  const planned = state.plannedReplies.find((candidate) => isFor(candidate, incoming) && candidate.times !== 0);
  if (planned?.times) planned.times -= 1;
  return planned;
}

export function plannedAnswer({ status, headers, body }: PlannedReply, real: () => Reply): Reply {
  if (status === undefined && body === undefined) {
    const reply = real();
    return { ...reply, headers: { ...reply.headers, ...headers } };
  }
  const isText = typeof body === 'string';
  return {
    status: status ?? 200,
    headers: { 'content-type': `${isText ? 'text/plain' : 'application/json'}; charset=utf-8`, ...headers },
    body: isText ? body : JSON.stringify(body ?? {}),
  };
}

function isFor({ method, path }: PlannedReply, incoming: Incoming): boolean {
  if (method && method.toUpperCase() !== incoming.method) return false;
  const pattern = path.replace(/[^\w/*]/g, '\\$&').replaceAll('*', '.*');
  return [incoming.path, pathOf(incoming)].some((asked) => new RegExp(`^${pattern}$`).test(asked));
}

const done: Reply = { status: 204, headers: {}, body: '' };
