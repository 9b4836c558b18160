import { vi } from 'vitest';
import { rulesOf } from '#sandbox/core/rules-of';
import { callService } from '#sandbox/core/service';
import { World } from '#sandbox/core/world';
import { localSocket } from '#sandbox/transport/local-socket';

const rules = await rulesOf();

/** Address of the services. */
export const origin = 'http://localhost:5173';

/**
 * Connects the client's HTTP requests and sockets to a stand-in server in the same process.
 *
 * @param answers - replaces answers by address: any JSON value, or `undefined` for an unreachable service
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
