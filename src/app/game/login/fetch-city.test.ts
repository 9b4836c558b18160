/*
 * Checks that the fonts are requested even when preloading stops early because the game's code is
 * missing. A fake `FontFace` records the addresses.
 */
import { afterAll, expect, it, vi } from 'vitest';
import { GameFile } from '#app/load-game';
import { fetchCity } from './fetch-city';

afterAll(() => vi.unstubAllGlobals());

it("loads fonts for notices and server names even if the game's code fails to load", async () => {
  vi.spyOn(GameFile, 'load').mockResolvedValue(false);
  const loaded: string[] = [];
  vi.stubGlobal(
    'FontFace',
    class FontFace {
      constructor(_family: string, address: string) {
        loaded.push(address);
      }
      load = async () => this;
    },
  );
  vi.stubGlobal('document', { fonts: { add: () => {} } });
  // Nothing here can be awaited, as the call returns only a function, so the test polls the
  // recorded addresses.
  fetchCity();
  await vi.waitFor(() => expect(loaded).toContainEqual(expect.stringContaining('sans700-rest')));
});
