/*
 * Bridges Node's HTTP server and the services of a world. A request whose path is no service goes
 * to next; any other must come from an own page, has its body read in full, and is passed to
 * callService as a web Request, whose answer is copied back to the Node response.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { callService, hasService } from '../service';
import type { World } from '../world';
import { isFromOwnPage } from './own-page';

const longestBody = 1 << 20;

/** Answers calls of services. Hands all others on. */
export function httpDoor(world: () => World) {
  return async (request: IncomingMessage, response: ServerResponse, next: () => void): Promise<void> => {
    if (!hasService(world(), request.url?.split('?')[0] ?? '')) return next();
    if (!isFromOwnPage(request)) return end(response, 403);
    const body = await readBody(request);
    // An empty body is an empty Buffer, which is truthy, so only one that is too long ends here.
    if (!body) return end(response, 413);

    const { method, headers, url, socket } = request;
    const protocol = 'encrypted' in socket ? 'https' : 'http';
    // An empty body becomes undefined, because Request throws for a GET with a body.
    const answer = await callService(
      world(),
      new Request(`${protocol}://${headers.host}${url}`, {
        method,
        headers: { 'content-type': headers['content-type'] ?? '' },
        body: body.length ? new Uint8Array(body) : undefined,
      }),
    );
    response.writeHead(answer.status, Object.fromEntries(answer.headers));
    response.end(Buffer.from(await answer.arrayBuffer()));
  };
}

function end(response: ServerResponse, status: number): void {
  response.writeHead(status).end();
}

/** Nothing for a body that is longer than any client sends. */
async function readBody(request: IncomingMessage): Promise<Buffer | undefined> {
  const parts: Buffer[] = [];
  let length = 0;
  for await (const part of request) {
    length += part.length;
    // Checked while reading, so a huge body is never held in full. Exactly 1,048,576 bytes still
    // pass.
    if (length > longestBody) return undefined;
    parts.push(part);
  }
  return Buffer.concat(parts);
}
