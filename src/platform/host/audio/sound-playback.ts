import { renderSound } from './render-sound';
import type { Sound } from './sound';

/** One run of a sound: it can pause and go on until it ends or is stopped. */
export class SoundPlayback {
  /** Called when the sound has ended by itself. */
  onEnd: (() => void) | undefined;

  private channel: GainNode | undefined;
  private source: AudioBufferSourceNode | undefined;
  private wanted = true;
  /** Seconds into the sound where `source` began, and when that was. */
  private offset = 0;
  private startedAt = 0;

  constructor(
    readonly sound: Sound,
    private readonly loop: boolean,
  ) {}

  /** Whether it plays, or would if there were anything to play on. */
  get isPlaying(): boolean {
    return this.wanted;
  }

  /** Gives it something to play on. */
  connect(channel: GainNode): void {
    this.channel = channel;
    if (this.wanted) this.begin();
  }

  pause(): void {
    this.wanted = false;
    if (!this.source) return;
    this.offset += this.source.context.currentTime - this.startedAt;
    this.silence();
  }

  resume(): void {
    if (this.wanted) return;
    this.wanted = true;
    this.begin();
  }

  stop(): void {
    this.wanted = false;
    this.silence();
  }

  private async begin(): Promise<void> {
    const { channel } = this;
    if (!channel) return;
    const buffer = await renderSound(this.sound, this.loop);
    // Meanwhile it may have been stopped, or stopped and begun again.
    if (!this.wanted || this.source) return;
    this.source = new AudioBufferSourceNode(channel.context, { buffer, loop: this.loop });
    this.source.onended = () => this.onEnd?.();
    this.source.connect(channel);
    this.startedAt = channel.context.currentTime;
    this.source.start(0, this.offset % buffer.duration);
  }

  private silence(): void {
    if (!this.source) return;
    this.source.onended = null;
    this.source.stop();
    this.source.disconnect();
    this.source = undefined;
  }
}
