import { once } from 'node:events';
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Duplex } from 'node:stream';
import { getRequestListener } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { WebSocketServer } from 'ws';
import { serveFiles } from '#/sandbox/files';
import { DROPPED } from '#/sandbox/gateway/gateway';
import { createSandbox, type Sandbox } from '#/sandbox/sandbox';

interface Options {
  /** 0, the default, takes any free port. */
  port?: number;
  /** The address to listen on. Give "0.0.0.0" to let phones on the network in. */
  host?: string;
  /** The folder of the web export, served at `/app/`. */
  webRoot?: string;
}

const LOOPBACK = '127.0.0.1';

/** Starts a sandbox with a world of its own. */
export async function startSandbox({ port = 0, host = LOOPBACK, webRoot }: Options = {}) {
  const sandbox = createSandbox();
  serveFiles(sandbox.app, webRoot);

  const listener = getRequestListener(
    async (request, { outgoing }) => {
      const response = await sandbox.app.fetch(request);
      if (!response.headers.has(DROPPED)) return response;
      // A browser silently repeats a request that got no byte back, so the line breaks after the first.
      outgoing.socket?.end('HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\n{');
      return RESPONSE_ALREADY_SENT;
    },
    { overrideGlobalObjects: false },
  );
  const server = createServer(listener);
  const sockets = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request, socket, head) => upgrade(sandbox, sockets, request, socket, head));

  await once(server.listen(port, host), 'listening').catch((error: NodeJS.ErrnoException) => {
    throw error.code === 'EADDRINUSE' ? new Error(`Port ${port} is taken. Set PORT to a free one.`) : error;
  });
  const chosenPort = (server.address() as AddressInfo).port;

  return {
    port: chosenPort,
    url: `http://${host === LOOPBACK || host === '0.0.0.0' ? 'localhost' : host}:${chosenPort}`,
    async close() {
      for (const socket of sockets.clients) socket.terminate();
      server.close();
      server.closeAllConnections();
      await once(server, 'close');
    },
  };
}

function upgrade(
  sandbox: Sandbox,
  sockets: WebSocketServer,
  request: IncomingMessage,
  socket: Duplex,
  head: Buffer,
) {
  socket.on('error', () => socket.destroy());
  const address = `http://${request.headers.host}${request.url}`;
  const converse = URL.canParse(address) && sandbox.admit(new URL(address));
  if (!converse) return void socket.end('HTTP/1.1 401 Unauthorized\r\n\r\n', () => socket.destroy());

  sockets.handleUpgrade(request, socket, head, (client) => {
    const conversation = converse({ send: (text) => client.send(text), cut: () => client.terminate() });
    client.on('message', (data) => conversation.receive(String(data)));
    client.on('close', conversation.closed);
    client.on('error', conversation.closed);
  });
}
