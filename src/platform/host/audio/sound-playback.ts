import { renderSound, renderVerse } from './render-sound';
import type { Sound, Verse } from './sound';

/** Seconds that it takes to fall silent. */
const fade = 0.6;

/** A verse that sounds or is about to. */
interface Turn {
  verse: number;
  /** When its first note is due, or would have been. */
  start: number;
  source: AudioBufferSourceNode;
}

/** One run of a sound: it can pause and go on until it ends or is stopped. */
export class SoundPlayback {
  /** Called when the sound has ended by itself. */
  onEnd: (() => void) | undefined;

  private readonly verses: readonly Verse[];
  private channel: GainNode | undefined;
  /** What all plays on since it last began. It fades when it is broken off. */
  private output: GainNode | undefined;
  private turns: Turn[] = [];
  private wanted = true;
  /** Where it begins or goes on: which verse, and seconds into it. */
  private verse = 0;
  private offset = 0;

  constructor(
    readonly sound: Sound,
    private readonly loop: boolean,
  ) {
    this.verses = [sound, ...(sound.verses ?? [])];
    // Who comes back from a battle ten times an hour wouldn't hear the same few bars each time.
    if (loop) this.verse = Math.floor(Math.random() * this.verses.length);
  }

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
    const now = this.channel?.context.currentTime ?? 0;
    const turn = this.turns.findLast(({ start }) => start <= now);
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

  /** Plays verse after verse. Each is made while the one before it sounds. */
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
      // Meanwhile it may have been stopped, or stopped and begun again.
      if (this.output !== output) return;
      const start = Math.max(due, channel.context.currentTime);
      const source = this.play(buffer, start, offset);
      this.turns = [...this.turns.slice(-1), { verse, start: start - offset, source }];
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
    const { output, turns } = this;
    if (!output) return;
    this.output = undefined;
    this.turns = [];
    const now = output.context.currentTime;
    output.gain.setTargetAtTime(0, now, fade / 5);
    for (const { source } of turns) source.stop(now + fade);
  }
}
