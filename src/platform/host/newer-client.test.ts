/*
 * Loses a file four times, each time with another answer from the stubbed `fetch`, and checks when
 * the client counts as replaced. The page set at the start names `a-1.js` in its import map.
 */
import { expect, it, vi } from 'vitest';
import { clientReplaced, isClientReplaced, reportFailedDownload, setPage } from './newer-client';

const pageOf = (files: string) => `<script type="importmap">${files}</script>`;

it('distinguishes a client that was replaced on the server from a bad connection', async () => {
  const told = vi.fn();
  clientReplaced.add(told);
  const answer = vi.fn();
  vi.stubGlobal('fetch', answer);
  const document = { querySelector: () => ({ textContent: 'a-1.js' }), location: { pathname: '/' } };
  setPage(document as unknown as Document);
  const loseFile = () => {
    reportFailedDownload();
    return isClientReplaced();
  };

  answer.mockRejectedValueOnce(new TypeError('offline'));
  expect(await loseFile()).toBe(false);
  answer.mockResolvedValueOnce(new Response(pageOf('a-1.js')));
  expect(await loseFile()).toBe(false);
  // A page without an import map, such as a network's login form, is no evidence of a newer
  // client.
  answer.mockResolvedValueOnce(new Response('Log in to this network'));
  expect(await loseFile()).toBe(false);
  expect(told).not.toHaveBeenCalled();
  // Only here does the import map differ from the page's own, `a-2.js` against `a-1.js`.
  answer.mockResolvedValueOnce(new Response(pageOf('a-2.js')));
  expect(await loseFile()).toBe(true);
  expect(told).toHaveBeenCalledOnce();
  vi.unstubAllGlobals();
});
