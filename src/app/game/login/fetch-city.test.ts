import { afterAll, expect, it, vi } from 'vitest';
import { isOnItsWay, loadFonts } from '#platform/look/load-fonts';
import { fetchCity } from './fetch-city';

vi.mock('#app/load-game', () => ({ loadGame: async () => false }));

afterAll(() => vi.unstubAllGlobals());

it('lets the player read the names of servers though the game does not load', async () => {
  vi.stubGlobal(
    'FontFace',
    class FontFace {
      load = async () => this;
    },
  );
  vi.stubGlobal('document', { fonts: { add: () => {} } });
  await loadFonts();
  const isLegible = () => ![...'桃园结义'].some(character => isOnItsWay('sans700', character));
  expect(isLegible()).toBe(false);
  fetchCity();
  await vi.waitFor(() => expect(isLegible()).toBe(true));
});
