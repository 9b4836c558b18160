/*
 * Checks what reaches `fetch` for a query and for a form, and which answers make `requestJson`
 * reject. No request leaves the test, since `fetch` is stubbed.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { stubFetch } from '#test/net/stub-fetch';
import { requestJson } from './http';

afterEach(() => void vi.unstubAllGlobals());

it('adds the parameters to the URL and parses the answer', async () => {
  const fetch = stubFetch('{"status":1}');
  const query = { name: '主公 & co', empty: undefined, id: 7 };
  // The address already has a query, so the parameters must be joined with `&`, not a second `?`.
  expect(await requestJson('https://host/list?a=1', { query })).toEqual({ status: 1 });
  const [address, options] = fetch.mock.calls[0];
  expect(Object.fromEntries(new URL(address).searchParams)).toEqual({
    a: '1',
    name: '主公 & co',
    empty: '',
    id: '7',
  });
  expect(options.method).toBe('GET');
});

it('sends a form', async () => {
  const fetch = stubFetch('[]');
  await requestJson('/pay', { form: { price: 30 } });
  expect(fetch.mock.calls[0][1]).toMatchObject({ method: 'POST' });
  expect(String(fetch.mock.calls[0][1].body)).toBe('price=30');
});

// The first body is valid JSON and is rejected for its status alone. The second passes the status
// check and fails in parsing.
it.each([
  ['a refusal', '{}', 500],
  ['a page in place of data', '<html>', 200],
])('rejects %s', async (_, body, status) => {
  stubFetch(body, status);
  await expect(requestJson('/list')).rejects.toThrow();
});
