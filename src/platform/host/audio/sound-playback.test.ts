/*
 * Pauses and resumes a loop of two verses, recording when and at which offset its sources start.
 * Rendering and audio nodes are stubs, and the clock moves only when the test assigns
 * `context.currentTime`.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { Sound } from './sound';
import { SoundPlayback } from './sound-playback';

vi.mock('./render-sound', () => ({ renderSound: async () => 'whole', renderVerse: async () => 'verse' }));

const context = { currentTime: 0 };
const channel = { context } as unknown as GainNode;
/** Start time and offset in seconds of each source. */
const starts: [when: number, offset: number][] = [];

class Source {
  onended: (() => void) | undefined;
  connect(): void {}
  start(when: number, offset: number): void {
    starts.push([when, offset]);
  }
  stop(): void {
    // Ends at once, without the fade, which frees the paused run from waiting for its verse to
    // end.
    this.onended?.();
  }
}

beforeEach(() => {
  const gain = { setTargetAtTime() {} };
  vi.stubGlobal('AudioBufferSourceNode', Source);
  vi.stubGlobal(
    'GainNode',
    class {
      readonly context = context;
      readonly gain = gain;
      connect(): void {}
    },
  );
  vi.spyOn(Math, 'random').mockReturnValue(0);
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it('plays the verses without a gap, and resumes where it was paused', async () => {
  const verse = { beats: 10, parts: [] };
  const music = new SoundPlayback({ tempo: 60, ...verse, verses: [{ ...verse, beats: 8 }] } as Sound, true);
  music.connect(channel);
  await new Promise(setImmediate);
  context.currentTime = 13;
  // The second verse began at 10, so it resumes 3 s in. Of its 8 s at tempo 60, 5 are left: the
  // first verse follows at 105.
  music.pause();
  context.currentTime = 100;
  music.resume();
  await new Promise(setImmediate);
  expect(starts).toEqual([
    [0, 0],
    [10, 0],
    [100, 3],
    [105, 0],
  ]);
});
