import { vi } from 'vitest';

/** Answers every HTTP request with this text. Returns the stub. */
export function stubFetch(body: string, status = 200) {
  const fetch = vi.fn(async (_address: string, _options: RequestInit) => new Response(body, { status }));
  vi.stubGlobal('fetch', fetch);
  return fetch;
}
