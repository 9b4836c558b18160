export interface HttpOptions {
  /** Query parameters. Those without a value are sent empty. */
  query?: Record<string, unknown>;
  /** Sent as a form. With `form`, `json` or `bytes` the request is a POST, otherwise a GET. */
  form?: Record<string, unknown>;
  json?: unknown;
  bytes?: Uint8Array;
  headers?: Record<string, string>;
  /** Timeout in milliseconds. Default: 10,000. */
  timeout?: number;
}

const defaultTimeout = 10_000;

/** Sends an HTTP request. Rejects if the server can't be reached, takes too long or answers with an error status. */
export async function request(address: string, options: HttpOptions = {}): Promise<Response> {
  const { query, timeout = defaultTimeout } = options;
  const body = bodyOf(options);
  const response = await fetch(query ? withQuery(address, query) : address, {
    method: body === undefined ? 'GET' : 'POST',
    body,
    headers: {
      ...(options.json !== undefined && { 'Content-Type': 'application/json' }),
      ...options.headers,
    },
    signal: AbortSignal.timeout(timeout),
  });
  if (!response.ok) throw new Error(`${response.status} from ${address}`);
  return response;
}

/**
 * Sends an HTTP request and parses the answer as JSON. Also rejects if the answer isn't JSON.
 *
 * ```ts
 * const servers = await requestJson('https://…/servers', { query: { channel: 'h5' } });
 * ```
 */
export async function requestJson(address: string, options?: HttpOptions): Promise<unknown> {
  const response = await request(address, options);
  return response.json();
}

function bodyOf({ form, json, bytes }: HttpOptions): BodyInit | undefined {
  if (form) return toParameters(form);
  return json === undefined ? (bytes as BodyInit | undefined) : JSON.stringify(json);
}

function withQuery(address: string, query: Record<string, unknown>): string {
  const parameters = toParameters(query).toString();
  if (!parameters) return address;
  return address + (address.includes('?') ? '&' : '?') + parameters;
}

function toParameters(values: Record<string, unknown>): URLSearchParams {
  return new URLSearchParams(Object.entries(values).map(([name, value]) => [name, String(value ?? '')]));
}
