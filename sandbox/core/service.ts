import type { World } from './world';

/** A call over HTTP. */
interface ServiceCall {
  readonly world: World;
  /** Where the caller found the server, such as `http://localhost:5173`. */
  readonly origin: string;
  /** From the address and from a form. */
  readonly parameters: Readonly<Record<string, string>>;
  readonly body: Uint8Array;
}

/**
 * The services by their path. Each gives bytes, which are sent as they are, or something that is sent as JSON, at once or
 * later.
 *
 * One that changes anything is named `POST /path`: a mere address must not do that, since any page can show a picture
 * from there.
 */
export type Services = Readonly<Record<string, (call: ServiceCall) => unknown>>;

export function hasService({ rules: { services } }: World, path: string): boolean {
  return Object.hasOwn(services, path) || Object.hasOwn(services, `POST ${path}`);
}

/**
 * Answers a call. It can stand in for `fetch` where client and server share a process:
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
