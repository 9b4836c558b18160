import { renderSound, renderVerse } from './render-sound';
import type { Sound, Verse } from './sound';

/** Seconds of the fade-out. */
const fade = 0.6;

/** A verse that is playing or scheduled. */
interface ScheduledVerse {
  verse: number;
  /** Time of its first note in seconds, on the audio context's clock. */
  start: number;
  source: AudioBufferSourceNode;
}

/** One playback of a sound, which can be paused and resumed until it ends. */
export class SoundPlayback {
  /** Called when the sound has ended by itself, not after `stop`. */
  onEnd: (() => void) | undefined;

  private readonly verses: readonly Verse[];
  private channel: GainNode | undefined;
  /** Node that all sources of the current run are connected to, so that they can be faded out together. */
  private output: GainNode | undefined;
  private scheduled: ScheduledVerse[] = [];
  private wanted = true;
  /** Where to start or resume: index of the verse, and seconds into it. */
  private verse = 0;
  private offset = 0;

  constructor(
    readonly sound: Sound,
    private readonly loop: boolean,
  ) {
    this.verses = [sound, ...(sound.verses ?? [])];
    // Loops start with a random verse, so that players who return to the city often don't always hear the same bars.
    if (loop) this.verse = Math.floor(Math.random() * this.verses.length);
  }

  /** Whether it is neither paused nor ended. Also true without sound output. */
  get isPlaying(): boolean {
    return this.wanted;
  }

  /** Sets the output and starts playing. */
  connect(channel: GainNode): void {
    this.channel = channel;
    if (this.wanted) this.begin();
  }

  pause(): void {
    this.wanted = false;
    const now = this.channel?.context.currentTime ?? 0;
    const turn = this.scheduled.findLast(({ start }) => start <= now);
    if (turn) {
      this.verse = turn.verse;
      this.offset = now - turn.start;
    }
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

  /** Plays the verses one after another. Each is rendered while the previous one plays. */
  private async begin(): Promise<void> {
    const { channel, sound, verses, loop } = this;
    if (!channel) return;
    const output = new GainNode(channel.context);
    output.connect(channel);
    this.output = output;
    let { verse, offset } = this;
    let due = 0;
    let lastEnd: Promise<unknown> | undefined;
    while (loop || verse < verses.length) {
      const isWhole = !loop && verses.length === 1;
      const buffer = await (isWhole ? renderSound(sound) : renderVerse(sound, verses[verse]));
      // The playback may have been stopped or restarted while rendering.
      if (this.output !== output) return;
      const start = Math.max(due, channel.context.currentTime);
      const source = this.play(buffer, start, offset);
      this.scheduled = [...this.scheduled.slice(-1), { verse, start: start - offset, source }];
      due = start - offset + (verses[verse].beats * 60) / sound.tempo;
      offset = 0;
      verse = loop ? (verse + 1) % verses.length : verse + 1;
      const end = new Promise<unknown>(resolve => {
        source.onended = resolve;
      });
      await lastEnd;
      lastEnd = end;
      if (this.output !== output) return;
    }
    await lastEnd;
    if (this.output !== output) return;
    output.disconnect();
    this.output = undefined;
    this.onEnd?.();
  }

  private play(buffer: AudioBuffer, start: number, offset: number): AudioBufferSourceNode {
    const { varies = 0 } = this.sound;
    const playbackRate = 1 + (Math.random() * 2 - 1) * varies;
    const source = new AudioBufferSourceNode(this.output!.context, { buffer, playbackRate });
    source.connect(this.output!);
    source.start(start, offset);
    return source;
  }

  private silence(): void {
    const { output, scheduled } = this;
    if (!output) return;
    this.output = undefined;
    this.scheduled = [];
    const now = output.context.currentTime;
    output.gain.setTargetAtTime(0, now, fade / 5);
    for (const { source } of scheduled) source.stop(now + fade);
  }
}
