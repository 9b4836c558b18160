/** A volume control for all sounds connected to it. */
export class Channel {
  private level = 1;
  private gain: GainNode | undefined;

  /** Volume, from 0 to 1. */
  get volume(): number {
    return this.level;
  }
  set volume(volume: number) {
    this.level = volume;
    if (this.gain) this.gain.gain.value = volume;
  }

  /** The node to connect sounds to. `undefined` before {@link open}. */
  get output(): GainNode | undefined {
    return this.gain;
  }

  open(context: AudioContext): GainNode {
    this.gain = new GainNode(context, { gain: this.level });
    this.gain.connect(context.destination);
    return this.gain;
  }
}
