import { vi } from 'vitest';
import { rulesOf } from '#sandbox/core/rules-of';
import { callService } from '#sandbox/core/service';
import { World } from '#sandbox/core/world';
import { localSocket } from '#sandbox/transport/local-socket';

const rules = await rulesOf();

/** Where the client finds the services. */
export const origin = 'http://localhost:5173';

/**
 * Lets the client reach the stand-in server in the same process, over HTTP and over sockets. Takes another answer for
 * each address in `answers`: anything that is sent as JSON, or nothing when the service can't be reached.
 */
export function serveLocally(
  world = new World({ rules }),
  answers: Record<string, () => unknown> = {},
): World {
  vi.stubGlobal('WebSocket', localSocket(world));
  vi.stubGlobal('fetch', async (address: string, options?: RequestInit) => {
    const request = new Request(new URL(address, origin), options);
    const { pathname } = new URL(request.url);
    if (!Object.hasOwn(answers, pathname)) return callService(world, request);
    const answer = answers[pathname]();
    if (answer === undefined) throw new TypeError('fetch failed');
    return Response.json(answer);
  });
  return world;
}
