import { type Recording, recordOnce, recordStrike, recordString, type StruckBody } from './recordings';

/** One note to play. `start` and `length` are in seconds, `frequency` in hertz. */
interface Stroke {
  context: BaseAudioContext;
  output: AudioNode;
  start: number;
  length: number;
  frequency: number;
}

/** Volumes of the overtones, from the lowest to the highest. */
const pipe = [1, 0.22, 0.16, 0.05, 0.03];
const bowedString = [1, 0.6, 0.5, 0.34, 0.2, 0.16, 0.1, 0.07, 0.05, 0.03];

/** The instruments of the game's music and sounds. Each connects its nodes to the stroke's `output`. */
export const instruments = {
  /** Long silk strings on a board, plucked with the nail. They ring for long; held notes have vibrato. */
  zither(stroke: Stroke): void {
    const string = recordOnce('zither', stroke.frequency, () =>
      recordString({ finger: 0.14, softness: 1.5, ring: 3.2 }, stroke.frequency),
    );
    addVibrato(stroke, play(string, stroke).playbackRate, 0.006, 5.2, 0.6);
  },

  /** Short strings on a round belly: hard and quick, gone in a moment. */
  lute(stroke: Stroke): void {
    const string = recordOnce('lute', stroke.frequency, () =>
      recordString({ finger: 0.09, softness: 1.25, ring: 0.9 }, stroke.frequency),
    );
    play(string, stroke);
  },

  /** A bamboo flute: first air, then the tone, with a light vibrato. */
  flute(stroke: Stroke): void {
    const { context, start, length, frequency } = stroke;
    const end = start + length;
    const breath = createEnvelope(stroke, 0.09);
    const tone = createOscillator(stroke, pipe);
    tone.frequency.setValueAtTime(frequency * 0.985, start);
    tone.frequency.setTargetAtTime(frequency, start, 0.025);
    addVibrato(stroke, tone.frequency, frequency * 0.006, 4.8, 0.3);
    connect(tone, 0.8, breath);
    const air = new BiquadFilterNode(context, { type: 'bandpass', frequency: frequency * 2, Q: 1.5 });
    connect(noise(context, start, end + 0.3).connect(air), 0.05, breath);
  },

  /** Two strings and a bow: it slides into its notes, with vibrato. */
  fiddle(stroke: Stroke): void {
    const { context, start, frequency } = stroke;
    const bow = createEnvelope(stroke, 0.13);
    const tone = createOscillator(stroke, bowedString);
    tone.frequency.setValueAtTime(frequency * 0.95, start);
    tone.frequency.setTargetAtTime(frequency, start, 0.035);
    addVibrato(stroke, tone.frequency, frequency * 0.009, 5.6, 0.35);
    const body = new BiquadFilterNode(context, { type: 'lowpass', frequency: 1500, Q: 1 });
    connect(tone.connect(body), 0.6, bow);
  },

  /** A large drum: the stick, the skin, and the room in its belly. */
  drum(stroke: Stroke): void {
    strike('drum', stroke, {
      frequency: 75,
      tones: [
        [1, 0.8, 1.1],
        [1.59, 0.34, 0.5],
        [2.3, 0.26, 0.32],
        [3.6, 0.28, 0.22],
        [5.1, 0.22, 0.15],
        [7.4, 0.18, 0.1],
      ],
      bend: 0.5,
      stick: 0.5,
    });
  },

  /** A bronze disc as large as a shield. Its sound swells slowly and rings for long. */
  gong(stroke: Stroke): void {
    strike('gong', stroke, {
      frequency: 165,
      tones: [
        [1, 0.4, 3.6],
        [1.007, 0.25, 3.2],
        [1.52, 0.22, 2.6],
        [2.03, 0.2, 2.2],
        [2.61, 0.18, 1.8],
        [2.64, 0.13, 1.6],
        [3.37, 0.12, 1.4],
        [4.18, 0.09, 1.1],
        [5.23, 0.06, 0.8],
        [6.71, 0.04, 0.6],
      ],
      bend: 0.03,
      bloom: 0.12,
      stick: 0.1,
    });
  },

  /** A small bronze bell. Its overtones die away first. */
  bell(stroke: Stroke): void {
    strike('bell', stroke, {
      frequency: 880,
      tones: [
        [1, 0.5, 1.6],
        [1.004, 0.2, 1.6],
        [2, 0.14, 0.9],
        [2.76, 0.12, 0.5],
        [5.4, 0.03, 0.15],
      ],
    });
  },

  /** A knock on a small wooden block. */
  wood(stroke: Stroke): void {
    strike('wood', stroke, {
      frequency: 440,
      tones: [
        [1, 0.8, 0.09],
        [1.53, 0.25, 0.05],
        [2.7, 0.16, 0.03],
      ],
      stick: 0.15,
    });
  },

  /** Air that rushes past: a blade, a fire, a wave. */
  wind(stroke: Stroke): void {
    const { context, start, length, frequency } = stroke;
    const gust = createEnvelope({ ...stroke, length: length * 0.6 }, length * 0.5);
    const air = new BiquadFilterNode(context, { type: 'bandpass', frequency, Q: 0.9 });
    air.frequency.setValueAtTime(frequency * 0.6, start);
    air.frequency.linearRampToValueAtTime(frequency * 1.4, start + length * 0.6);
    noise(context, start, start + length + 0.3)
      .connect(air)
      .connect(gust);
  },

  /** Something that breaks: stones, shields, the air after lightning. */
  rubble({ context, output, start, length, frequency }: Stroke): void {
    const dull = new BiquadFilterNode(context, { type: 'lowpass', frequency: frequency * 8 });
    dull.frequency.setValueAtTime(frequency * 8, start);
    dull.frequency.exponentialRampToValueAtTime(frequency, start + length);
    const fall = new GainNode(context, { gain: 0 });
    fall.gain.setValueAtTime(0, start);
    fall.gain.linearRampToValueAtTime(1, start + 0.002);
    fall.gain.exponentialRampToValueAtTime(0.001, start + length);
    noise(context, start, start + length)
      .connect(dull)
      .connect(fall)
      .connect(output);
  },
};

export type InstrumentName = keyof typeof instruments;

/** Plays a recorded strike. Other pitches are the same recording at another speed: higher notes also fade sooner. */
function strike(name: InstrumentName, stroke: Stroke, body: StruckBody): void {
  play(
    recordOnce(name, body.frequency, () => recordStrike(body)),
    stroke,
  );
}

function play(recording: Recording, { context, output, start, frequency }: Stroke): AudioBufferSourceNode {
  const source = new AudioBufferSourceNode(context, {
    buffer: recording.buffer,
    playbackRate: frequency / recording.frequency,
  });
  source.connect(output);
  source.start(start);
  return source;
}

const waves = new WeakMap<BaseAudioContext, Map<readonly number[], PeriodicWave>>();

/** Creates an oscillator with these overtones that sounds as long as the stroke. */
function createOscillator(
  { context, start, length, frequency }: Stroke,
  overtones: readonly number[],
): OscillatorNode {
  const made = waves.get(context) ?? new Map<readonly number[], PeriodicWave>();
  waves.set(context, made);
  let periodicWave = made.get(overtones);
  if (!periodicWave) {
    periodicWave = new PeriodicWave(context, { imag: [0, ...overtones], disableNormalization: true });
    made.set(overtones, periodicWave);
  }
  const tone = new OscillatorNode(context, { periodicWave, frequency });
  tone.start(start);
  tone.stop(start + length + 0.5);
  return tone;
}

/**
 * Adds vibrato to a pitch.
 *
 * @param width - largest change of the pitch, in the parameter's unit
 * @param speed - changes per second
 * @param after - seconds before the vibrato begins. Notes shorter than twice that have none.
 */
function addVibrato(
  { context, start, length }: Stroke,
  pitch: AudioParam,
  width: number,
  speed: number,
  after: number,
): void {
  if (length < after * 2) return;
  const hand = new OscillatorNode(context, { frequency: speed });
  const depth = new GainNode(context, { gain: 0 });
  depth.gain.setValueAtTime(0, start + after);
  depth.gain.linearRampToValueAtTime(width, start + after * 2.5);
  hand.connect(depth).connect(pitch);
  hand.start(start + after);
  hand.stop(start + length + 0.5);
}

let hiss: AudioBuffer | undefined;

/** Creates a source of white noise. */
function noise(context: BaseAudioContext, start: number, end: number): AudioBufferSourceNode {
  if (!hiss) {
    hiss = new AudioBuffer({ length: 2 * context.sampleRate, sampleRate: context.sampleRate });
    const samples = hiss.getChannelData(0);
    for (let i = 0; i < samples.length; i++) samples[i] = Math.random() * 2 - 1;
  }
  const source = new AudioBufferSourceNode(context, { buffer: hiss, loop: true });
  source.start(start, Math.random() * 2);
  source.stop(end);
  return source;
}

function connect(tone: AudioNode, volume: number, output: AudioNode): void {
  tone.connect(new GainNode(output.context, { gain: volume })).connect(output);
}

/** Creates a volume envelope: rises within `rise` seconds, holds, and fades after the stroke's end. */
function createEnvelope({ context, output, start, length }: Stroke, rise: number): GainNode {
  const gain = new GainNode(context, { gain: 0 });
  gain.gain.setValueAtTime(0, start);
  gain.gain.linearRampToValueAtTime(1, start + Math.min(rise, length / 2));
  gain.gain.setTargetAtTime(0, start + length, 0.07);
  gain.connect(output);
  return gain;
}
