import type { IncomingHttpHeaders, OutgoingHttpHeaders } from 'node:http';
import { findSignedIn, type Member, type World } from './world.ts';

export interface Incoming {
  method: string;
  /** Includes the query. */
  path: string;
  headers: IncomingHttpHeaders;
  body: string;
}

/** A request that matched a route. */
export interface Call extends Incoming {
  /** This server's address, from the request's host header. */
  origin: string;
  /** Values of the route's `:names`. */
  params: Record<string, string | undefined>;
  world: World;
}

export interface MemberCall extends Call {
  member: Member;
}

export interface Reply {
  status: number;
  headers: OutgoingHttpHeaders;
  body: string | Buffer;
}

export interface Route {
  method: string;
  path: string;
  answer(call: Call): Reply;
}

/** A route without a sign-in. */
export function open(method: string, path: string, answer: (call: Call) => Reply): Route {
  return { method, path, answer };
}

/** A route for signed-in members. Replies with 401 to an unknown token. */
export function forMembers(method: string, path: string, answer: (call: MemberCall) => Reply): Route {
  return open(method, path, (call) => {
    const member = findSignedIn(call.world, call.headers.authorization);
    return member ? answer({ ...call, member }) : json({ error: 'Please sign in again' }, 401);
  });
}

export function below(prefix: string, routes: Route[]): Route[] {
  return routes.map((route) => ({ ...route, path: prefix + route.path }));
}

export function answer(routes: Route[], incoming: Incoming, world: World): Reply {
  const path = pathOf(incoming).replace(/\/{2,}/g, '/');
  for (const route of routes) {
    const params = route.method === incoming.method && match(route.path, path);
    if (params) {
      return route.answer({ ...incoming, origin: `http://${incoming.headers.host}`, params, world });
    }
  }
  return json({ error: `Nothing answers ${incoming.method} ${path}` }, 404);
}

export function pathOf(incoming: Incoming): string {
  return incoming.path.replace(/\?.*/, '');
}

export function queryOf(incoming: Incoming): Record<string, string | undefined> {
  return Object.fromEntries(new URLSearchParams(incoming.path.split('?')[1]));
}

/** A `:name` matches one segment, or the rest of one. */
function match(pattern: string, path: string): Record<string, string> | undefined {
  const found = new RegExp(`^${pattern.replace(/:(\w+)/g, '(?<$1>[^/]+)')}$`).exec(path);
  const values = Object.entries(found?.groups ?? {}).map(([name, value]) => [name, decodeURIComponent(value)]);
  return found ? Object.fromEntries(values) : undefined;
}

/** `no-store`, because most replies hold a member's data. */
const reply = (status: number, type: string, body: string | Buffer, headers = {}): Reply => ({
  status,
  headers: { 'content-type': type, 'cache-control': 'no-store', ...headers },
  body,
});

export const json = (value: unknown, status = 200): Reply =>
  reply(status, 'application/json; charset=utf-8', JSON.stringify(value));

export const notFound = json({ error: 'Not found' }, 404);

const SANDBOX = 'sandbox allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox allow-downloads';

/** Embedded pages share the app's address. The sandbox keeps them from acting as the app. */
export const html = (body: string, status = 200): Reply =>
  reply(status, 'text/html; charset=utf-8', body, { 'content-security-policy': SANDBOX });

export const file = (mimeType: string, body: Buffer): Reply => reply(200, mimeType, body);
