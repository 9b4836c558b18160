/** A volume of its own for everything that plays on it. */
export class Channel {
  private level = 1;
  private gain: GainNode | undefined;

  /** 0 to 1. */
  get volume(): number {
    return this.level;
  }
  set volume(volume: number) {
    this.level = volume;
    if (this.gain) this.gain.gain.value = volume;
  }

  /** What sounds connect to; nothing before it is opened. */
  get output(): GainNode | undefined {
    return this.gain;
  }

  open(context: AudioContext): GainNode {
    this.gain = new GainNode(context, { gain: this.level });
    this.gain.connect(context.destination);
    return this.gain;
  }
}
