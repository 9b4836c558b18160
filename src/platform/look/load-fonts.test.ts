import { afterEach, expect, it, vi } from 'vitest';
import { timers } from '../time/time';
import { isOnItsWay, loadFonts, loadGameFonts, loadLettering } from './load-fonts';

afterEach(() => vi.unstubAllGlobals());

it('leaves room for characters until their font is there, or does not come', async () => {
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
  for (const { arrive } of asked.splice(0)) arrive({});
  await beginning;
  // The login writes the first of these, later screens the second, and only players the third.
  const isAwaited = () => [...'录鼎龘'].map(character => isOnItsWay('sans700', character));
  expect(isAwaited()).toEqual([false, true, true]);
  expect(isOnItsWay('sans700', '…')).toBe(false);

  let isOver = false;
  void loadGameFonts().then(() => {
    isOver = true;
  });
  while (!isOver) {
    for (const { family, arrive, fail } of asked.splice(0)) {
      if (family === 'sans700') fail(new Error('offline'));
      else arrive({});
    }
    await new Promise(setImmediate);
    timers.turn(500);
  }
  expect(isAwaited()).toEqual([false, false, false]);

  // The brush letters titles and names; what it seldom writes comes later.
  const isBrushAwaited = () => [...'背龥'].map(character => isOnItsWay('brush400', character));
  expect(isBrushAwaited()).toEqual([true, true]);
  const lettering = loadLettering();
  for (const { arrive } of asked.splice(0)) arrive({});
  await lettering;
  expect(isBrushAwaited()).toEqual([false, true]);
});
