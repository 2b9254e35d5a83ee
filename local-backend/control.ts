import type { OutgoingHttpHeaders } from 'node:http';
import { type Incoming, json, open, pathOf, type Reply, type Route } from './router.ts';
import { createWorld, type World } from './world.ts';

/** One running back end: its world, the answers planned for it, and what it was asked. */
export interface Stage {
  world: World;
  plannedReplies: PlannedReply[];
  requests: Incoming[];
}

/** An answer in place of the real one. Without `status` and `body` the real one comes, late or with more headers. */
interface PlannedReply {
  /** Any method when left out. */
  method?: string;
  /** The path, with or without its query; `*` at the end stands for any rest. */
  path: string;
  status?: number;
  headers?: OutgoingHttpHeaders;
  /** Text as it stands; anything else goes out as JSON. */
  body?: unknown;
  /** Milliseconds to wait first. */
  delay?: number;
  /** How many requests get it; all until the next reset when left out. */
  times?: number;
  /** Breaks the connection. */
  drop?: boolean;
  /** The back end does what it was asked all the same: only its answer is another one, or lost. */
  works?: boolean;
}

export function createStage(): Stage {
  return { world: createWorld(), plannedReplies: [], requests: [] };
}

/** The routes with which tests, and people who try the app, shape the stage. */
export function controlRoutes(stage: Stage): Route[] {
  return [
    open('POST', '/reset', () => {
      Object.assign(stage, createStage());
      return done;
    }),
    open('POST', '/config', ({ body }) => {
      stage.world.configurationPatches.push(JSON.parse(body));
      return done;
    }),
    // The latest plan goes first; an empty list takes back all plans.
    open('POST', '/replies', ({ body }) => {
      const planned: PlannedReply[] = [JSON.parse(body)].flat();
      if (planned.some(({ path }) => typeof path !== 'string'))
        return json({ error: 'Each reply needs a "path"' }, 400);
      stage.plannedReplies = planned.length > 0 ? [...planned, ...stage.plannedReplies] : [];
      return done;
    }),
    open('GET', '/requests', () => json(stage.requests)),
  ];
}

/** The planned reply whose turn it is for this request, counted as used. */
export function takePlannedReply(stage: Stage, incoming: Incoming): PlannedReply | undefined {
  const planned = stage.plannedReplies.find((candidate) => isFor(candidate, incoming) && candidate.times !== 0);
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
  const candidates = [incoming.path, pathOf(incoming)];
  return path.endsWith('*') ? incoming.path.startsWith(path.slice(0, -1)) : candidates.includes(path);
}

const done: Reply = { status: 204, headers: {}, body: '' };
