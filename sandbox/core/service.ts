import type { World } from './world';

interface ServiceCall {
  readonly world: World;
  /** Protocol and host that the caller used, such as `http://localhost:5173`. */
  readonly origin: string;
  /** Merged from the query and a form. */
  readonly parameters: Readonly<Record<string, string>>;
  readonly body: Uint8Array;
}

/**
 * HTTP services by path. A service returns bytes, which are sent as they are, or a value that is sent as JSON. It may
 * return a promise.
 *
 * Services that change anything must be named `POST /path`. Otherwise any web page could trigger them with the address
 * of an image.
 */
export type Services = Readonly<Record<string, (call: ServiceCall) => unknown>>;

export function hasService({ rules: { services } }: World, path: string): boolean {
  return Object.hasOwn(services, path) || Object.hasOwn(services, `POST ${path}`);
}

/**
 * Answers an HTTP request. Replaces `fetch` where client and server share a process:
 *
 * ```ts
 * vi.stubGlobal('fetch', (address, init) => callService(world, new Request(address, init)));
 * ```
 */
export async function callService(world: World, request: Request): Promise<Response> {
  const { pathname, origin, searchParams } = new URL(request.url);
  if (!hasService(world, pathname)) return new Response(null, { status: 404 });
  const { services } = world.rules;
  const service = services[pathname] ?? (request.method === 'POST' && services[`POST ${pathname}`]);
  if (!service) return new Response(null, { status: 405 });
  const body = new Uint8Array(await request.arrayBuffer());
  const isForm = request.headers.get('content-type')?.startsWith('application/x-www-form-urlencoded');
  const form = new URLSearchParams(isForm ? new TextDecoder().decode(body) : '');
  const parameters = Object.fromEntries([...searchParams, ...form]);
  try {
    const answer = await service({ world, origin, parameters, body });
    return answer instanceof Uint8Array ? new Response(answer as BodyInit) : Response.json(answer);
  } catch (error) {
    world.log(`${pathname} failed:`, error);
    return new Response(null, { status: 500 });
  } finally {
    world.flush();
  }
}
