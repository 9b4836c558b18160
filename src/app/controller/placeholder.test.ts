/*
 * Pins down how an object made by placeholder() behaves: opening something tells the player,
 * reading gives empty answers, and answers passed in take precedence. One spy on FW.showTip serves
 * all tests, so it is cleared between them, not restored.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { FW } from '#framework/fw';
import { notOpenText, placeholder } from './placeholder';

const showTip = vi.spyOn(FW, 'showTip');
afterEach(() => showTip.mockClear());

it('tells the player when something of it is opened, and only then', () => {
  const nobody = placeholder();
  const openings = [
    () => nobody.load(),
    () => nobody.heroMain.load(3),
    () => nobody.openBag(),
    () => nobody.showRank(),
    () => nobody.enterBattle(),
    () => nobody.onclickCopies(),
  ];
  for (const open of openings) open();
  expect(showTip.mock.calls).toEqual(openings.map(() => [notOpenText]));
  showTip.mockClear();
  // The names unload and preloadRefs contain "load" but open nothing, so they must stay silent.
  nobody.heroMain.unload();
  nobody.exit();
  nobody.preloadRefs();
  expect(showTip).not.toHaveBeenCalled();
});

it('answers false, 0, an empty list or nothing', async () => {
  const nobody = placeholder();
  expect(nobody.isOnBattle(1)).toBe(false);
  expect(nobody.getBagItemNum(1)).toBe(0);
  expect(nobody.getInfo()).toBeUndefined();
  expect([nobody.getTlHero(), nobody.Gems.filter(gem => gem.isWorn)]).toEqual([[], []]);
  expect(`${nobody.name}`).toBe('');
  expect(Number(nobody.level) + 1).toBe(1);
  expect(await nobody.request(3, (answer, error) => answer ?? error)).toBeUndefined();
  // Resolving a promise calls then on an object that has such a method, so nobody must not offer a
  // function under that name.
  expect(await Promise.resolve(nobody)).toBe(nobody);
});

it('gives the answers that it was made with', () => {
  const guide = placeholder({ isStartUpdate: true, showStep: () => 7 });
  // In a module, a refused assignment would throw. This one must pass without an error and without
  // effect.
  guide.isStartUpdate = false;
  expect(guide.isStartUpdate).toBe(true);
  expect(guide.showStep()).toBe(7);
  expect(showTip).not.toHaveBeenCalled();
});

it('does not compile where a member would wrongly count as true', () => {
  const nobody = placeholder();
  // @ts-expect-error: it needs an answer
  expect(nobody.isOpen ? 'open' : 'closed').toBe('open');
});
