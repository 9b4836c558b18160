/*
 * Tests how music and volume requests reach the audio player. A sound source made for the test
 * leaves each load pending until `load` finishes it, so a test decides in which order sounds
 * arrive. The maps and the player are shared: the second test never calls `load` and relies on the
 * city music that the first one loaded.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { ModelSetting, SettingType } from '#app/game/player/model-setting';
import { audio } from '#platform/host/audio/audio-player';
import type { Sound } from '#platform/host/audio/sound';
import { resources } from '#platform/host/resources';
import { createServices } from '#test/headless/create-services';
import { CtrlAudio } from './ctrl-audio';

const sounds = new Map<string, Sound>();
/** Callbacks that finish loading a sound, by the sound's file name. */
const loading = new Map<string, () => void>();

resources.addSource('sound', path => {
  const name = path.split('/').at(-1)!;
  const sound: Sound = { tempo: 60, beats: 1, parts: [] };
  sounds.set(name, sound);
  return new Promise(resolve => loading.set(name, () => resolve(sound)));
});

async function load(name: string): Promise<void> {
  // The request may reach the source only after some asynchronous steps, so wait for its callback
  // to appear.
  await expect.poll(() => loading.has(name)).toBe(true);
  loading.get(name)!();
  // Lets the promise callbacks that follow the load run before the test goes on.
  await new Promise(setImmediate);
}

beforeAll(async () => {
  createServices();
  await DI.Ref.RefMgraudio.preloadRef();
});
// Music left over from another test would count as playing, and a new request for it would start
// nothing.
beforeEach(() => DI.CtrlMgr.CtrlAudio.stopMusic());

it('plays the music that was requested last, even if it loads last', async () => {
  const { CtrlAudio } = DI.CtrlMgr;
  CtrlAudio.playMainCityBgm();
  CtrlAudio.playBattleBgm();
  await load('bgm_battle');
  // The older request finishes last and must not replace the battle music.
  await load('bgm_world');
  expect(audio.music).toBe(sounds.get('bgm_battle'));
  CtrlAudio.playMainCityBgm();
  CtrlAudio.stopMusic();
  // The sound is loaded already, but playing it may still be under way. The wait would reveal
  // music that starts after the stop.
  await new Promise(setImmediate);
  expect(audio.music).toBeUndefined();
});

it("doesn't restart music that is playing, but restarts it after a stop", async () => {
  const { CtrlAudio } = DI.CtrlMgr;
  const play = vi.spyOn(audio, 'playMusic');
  const ask = async () => {
    CtrlAudio.playMainCityBgm();
    await new Promise(setImmediate);
  };
  await ask();
  await ask();
  expect(play).toHaveBeenCalledOnce();
  CtrlAudio.stopMusic();
  await ask();
  expect(play).toHaveBeenCalledTimes(2);
});

it("applies the player's volume settings from the start", () => {
  const settings = ModelSetting.instance;
  const effect = vi.spyOn(audio, 'playEffect');
  const { CtrlAudio: player } = DI.CtrlMgr;
  player.playSound('sound_reward');
  expect(audio.effectsVolume).toBe(1);
  settings.saveSettingLocal(SettingType.soundEffect, 40);
  player.playSound('sound_reward');
  // The setting counts in percent: 40 becomes a volume of 0.4.
  expect(audio.effectsVolume).toBe(0.4);
  settings.saveSettingLocal(SettingType.sayCB, 0);
  player.playSay('voice');
  expect(audio.effectsVolume).toBe(0.4);
  expect(effect).not.toHaveBeenCalled();
  settings.saveSettingLocal(SettingType.musicCB, 0);
  // A new controller has seen no change of the settings, so it must read the saved 0 itself.
  expect(new CtrlAudio().checkIsMusicOpen()).toBe(false);
});
