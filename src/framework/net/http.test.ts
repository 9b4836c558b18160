/*
 * Checks `Http` against a stubbed `fetch`: how an answer is parsed or given up, and what a JSON
 * request passes on. The stubs are global, so they are removed after each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { stubFetch } from '#test/net/stub-fetch';
import { Log } from '../log';
import { Http } from './http';

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test.each([
  ['JSON', '{"status":1}', 200, { status: 1 }],
  ['a text', 'ok', 200, 'ok'],
  ['a refusal', '{"status":1}', 500, undefined],
])('handles %s as the answer', async (_what, body, status, expected) => {
  // The refused answer ends in the `catch` of `ask`, which warns. The mock keeps that out of the
  // test output.
  vi.spyOn(Log.instance, 'warn').mockImplementation(() => {});
  stubFetch(body, status);
  expect(await Http.instance.get('/list', { id: 1 })).toEqual(expected);
});

test('sends a record as JSON, with the listed headers', async () => {
  const fetch = stubFetch('{}');
  await Http.instance.postJson('/check', { text: '主公' }, ['Authorization', 'token']);
  expect(fetch).toHaveBeenCalledExactlyOnceWith(
    '/check',
    expect.objectContaining({
      method: 'POST',
      body: '{"text":"主公"}',
      headers: { 'Content-Type': 'application/json', Authorization: 'token' },
    }),
  );
});
