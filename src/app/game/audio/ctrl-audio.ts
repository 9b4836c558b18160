import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { ModelSetting, SettingType } from '#app/game/player/model-setting';
import { ResourceMgr } from '#engine/resource-mgr';
import { audio } from '#platform/host/audio/audio-player';
import type { Sound } from '#platform/host/audio/sound';
import { Button } from '#platform/ui/button';
import { Transition } from '#platform/ui/transition';

/**
 * Plays the music, the sounds of the screens and the heroes' voices, as loud as the player has set them. Each has a key
 * in the table `audio`.
 *
 * ```ts
 * DI.CtrlMgr.CtrlAudio.playBattleBgm();
 * DI.CtrlMgr.CtrlAudio.playSound('sound_reward');
 * ```
 */
export class CtrlAudio extends CtrlBehavior {
  declare static readonly instance: CtrlAudio;

  /** The key of the music that plays or is on its way. */
  private currentMusic = '';
  /** Goes up with every wish about the music: what loads for an earlier one comes too late. */
  private wish = 0;
  private readonly voices: number[] = [];

  constructor() {
    super();
    Button.playSound = key => this.playSound(key);
    Transition.playSound = key => this.playSound(key);
    this.setMusicVolume(ModelSetting.instance.volumeOf(SettingType.musicCB, SettingType.music));
  }

  // ---- Music

  /** Plays this in place of the music so far. What plays already goes on. */
  playMusic(key: string, loop = true): void {
    if (key === this.currentMusic) return;
    this.startPlayMusic(key, loop);
  }

  /** Plays it from the beginning. */
  async startPlayMusic(key: string, loop = true): Promise<void> {
    this.stopMusic();
    const { wish } = this;
    this.currentMusic = key;
    const row = await DI.Ref.RefMgraudio.getRefAsync('key', key);
    const sound = row && (await loadSound(row.path));
    if (wish !== this.wish) return;
    if (sound) audio.playMusic(sound, loop);
    // Whoever asks again may have more luck.
    else this.currentMusic = '';
  }

  stopMusic(): void {
    this.wish++;
    this.currentMusic = '';
    audio.stopMusic();
  }

  pauseMusic(): void {
    audio.pauseMusic();
  }

  resumeMusic(): void {
    audio.resumeMusic();
  }

  playLoginBgm(): void {
    this.playMusic('bgm_login');
  }

  playMainWorldBgm(): void {
    this.playMusic('bgm_world');
  }

  playMainCityBgm(): void {
    this.playMusic('bgm_world');
  }

  playBattleBgm(): void {
    this.playMusic('bgm_battle');
  }

  playPveBattleBgm(): void {
    this.playMusic('bgm_pvebattle');
  }

  /** @param percent - 0 to 100 */
  setMusicVolume(percent: number): void {
    audio.musicVolume = percent / 100;
  }

  getMusicVolume(): number {
    return Math.floor(audio.musicVolume * 100);
  }

  checkIsMusicOpen(): boolean {
    return audio.musicVolume > 0;
  }

  // ---- Sounds and voices. They share one volume: each sets it for all that play at that moment.

  playSound(key: string): void {
    this.setEffectVolume(ModelSetting.instance.volumeOf(SettingType.soundEffectCB, SettingType.soundEffect));
    this.playSoundEffect(key);
  }

  /** Lets a hero speak. */
  playSay(key: string): void {
    const volume = ModelSetting.instance.volumeOf(SettingType.sayCB, SettingType.sayEffect);
    if (!volume) return;
    this.setEffectVolume(volume);
    this.playSoundEffect(key, true);
  }

  /** Plays a sound once. A key that the table lacks is the name of a file. */
  async playSoundEffect(key: string, isVoice = false): Promise<void> {
    const sound = await loadSound(this.pathOf(key));
    if (!sound) return;
    const id = audio.playEffect(sound);
    if (isVoice) this.voices.push(id);
  }

  /** Makes ready what will soon be heard. */
  async prepareSound(key: string): Promise<void> {
    const sound = await loadSound(this.pathOf(key));
    if (sound) await audio.prepare(sound);
  }

  /** Before play begins there is no table, but buttons already click. */
  private pathOf(key: string): string {
    const { RefMgraudio } = DI.Ref;
    const row = RefMgraudio.isLoaded ? RefMgraudio.getRef('key', key) : undefined;
    return row?.path ?? (key.includes('.mp3') ? key : `${key}.mp3`);
  }

  stopAllSay(): void {
    for (const id of this.voices.splice(0)) audio.stopEffect(id);
  }

  /** Sounds are short: they play to their end. */
  stopAllEffect(): void {}

  setEffectVolume(percent: number): void {
    audio.effectsVolume = percent / 100;
  }

  getEffectVolume(): number {
    return Math.floor(audio.effectsVolume * 100);
  }

  checkIsSoundOpen(): boolean {
    return audio.effectsVolume > 0;
  }

  // ---- Everything

  pauseAll(): void {
    audio.pauseAll();
  }

  resumeAll(): void {
    audio.resumeAll();
  }
}

function loadSound(path: string): Promise<Sound | null> {
  return ResourceMgr.load(path, null, undefined, 'sound');
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlAudio: CtrlAudio;
  }
}
