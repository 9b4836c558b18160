import type { ClockTimer } from '../../time/clock';
import { timers } from '../../time/time';
import { Channel } from './channel';
import { renderSound } from './render-sound';
import type { Sound } from './sound';
import { SoundPlayback } from './sound-playback';

/** Milliseconds of silence after which the device's own sound rests, too: it costs power even without a tone. */
const restAfter = 10_000;

/**
 * Plays one piece of music and any number of effects.
 *
 * ```ts
 * audio.playMusic(theme);
 * const greeting = audio.playEffect(voice);
 * audio.stopEffect(greeting);
 * ```
 *
 * Browsers stay silent until the player first touches the page: music asked for before starts then, effects
 * are dropped. Where there is no sound at all, as in tests, the player keeps account of what would play.
 */
export class AudioPlayer {
  private readonly musicChannel = new Channel();
  private readonly effectsChannel = new Channel();
  private readonly effects = new Map<number, SoundPlayback>();
  private track: SoundPlayback | undefined;
  private context: AudioContext | undefined;
  private allPaused = false;
  private rest: ClockTimer | undefined;
  private isResting = false;
  private lastId = 0;

  /** The music that plays or is paused. */
  get music(): Sound | undefined {
    return this.track?.sound;
  }

  get isMusicPlaying(): boolean {
    return !!this.track?.isPlaying;
  }

  /** 0 to 1. */
  get musicVolume(): number {
    return this.musicChannel.volume;
  }
  set musicVolume(volume: number) {
    this.musicChannel.volume = volume;
  }

  /** 0 to 1, for all effects, also for those that play now. */
  get effectsVolume(): number {
    return this.effectsChannel.volume;
  }
  set effectsVolume(volume: number) {
    this.effectsChannel.volume = volume;
  }

  /** Plays this in place of the music so far. */
  playMusic(sound: Sound, loop = true): void {
    this.stopMusic();
    const track = new SoundPlayback(sound, loop);
    track.onEnd = () => this.stopMusic();
    this.track = track;
    this.wake();
    if (this.musicChannel.output) track.connect(this.musicChannel.output);
  }

  stopMusic(): void {
    this.track?.stop();
    this.track = undefined;
  }

  pauseMusic(): void {
    this.track?.pause();
  }

  resumeMusic(): void {
    this.wake();
    this.track?.resume();
  }

  /** Makes an effect ready at leisure: its first time would cost a frame. */
  async prepare(sound: Sound): Promise<void> {
    if (this.context && this.effectsVolume) await renderSound(sound, true);
  }

  /** Gives an id for {@link stopEffect}. */
  playEffect(sound: Sound, loop = false): number {
    const id = ++this.lastId;
    const { output } = this.effectsChannel;
    // What was missed meanwhile would sound all at once afterwards.
    if (output && !this.allPaused) {
      const effect = new SoundPlayback(sound, loop);
      effect.onEnd = () => this.effects.delete(id);
      this.effects.set(id, effect);
      this.wake();
      effect.connect(output);
    }
    return id;
  }

  stopEffect(id: number): void {
    this.effects.get(id)?.stop();
    this.effects.delete(id);
  }

  /** Holds everything as it is until {@link resumeAll}. */
  pauseAll(): void {
    this.allPaused = true;
    this.context?.suspend();
  }

  resumeAll(): void {
    this.allPaused = false;
    this.context?.resume();
    this.wake();
  }

  /** Makes sound possible. Browsers allow it only while they handle a touch or a key. */
  unlock(): void {
    if (!this.context) {
      if (!('AudioContext' in globalThis)) return;
      this.context = new AudioContext();
      this.effectsChannel.open(this.context);
      const output = this.musicChannel.open(this.context);
      this.track?.connect(output);
    }
    this.wake();
  }

  /** Resting, a phone call or another app may have silenced the page. */
  private wake(): void {
    const { context } = this;
    if (!context || this.allPaused) return;
    if (this.isResting || context.state !== 'running') context.resume();
    this.isResting = false;
    this.rest ??= timers.after(restAfter, () => this.restIfSilent());
  }

  private restIfSilent(): void {
    this.rest = undefined;
    if (this.allPaused) return;
    this.isResting = !this.isMusicPlaying && !this.effects.size;
    if (this.isResting) this.context?.suspend();
    else this.wake();
  }
}

export const audio = new AudioPlayer();

/** Lets the player's touches and keys make sound possible, and holds all of it while he doesn't see the page. */
export function playInPage(page: Window): void {
  for (const type of ['pointerup', 'keydown']) page.addEventListener(type, () => audio.unlock(), true);
  const { document } = page;
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) audio.pauseAll();
    else audio.resumeAll();
  });
}
