import { once } from 'node:events';
import { createServer, type IncomingMessage, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Duplex } from 'node:stream';
import { setTimeout as sleep } from 'node:timers/promises';
import { getRequestListener } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { WebSocketServer } from 'ws';
import { serveFiles } from '#/sandbox/files';
import { DROPPED } from '#/sandbox/gateway/gateway';
import { createSandbox, type Sandbox } from '#/sandbox/sandbox';

interface Options {
  /** The first of three ports in a row. 0, the default, finds free ones. */
  port?: number;
  /** The address to listen on: the loopback address unless a phone on the network must get in. */
  host?: string;
  /** The folder of the web export, served at `/app/`. */
  webRoot?: string;
  /** Holds back each of the app's requests for a random time of up to this long. */
  lagMs?: number;
}

const LOOPBACK = '127.0.0.1';
/**
 * Offsets from the first port: 0 for the services and the app, 1 for the platform's own sites, 2 for outside parties.
 */
const PORT_STEPS = [0, 1, 2];
const FREE_PORT_TRIES = 20;

/** Starts a sandbox with a world of its own. */
export async function startSandbox({ port = 0, host = LOOPBACK, webRoot, lagMs = 0 }: Options = {}) {
  const sandbox = createSandbox();
  serveFiles(sandbox.app, webRoot);
  const sockets = new WebSocketServer({ noServer: true });
  const servers = PORT_STEPS.map((step) => createPortServer(sandbox, sockets, step, lagMs));
  const firstPort = await listenInRow(servers, port, host, port === 0 ? FREE_PORT_TRIES : 1);

  return {
    port: firstPort,
    url: `http://${host === LOOPBACK || host === '0.0.0.0' ? 'localhost' : host}:${firstPort}`,
    world: () => sandbox.state().world,
    async close() {
      for (const socket of sockets.clients) socket.terminate();
      await closeAll(servers);
    },
  };
}

function createPortServer(sandbox: Sandbox, sockets: WebSocketServer, step: number, lagMs: number) {
  // From the caller's own address, so that a forwarded port or a network address works too.
  const mainOriginOf = (address: string) =>
    new URL(address).origin.replace(/:(\d+)$/, (_, port) => `:${Number(port) - step}`);

  const listener = getRequestListener(
    async (request, { outgoing }) => {
      if (lagMs > 0 && !request.url.includes('/_control/')) await sleep(Math.random() * lagMs);
      // If the client has hung up, the request's body is gone.
      if (outgoing.destroyed) return RESPONSE_ALREADY_SENT;
      const response = await sandbox.app.fetch(request, { mainOrigin: mainOriginOf(request.url) });
      if (!response.headers.has(DROPPED)) return response;
      // A browser silently repeats a request that got no byte back, so break the connection after the first one.
      outgoing.socket?.end('HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\n{');
      return RESPONSE_ALREADY_SENT;
    },
    { overrideGlobalObjects: false },
  );

  function upgrade(request: IncomingMessage, socket: Duplex, head: Buffer) {
    socket.on('error', () => socket.destroy());
    const address = `http://${request.headers.host}${request.url}`;
    const converse = URL.canParse(address) && sandbox.admit(address, mainOriginOf(address));
    if (!converse) return void socket.end('HTTP/1.1 401 Unauthorized\r\n\r\n', () => socket.destroy());

    sockets.handleUpgrade(request, socket, head, (client) => {
      const conversation = converse({ send: (text) => client.send(text), cut: () => client.terminate() });
      client.on('message', (data) => conversation.receive(String(data)));
      client.on('close', conversation.closed);
      client.on('error', conversation.closed);
    });
  }

  return createServer(listener).on('upgrade', upgrade);
}

async function listenInRow(servers: Server[], port: number, host: string, tries: number): Promise<number> {
  let next = port;
  try {
    for (const server of servers) {
      await once(server.listen(next, host), 'listening');
      next = (server.address() as AddressInfo).port + 1;
    }
    return next - servers.length;
  } catch (error) {
    await closeAll(servers);
    if (tries > 1) return listenInRow(servers, port, host, tries - 1);
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    throw new Error(`Port ${next} is taken. Set PORT to the first of three free ports in a row.`);
  }
}

const closeAll = (servers: Server[]) =>
  Promise.all(
    servers
      .filter((server) => server.listening)
      .map((server) => {
        server.close().closeAllConnections();
        return once(server, 'close');
      }),
  );
