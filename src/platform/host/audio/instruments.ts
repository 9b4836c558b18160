/** One note as an instrument plays it, in seconds. */
export interface Stroke {
  context: BaseAudioContext;
  output: AudioNode;
  start: number;
  length: number;
  frequency: number;
}

/** The instruments of the game's music and sounds. Each connects what it plays to the stroke's output. */
export const instruments = {
  /** A plucked silk string that rings on. */
  zither({ context, output, start, frequency }: Stroke): void {
    const string = pluckedString(context, frequency);
    const source = context.createBufferSource();
    source.buffer = string.buffer;
    source.playbackRate.value = frequency / string.frequency;
    source.connect(output);
    source.start(start);
  },

  /** A bamboo flute: soft at first, then trembling a little. */
  flute({ context, output, start, length, frequency }: Stroke): void {
    const end = start + length;
    const breath = swell(context, output, start, end, 0.12);
    const tremble = context.createOscillator();
    tremble.frequency.value = 4.6;
    const depth = context.createGain();
    depth.gain.setValueAtTime(0, start);
    depth.gain.linearRampToValueAtTime(frequency * 0.007, start + Math.min(length, 0.9));
    tremble.connect(depth);
    for (const [multiple, volume] of [
      [1, 0.8],
      [2, 0.14],
      [3, 0.05],
    ]) {
      const tone = sine(context, frequency * multiple, start, end + 0.3);
      depth.connect(tone.frequency);
      connect(tone, context, volume, breath);
    }
    tremble.start(start);
    tremble.stop(end + 0.3);
  },

  /** A large drum, far away. */
  drum({ context, output, start, frequency }: Stroke): void {
    const skin = sine(context, frequency * 1.7, start, start + 1.4);
    skin.frequency.setValueAtTime(frequency * 1.7, start);
    skin.frequency.exponentialRampToValueAtTime(frequency, start + 0.09);
    skin.connect(strike(context, output, start, 1.2));
  },

  /** A small bronze bell. Its overtones die away first. */
  bell({ context, output, start, frequency }: Stroke): void {
    for (const [multiple, volume, length] of [
      [1, 0.5, 1.8],
      [2.76, 0.22, 0.9],
      [5.4, 0.1, 0.35],
    ]) {
      const tone = sine(context, frequency * multiple, start, start + length);
      connect(tone, context, volume, strike(context, output, start, length));
    }
  },

  /** A knock on a small wooden block. */
  wood({ context, output, start, frequency }: Stroke): void {
    for (const [multiple, volume] of [
      [1, 0.7],
      [2.7, 0.3],
    ]) {
      const tone = sine(context, frequency * multiple, start, start + 0.2);
      connect(tone, context, volume, strike(context, output, start, 0.07 / multiple));
    }
  },

  /** Air that rushes past: a blade, a fire, a wave. */
  wind({ context, output, start, length, frequency }: Stroke): void {
    const gust = swell(context, output, start, start + length * 0.6, length * 0.5);
    const air = new BiquadFilterNode(context, { type: 'bandpass', frequency, Q: 0.9 });
    air.frequency.setValueAtTime(frequency * 0.6, start);
    air.frequency.linearRampToValueAtTime(frequency * 1.4, start + length * 0.6);
    noise(context, start, start + length + 0.3)
      .connect(air)
      .connect(gust);
  },

  /** What breaks: stones, shields, the air after lightning. */
  rubble({ context, output, start, length, frequency }: Stroke): void {
    const dull = new BiquadFilterNode(context, { type: 'lowpass', frequency: frequency * 8 });
    dull.frequency.setValueAtTime(frequency * 8, start);
    dull.frequency.exponentialRampToValueAtTime(frequency, start + length);
    noise(context, start, start + length)
      .connect(dull)
      .connect(strike(context, output, start, length));
  },
};

export type InstrumentName = keyof typeof instruments;

function sine(context: BaseAudioContext, frequency: number, start: number, end: number): OscillatorNode {
  const tone = context.createOscillator();
  tone.frequency.value = frequency;
  tone.start(start);
  tone.stop(end);
  return tone;
}

const hisses = new WeakMap<BaseAudioContext, AudioBuffer>();

/** All pitches at once. */
function noise(context: BaseAudioContext, start: number, end: number): AudioBufferSourceNode {
  let buffer = hisses.get(context);
  if (!buffer) {
    buffer = context.createBuffer(1, context.sampleRate, context.sampleRate);
    const samples = buffer.getChannelData(0);
    for (let i = 0; i < samples.length; i++) samples[i] = Math.random() * 2 - 1;
    hisses.set(context, buffer);
  }
  const source = new AudioBufferSourceNode(context, { buffer, loop: true });
  source.start(start);
  source.stop(end);
  return source;
}

function connect(tone: AudioNode, context: BaseAudioContext, volume: number, output: AudioNode): void {
  const gain = context.createGain();
  gain.gain.value = volume;
  tone.connect(gain).connect(output);
}

/** Loud at once, then dying away within `length`. */
function strike(context: BaseAudioContext, output: AudioNode, start: number, length: number): GainNode {
  const gain = context.createGain();
  gain.gain.setValueAtTime(0, start);
  gain.gain.linearRampToValueAtTime(1, start + 0.002);
  gain.gain.exponentialRampToValueAtTime(0.001, start + length);
  gain.connect(output);
  return gain;
}

/** Rises within `rise`, holds, and fades after the end. */
function swell(
  context: BaseAudioContext,
  output: AudioNode,
  start: number,
  end: number,
  rise: number,
): GainNode {
  const gain = context.createGain();
  gain.gain.setValueAtTime(0, start);
  gain.gain.linearRampToValueAtTime(1, start + Math.min(rise, (end - start) / 2));
  gain.gain.setTargetAtTime(0, end, 0.07);
  gain.connect(output);
  return gain;
}

interface PluckedString {
  buffer: AudioBuffer;
  /** What it sounds at, which is near the pitch asked for: a period is a whole number of samples. */
  frequency: number;
}

const strings = new WeakMap<BaseAudioContext, Map<number, PluckedString>>();

/** The string for a pitch. The notes of one score share it. */
function pluckedString(context: BaseAudioContext, frequency: number): PluckedString {
  const made = strings.get(context) ?? new Map<number, PluckedString>();
  strings.set(context, made);
  let string = made.get(frequency);
  if (!string) {
    string = makeString(context, frequency);
    made.set(frequency, string);
  }
  return string;
}

/** A string as a loop that loses some of its sharpness with every round. */
function makeString(context: BaseAudioContext, frequency: number): PluckedString {
  const rate = context.sampleRate;
  const period = Math.round(rate / frequency - 0.5);
  // High strings ring shorter, as they do on the instrument.
  const seconds = Math.min(5, Math.max(1.8, 1100 / frequency));
  const buffer = context.createBuffer(1, Math.round(rate * seconds), rate);
  const samples = buffer.getChannelData(0);
  for (let i = 0; i <= period; i++) samples[i] = pulledString((i / period) % 1);
  const keep = 0.001 ** (1 / (frequency * seconds));
  for (let i = period + 1; i < samples.length; i++) {
    samples[i] = (keep * (samples[i - period] + samples[i - period - 1])) / 2;
  }
  return { buffer, frequency: rate / (period + 0.5) };
}

/** The string's shape as the finger lets go of it, near its end: a bend between two straight parts. */
function pulledString(place: number): number {
  const finger = 0.12;
  return (place < finger ? place / finger : (1 - place) / (1 - finger)) - 0.5;
}
