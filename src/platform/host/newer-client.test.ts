import { expect, it, vi } from 'vitest';
import { clientReplaced, isClientReplaced, noteFailedDownload, setPage } from './newer-client';

const pageOf = (files: string) => `<script type="importmap">${files}</script>`;

it('tells a file that is gone with its client from one that a bad line has lost', async () => {
  const told = vi.fn();
  clientReplaced.add(told);
  const answer = vi.fn();
  vi.stubGlobal('fetch', answer);
  const document = { querySelector: () => ({ textContent: 'a-1.js' }), location: { pathname: '/' } };
  setPage(document as unknown as Document);
  const loseFile = () => {
    noteFailedDownload();
    return isClientReplaced();
  };

  answer.mockRejectedValueOnce(new TypeError('offline'));
  expect(await loseFile()).toBe(false);
  answer.mockResolvedValueOnce(new Response(pageOf('a-1.js')));
  expect(await loseFile()).toBe(false);
  answer.mockResolvedValueOnce(new Response('Log in to this network'));
  expect(await loseFile()).toBe(false);
  expect(told).not.toHaveBeenCalled();
  answer.mockResolvedValueOnce(new Response(pageOf('a-2.js')));
  expect(await loseFile()).toBe(true);
  expect(told).toHaveBeenCalledOnce();
  vi.unstubAllGlobals();
});
