import { expect, it } from 'vitest';
import { AudioPlayer } from './audio-player';
import type { Sound } from './sound';

it('keeps account of the music where there is no sound', () => {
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
  audio.resumeMusic();
  expect(audio.music).toBeUndefined();
  expect(audio.isMusicPlaying).toBe(false);
});
