/*
 * Serves a world over HTTP and web sockets on one port, reachable from the same machine.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { World } from '#sandbox/core/world';
import { httpHandler } from './http-handler';
import { openWebSocketServer } from './web-socket-server';

export interface Listening {
  port: number;
  close(): Promise<void>;
}

/** Opens a server for a world. By default, it uses any free port. */
export async function listen(world: World, port = 0): Promise<Listening> {
  const handler = httpHandler(() => world);
  const server = createServer((request, response) => {
    handler(request, response, () => response.writeHead(404).end());
  });
  const closeConnections = openWebSocketServer(server, () => world);
  await new Promise<void>(resolve => server.listen(port, '127.0.0.1', resolve));
  // With port 0 the system picks the number, so it is known once the server listens.
  return {
    port: (server.address() as AddressInfo).port,
    close() {
      // `server.close` calls back after open connections have ended, so the web sockets must go
      // first.
      closeConnections();
      return new Promise(resolve => server.close(() => resolve()));
    },
  };
}
