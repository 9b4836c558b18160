/*
 * Replaces the browser's `FontFace` with one whose downloads the test settles by hand, and checks
 * after each stage which brush characters are still awaited. The stages share the module's state
 * and build on each other, so their order matters.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { timers } from '../time/time';
import { isCharacterLoading, loadAllCharacters, loadFonts, loadLettering } from './load-fonts';

afterEach(() => vi.unstubAllGlobals());

it('leaves space for lettering until its font has loaded or failed', async () => {
  const asked: { family: string; arrive: (font: object) => void; fail: (error: Error) => void }[] = [];
  class FontFace {
    constructor(readonly family: string) {}
    load = () =>
      new Promise((arrive, fail) => {
        asked.push({ family: this.family, arrive, fail });
      });
  }
  vi.stubGlobal('FontFace', FontFace);
  vi.stubGlobal('document', { fonts: { add: () => {} } });
  vi.spyOn(console, 'warn').mockImplementation(() => {});

  const beginning = loadFonts();
  // `splice(0)` also empties the list, so the next stage answers only its own requests.
  for (const { arrive } of asked.splice(0)) arrive({});
  await beginning;
  // The font's frequent characters load first, the rare ones later.
  const isAwaited = () => [...'背龥…'].map(character => isCharacterLoading('brush400', character));
  expect(isAwaited()).toEqual([true, true, false]);
  expect(isCharacterLoading('sans700', '龥'), 'the name of a server').toBe(false);
  const lettering = loadLettering();
  for (const { arrive } of asked.splice(0)) arrive({});
  await lettering;
  expect(isAwaited()).toEqual([false, true, false]);

  let isOver = false;
  void loadAllCharacters().then(() => {
    isOver = true;
  });
  // A failed font is requested again after a pause, so the loop keeps answering requests and
  // advancing the timers until the loader gives up.
  while (!isOver) {
    for (const { family, arrive, fail } of asked.splice(0)) {
      if (family === 'brush400') fail(new Error('offline'));
      else arrive({});
    }
    await new Promise(setImmediate);
    timers.turn(500);
  }
  // Failure ends the waiting too, and a substitute font may fill the space.
  expect(isAwaited()).toEqual([false, false, false]);
});
