import type { EventEmitter } from 'node:events';
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer } from 'ws';
import type { World } from '#sandbox/core/world';
import { isFromOwnPage } from './own-page';

const path = '/server';
/** Longer messages, in bytes, close the connection. */
const maxMessageBytes = 1 << 24;

/**
 * Adds WebSocket connections for a world to an HTTP server.
 *
 * @returns a function that closes all connections
 */
export function openWebSocketServer(server: Pick<EventEmitter, 'on'>, world: () => World): () => void {
  const sockets = new WebSocketServer({ noServer: true, maxPayload: maxMessageBytes });

  server.on('upgrade', (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    if (request.url?.split('?')[0] !== path) return;
    if (!isFromOwnPage(request)) {
      socket.destroy();
      return;
    }
    sockets.handleUpgrade(request, socket, head, ws => {
      const connection = world().connect({ send: bytes => ws.send(bytes), close: () => ws.close() });
      ws.on('message', data => connection.receive(new Uint8Array(data as Buffer)));
      const seconds = setInterval(() => connection.onSecond(), 1000);
      ws.on('close', () => {
        clearInterval(seconds);
        connection.onClosed();
      });
      // The socket closes automatically after an error.
      ws.on('error', () => {});
    });
  });

  return () => {
    for (const client of sockets.clients) client.terminate();
  };
}
