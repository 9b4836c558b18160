/*
 * Tests the text check against a mocked global `fetch`: a text passes only with status 1 and
 * suggestion 0 together.
 */
import { expect, it, vi } from 'vitest';
import { allowsText } from './text-check';

const fetch = vi.fn();
vi.stubGlobal('fetch', fetch);

it.each([
  [{ status: 1, suggestion: 0 }, true],
  [{ status: 1, suggestion: 1 }, false],
  [{ status: 0, suggestion: 0 }, false],
  [{}, false],
])('accepts or rejects a text as the service answers: %o', async (answer, isAllowed) => {
  // Each row needs a new response, because a body can be read only once.
  fetch.mockResolvedValue(Response.json(answer));
  expect(await allowsText('https://check.example/', '你好')).toBe(isAllowed);
  expect(fetch.mock.lastCall![1]).toMatchObject({ method: 'POST', body: '{"content":"你好"}' });
});

it("accepts everything without a service, and throws if the service can't be reached", async () => {
  // The mock still holds the table's last answer, which wouldn't allow the text, so `true` comes
  // from the missing address.
  expect(await allowsText(undefined, '你好')).toBe(true);
  fetch.mockRejectedValue(new Error('offline'));
  await expect(allowsText('https://check.example/', '你好')).rejects.toThrow('offline');
});
