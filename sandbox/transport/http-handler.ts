import type { IncomingMessage, ServerResponse } from 'node:http';
import { callService, hasService } from '#sandbox/core/service';
import type { World } from '#sandbox/core/world';
import { isFromOwnPage } from './own-page';

const maxBodyBytes = 1 << 20;

/** Returns a request handler that calls services and passes all other requests on. */
export function httpHandler(world: () => World) {
  return (request: IncomingMessage, response: ServerResponse, next: () => void): void => {
    const path = request.url?.split('?')[0] ?? '';
    if (!hasService(world(), path)) next();
    else if (!isFromOwnPage(request)) response.writeHead(403).end();
    // This fails only if the caller has disconnected.
    else answer(world(), request, response).catch(() => response.destroy());
  };
}

async function answer(world: World, request: IncomingMessage, response: ServerResponse): Promise<void> {
  const body = await readBody(request);
  if (!body) {
    response.writeHead(413).end();
    return;
  }
  const { method, headers, url, socket } = request;
  const protocol = 'encrypted' in socket ? 'https' : 'http';
  const result = await callService(
    world,
    new Request(`${protocol}://${headers.host}${url}`, {
      method,
      headers: { 'content-type': headers['content-type'] ?? '' },
      body: body.length ? new Uint8Array(body) : undefined,
    }),
  );
  response.writeHead(result.status, Object.fromEntries(result.headers));
  response.end(Buffer.from(await result.arrayBuffer()));
}

/** Returns `undefined` if the body is too long. Reads it to its end, so that the connection can be reused. */
async function readBody(request: IncomingMessage): Promise<Buffer | undefined> {
  const parts: Buffer[] = [];
  let length = 0;
  for await (const part of request) {
    length += part.length;
    if (length <= maxBodyBytes) parts.push(part);
  }
  return length <= maxBodyBytes ? Buffer.concat(parts) : undefined;
}
