import { expect, it, vi } from 'vitest';
import { allowsText } from './text-check';

const fetch = vi.fn();
vi.stubGlobal('fetch', fetch);

it.each([
  [{ status: 1, suggestion: 0 }, true],
  [{ status: 1, suggestion: 1 }, false],
  [{ status: 0, suggestion: 0 }, false],
  [{}, false],
])('takes the word of the service: %o', async (answer, isAllowed) => {
  fetch.mockResolvedValue(Response.json(answer));
  expect(await allowsText('https://check.example/', '你好')).toBe(isAllowed);
  expect(fetch.mock.lastCall![1]).toMatchObject({ method: 'POST', body: '{"content":"你好"}' });
});

it('lets everything pass where there is no service, and nothing that it has not seen', async () => {
  expect(await allowsText(undefined, '你好')).toBe(true);
  fetch.mockRejectedValue(new Error('offline'));
  await expect(allowsText('https://check.example/', '你好')).rejects.toThrow('offline');
});
