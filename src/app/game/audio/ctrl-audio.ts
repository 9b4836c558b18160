import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { ModelSetting, SettingType } from '#app/game/player/model-setting';
import { ResourceMgr } from '#engine/resource-mgr';
import { audio } from '#platform/host/audio/audio-player';
import type { Sound } from '#platform/host/audio/sound';
import { Button } from '#platform/ui/button';
import { Transition } from '#platform/ui/transition';

/**
 * Plays music, sound effects and heroes' voices at the volumes of the player's settings. Keys are those of the table
 * `audio`.
 *
 * ```ts
 * DI.CtrlMgr.CtrlAudio.playBattleBgm();
 * DI.CtrlMgr.CtrlAudio.playSound('sound_reward');
 * ```
 */
export class CtrlAudio extends CtrlBehavior {
  declare static readonly instance: CtrlAudio;

  /** Key of the music that is playing or loading. */
  private currentMusic = '';
  /** Increases with each start and stop of music, so that music that loads too late isn't played. */
  private musicRequest = 0;
  private readonly voices: number[] = [];

  constructor() {
    super();
    Button.playSound = key => this.playSound(key);
    Transition.playSound = key => this.playSound(key);
    this.setMusicVolume(ModelSetting.instance.volumeOf(SettingType.musicCB, SettingType.music));
  }

  // ---- Music

  /** Replaces the current music. Doesn't restart `key` if it is playing already. */
  playMusic(key: string, loop = true): void {
    if (key === this.currentMusic) return;
    this.startPlayMusic(key, loop);
  }

  /** Plays music from the beginning, even if it is playing already. */
  async startPlayMusic(key: string, loop = true): Promise<void> {
    this.stopMusic();
    const { musicRequest: wish } = this;
    this.currentMusic = key;
    const row = await DI.Ref.RefMgraudio.getRefAsync('key', key);
    const sound = row && (await loadSound(row.path));
    if (wish !== this.musicRequest) return;
    if (sound) audio.playMusic(sound, loop);
    // Loading failed: the next `playMusic` with this key tries again.
    else this.currentMusic = '';
  }

  stopMusic(): void {
    this.musicRequest++;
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

  // ---- Sound effects and voices. They share one volume: setting it for one also changes those that are playing.

  playSound(key: string): void {
    this.setEffectVolume(ModelSetting.instance.volumeOf(SettingType.soundEffectCB, SettingType.soundEffect));
    this.playSoundEffect(key);
  }

  /** Plays a hero's voice, unless the player has turned voices off. */
  playSay(key: string): void {
    const volume = ModelSetting.instance.volumeOf(SettingType.sayCB, SettingType.sayEffect);
    if (!volume) return;
    this.setEffectVolume(volume);
    this.playSoundEffect(key, true);
  }

  /** Plays a sound once. `key` is a key of the table `audio`, or else a file name. */
  async playSoundEffect(key: string, isVoice = false): Promise<void> {
    const sound = await loadSound(this.pathOf(key));
    if (!sound) return;
    const id = audio.playEffect(sound);
    if (isVoice) this.voices.push(id);
  }

  /** Preloads a sound that will be played soon. */
  async prepareSound(key: string): Promise<void> {
    const sound = await loadSound(this.pathOf(key));
    if (sound) await audio.prepare(sound);
  }

  /** The table isn't loaded yet on the login screens, where buttons already click. */
  private pathOf(key: string): string {
    const { RefMgraudio } = DI.Ref;
    const row = RefMgraudio.isLoaded ? RefMgraudio.getRef('key', key) : undefined;
    return row?.path ?? (key.includes('.mp3') ? key : `${key}.mp3`);
  }

  stopAllSay(): void {
    for (const id of this.voices.splice(0)) audio.stopEffect(id);
  }

  /** Does nothing: sound effects are short and always play to their end. */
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

  // ---- Music and effects together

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
