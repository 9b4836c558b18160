export interface HttpOptions {
  /** Added to the address. A parameter without a value is sent empty. */
  query?: Record<string, unknown>;
  /** Sent as a form. Makes the request a POST. */
  form?: Record<string, unknown>;
  /** Milliseconds until an unanswered request fails. */
  timeout?: number;
}

const defaultTimeout = 10_000;

/**
 * Asks a server and gives its answer, parsed as JSON. Fails when the server cannot be reached, takes too long,
 * refuses or answers something else.
 *
 * ```ts
 * const servers = await requestJson('https://…/servers', { query: { channel: 'h5' } });
 * ```
 */
export async function requestJson(address: string, options: HttpOptions = {}): Promise<unknown> {
  const { query, form, timeout = defaultTimeout } = options;
  const response = await fetch(query ? withQuery(address, query) : address, {
    method: form ? 'POST' : 'GET',
    body: form && toParameters(form),
    signal: AbortSignal.timeout(timeout),
  });
  if (!response.ok) throw new Error(`${response.status} from ${address}`);
  return response.json();
}

function withQuery(address: string, query: Record<string, unknown>): string {
  const parameters = toParameters(query).toString();
  if (!parameters) return address;
  return address + (address.includes('?') ? '&' : '?') + parameters;
}

function toParameters(values: Record<string, unknown>): URLSearchParams {
  return new URLSearchParams(Object.entries(values).map(([name, value]) => [name, String(value ?? '')]));
}
