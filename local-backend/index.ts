import { once } from 'node:events';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { setTimeout as wait } from 'node:timers/promises';
import { accounts } from './accounts.ts';
import { createAppFiles } from './appFiles.ts';
import { authorisations } from './authorisations.ts';
import { avatar } from './avatar.ts';
import { banking } from './banking.ts';
import { benefitEngine } from './benefitEngine.ts';
import { benefits } from './benefits.ts';
import { bodyMass } from './bodyMass.ts';
import { botRoutes } from './bots.ts';
import { claims } from './claims.ts';
import { common } from './common.ts';
import { sampleSignIns } from './configuration.ts';
import { consents } from './consents.ts';
import { consultations } from './consultations.ts';
import { controlRoutes, createState, plannedAnswer, type ServerState, takePlannedReply } from './control.ts';
import { dependants } from './dependants.ts';
import { documents } from './documents.ts';
import { emergency } from './emergency.ts';
import { feeds } from './feeds.ts';
import { healthData } from './healthData.ts';
import { healthRecord } from './healthRecord.ts';
import { healthScore } from './healthScore.ts';
import { identity } from './identity.ts';
import { lookups } from './lookups.ts';
import { medicines } from './medicines.ts';
import { memberGuide } from './memberGuide.ts';
import { membership } from './membership.ts';
import { merge } from './merge.ts';
import { notifications } from './notifications.ts';
import { isForUs, isFromUs } from './originCheck.ts';
import { pageRoutes } from './pages.ts';
import { places } from './places.ts';
import { providers } from './providers.ts';
import { questionnaires } from './questionnaires.ts';
import { registration } from './registration.ts';
import { answer, below, type Incoming, json, type Reply } from './router.ts';
import { createSockets } from './socket.ts';
import { store } from './store.ts';
import { support, talk } from './support.ts';
import { towns } from './towns.ts';
import { travel } from './travel.ts';
import { treatments } from './treatments.ts';
import { videoCalls } from './videoCalls.ts';
import { virtualCare } from './virtualCare.ts';
import { wallet } from './wallet.ts';

interface Options {
  /** Default: any free port. */
  port?: number;
  /** Folder of the built web app, served at "/". */
  app?: string;
}

export interface LocalBackend {
  url: string;
  signIns: string[];
  stop(): Promise<void>;
}

const backEndRoutes = [
  ...accounts,
  ...authorisations,
  ...avatar,
  ...banking,
  ...benefitEngine,
  ...benefits,
  ...bodyMass,
  ...claims,
  ...common,
  ...consents,
  ...consultations,
  ...dependants,
  ...documents,
  ...emergency,
  ...feeds,
  ...healthData,
  ...healthRecord,
  ...healthScore,
  ...identity,
  ...medicines,
  ...lookups,
  ...membership,
  ...merge,
  ...notifications,
  ...places,
  ...providers,
  ...questionnaires,
  ...registration,
  ...store,
  ...support,
  ...towns,
  ...travel,
  ...treatments,
  ...videoCalls,
  ...virtualCare,
  ...wallet,
  ...below('/product/pages', pageRoutes),
  ...below('/product/bot', botRoutes),
  memberGuide,
];

/** These paths never fall back to a page of the app. */
export const BACK_END = /^\/+(administrator|avatar|chat|identity|legacy|local|messaging|partner|product|questions)\//;

/** Stubs all back ends of the app on one port. Each call starts a server with its own data. */
export async function startLocalBackend({ port = 0, app }: Options = {}): Promise<LocalBackend> {
  const state = createState();
  const respond = createResponder(state, app);
  const server = createServer((request, response) => void serve(respond, request, response));
  // Browsers silently retry a request that fails on a reused connection, and planned failures would go unnoticed.
  server.maxRequestsPerSocket = 1;
  const sockets = createSockets(talk);
  server.on('upgrade', sockets.accept);
  server.listen(port, '127.0.0.1');
  await once(server, 'listening');

  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    signIns: sampleSignIns(state.world),
    async stop() {
      server.close();
      server.closeAllConnections();
      sockets.closeAll();
      await once(server, 'close');
    },
  };
}

/** Undefined closes the connection. */
type Responder = (incoming: Incoming) => Promise<Reply | undefined>;

const notForYou = json({ error: 'Only this computer may ask, by a page of the app or by none' }, 403);

function createResponder(state: ServerState, app?: string): Responder {
  const control = below('/local', controlRoutes(state));
  const appFile = app === undefined ? undefined : createAppFiles(app);

  return async (incoming) => {
    const isControl = incoming.path.startsWith('/local/');
    if (!isForUs(incoming.headers) || (isControl && !isFromUs(incoming.headers))) return notForYou;
    if (isControl) return answer(control, incoming, state.world);
    const file = BACK_END.test(incoming.path) ? undefined : await appFile?.(incoming);
    if (file) return file;

    state.requests.push(incoming);
    const planned = takePlannedReply(state, incoming);
    const work = () => answer(backEndRoutes, incoming, state.world);
    const done = planned?.works ? work() : null;
    // `ref: false`: a delayed reply must not keep the process alive.
    if (planned?.delay) await wait(planned.delay, undefined, { ref: false });
    if (planned?.hold) await new Promise<void>((send) => state.held.push(send));
    if (planned?.drop) return undefined;
    return planned ? plannedAnswer(planned, () => done ?? work()) : work();
  };
}

async function serve(respond: Responder, request: IncomingMessage, response: ServerResponse): Promise<void> {
  try {
    const { method = '', url = '', headers } = request;
    const reply = await respond({ method, path: url, headers, body: await text(request) });
    if (reply) send(response, reply);
    else request.socket.destroy();
  } catch (error) {
    // Unreadable JSON or a malformed address is the caller's fault.
    const status = error instanceof SyntaxError || error instanceof URIError ? 400 : 500;
    send(response, json({ error: String(error) }, status));
  }
}

function send(response: ServerResponse, { status, headers, body }: Reply): void {
  for (const [name, value] of Object.entries(headers)) response.setHeader(name, value ?? '');
  response.writeHead(status).end(body);
}
