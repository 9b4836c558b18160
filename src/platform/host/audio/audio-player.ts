import type { ClockTimer } from '../../time/clock';
import { timers } from '../../time/time';
import { Channel } from './channel';
import { renderSound } from './render-sound';
import type { Sound } from './sound';
import { SoundPlayback } from './sound-playback';

/** Milliseconds of silence before the audio context is suspended, because it uses power even without a tone. */
const suspendDelay = 10_000;

/**
 * Plays one piece of music and any number of sound effects.
 *
 * ```ts
 * audio.playMusic(theme);
 * const greeting = audio.playEffect(voice);
 * audio.stopEffect(greeting);
 * ```
 *
 * Browsers stay silent until the player first touches the page. Music requested earlier starts then, effects are
 * dropped. Without any sound output, as in tests, the player still keeps track of what would play.
 */
export class AudioPlayer {
  private readonly musicChannel = new Channel();
  private readonly effectsChannel = new Channel();
  private readonly effects = new Map<number, SoundPlayback>();
  private track: SoundPlayback | undefined;
  private context: AudioContext | undefined;
  private allPaused = false;
  private rest: ClockTimer | undefined;
  private isSuspended = false;
  private lastId = 0;

  /** The music that is playing or paused. */
  get music(): Sound | undefined {
    return this.track?.sound;
  }

  get isMusicPlaying(): boolean {
    return !!this.track?.isPlaying;
  }

  /** Volume, from 0 to 1. */
  get musicVolume(): number {
    return this.musicChannel.volume;
  }
  set musicVolume(volume: number) {
    this.musicChannel.volume = volume;
  }

  /** Volume of all effects, playing ones included, from 0 to 1. */
  get effectsVolume(): number {
    return this.effectsChannel.volume;
  }
  set effectsVolume(volume: number) {
    this.effectsChannel.volume = volume;
  }

  /** Replaces the current music. */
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

  /** Renders an effect into the cache, so that its first playback doesn't cost a frame. */
  async prepare(sound: Sound): Promise<void> {
    if (this.context && this.effectsVolume) await renderSound(sound, true);
  }

  /** Returns an id for {@link stopEffect}. */
  playEffect(sound: Sound, loop = false): number {
    const id = ++this.lastId;
    const { output } = this.effectsChannel;
    // Effects aren't queued while paused: they would all sound at once afterwards.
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

  /** Pauses music and effects until {@link resumeAll}. */
  pauseAll(): void {
    this.allPaused = true;
    this.context?.suspend();
  }

  resumeAll(): void {
    this.allPaused = false;
    this.context?.resume();
    this.wake();
  }

  /** Creates the audio context. Browsers allow that only in the handler of a touch or a key. */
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

  /** Resumes a context that was suspended by this player, a phone call or another app. */
  private wake(): void {
    const { context } = this;
    if (!context || this.allPaused) return;
    if (this.isSuspended || context.state !== 'running') context.resume();
    this.isSuspended = false;
    this.rest ??= timers.after(suspendDelay, () => this.suspendIfSilent());
  }

  private suspendIfSilent(): void {
    this.rest = undefined;
    if (this.allPaused) return;
    this.isSuspended = !this.isMusicPlaying && !this.effects.size;
    if (this.isSuspended) this.context?.suspend();
    else this.wake();
  }
}

export const audio = new AudioPlayer();

/** Unlocks the sound with the player's first touch or key, and pauses it while the page is hidden. */
export function playInPage(page: Window): void {
  for (const type of ['pointerup', 'keydown']) page.addEventListener(type, () => audio.unlock(), true);
  const { document } = page;
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) audio.pauseAll();
    else audio.resumeAll();
  });
}
