/*
 * Checks `AudioPlayer` without sound output, then with a stubbed audio context. `timers.turn`
 * stands in for real waiting. The last test goes through page events to the shared `audio`, which
 * keeps its stub context afterwards.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { timers } from '../../time/time';
import { AudioPlayer, audio, playInPage } from './audio-player';
import type { Sound } from './sound';
import { SoundPlayback } from './sound-playback';

it('keeps track of the music even where no sound can be played', () => {
  const audio = new AudioPlayer();
  const [city, battle] = [1, 2].map((beats): Sound => ({ tempo: 60, beats, parts: [] }));
  audio.unlock();
  audio.playMusic(city);
  audio.playMusic(battle);
  expect(audio.music).toBe(battle);
  audio.pauseMusic();
  expect(audio.isMusicPlaying).toBe(false);
  audio.resumeMusic();
  expect(audio.isMusicPlaying).toBe(true);
  audio.stopMusic();
  // Stopping drops the track, so resuming has nothing to bring back.
  audio.resumeMusic();
  expect(audio.music).toBeUndefined();
  expect(audio.isMusicPlaying).toBe(false);
});

function stubSound() {
  // `state` stays 'running' even after `suspend`, so `wake` calls `resume` only if the player
  // itself had suspended the context.
  const context = { state: 'running', suspend: vi.fn(), resume: vi.fn() };
  // An arrow function can't be called with `new`. The returned object replaces the new instance,
  // so the player gets these mocks.
  vi.stubGlobal('AudioContext', function AudioContext() {
    return context;
  });
  vi.stubGlobal(
    'GainNode',
    class {
      /**
       * There is no `gain` here: setting a volume after `unlock` would throw.
       */
      connect(): void {}
    },
  );
  const begin = vi.spyOn(SoundPlayback.prototype, 'connect').mockImplementation(() => {});
  return { context, begin };
}

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it('suspends the audio context while nothing plays', () => {
  const { context } = stubSound();
  const calls = () => [context.suspend, context.resume].map(({ mock }) => mock.calls.length);
  const audio = new AudioPlayer();
  const music: Sound = { tempo: 60, beats: 1, parts: [] };
  audio.unlock();
  audio.playMusic(music);
  timers.turn(20_000);
  // The check after 10 seconds found music playing and only set the next timer.
  expect(calls()).toEqual([0, 0]);
  audio.stopMusic();
  timers.turn(20_000);
  expect(calls()).toEqual([1, 0]);
  audio.playMusic(music);
  expect(calls()).toEqual([1, 1]);
  audio.stopMusic();
  // Lets the last timer run out, as `timers` is shared between tests.
  timers.turn(20_000);
});

it('pauses all sound while the page is hidden, and drops new effects', () => {
  const { context, begin } = stubSound();
  const document = Object.assign(new EventTarget(), { hidden: false });
  const page = Object.assign(new EventTarget(), { document });
  playInPage(page as unknown as Window);
  page.dispatchEvent(new Event('pointerup'));
  const show = (isShown: boolean): void => {
    document.hidden = !isShown;
    document.dispatchEvent(new Event('visibilitychange'));
    // Runs after the player handled the event: dropped while hidden, begun once shown.
    audio.playEffect({ tempo: 60, beats: 1, parts: [] });
  };
  show(false);
  expect([context.suspend, context.resume, begin].map(({ mock }) => mock.calls.length)).toEqual([1, 0, 0]);
  show(true);
  expect([context.suspend, context.resume, begin].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 1]);
});
