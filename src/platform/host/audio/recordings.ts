/** Enough for what the instruments play, at half the memory of a disc's quality. */
export const sampleRate = 24_000;

/** A string that a finger or a nail plucks. */
interface PluckedString {
  /** Where it is plucked, as a share of its length: near the end it sounds sharper. */
  finger: number;
  /** 1 is as sharp as a nail; the higher, the softer. */
  softness: number;
  /** Seconds that its middle pitches ring. Higher ones ring shorter, as they do on the instrument. */
  ring: number;
}

/** A skin, a piece of metal or of wood that is struck. */
export interface StruckBody {
  /** Its lowest tone, in hertz. */
  frequency: number;
  /** The tones in it: times the lowest one's pitch, volume, seconds until it has died away. */
  tones: readonly (readonly [multiple: number, volume: number, seconds: number])[];
  /** How much higher it is in the first moment, as a share. */
  bend?: number;
  /** Seconds until it is at its loudest. */
  bloom?: number;
  /** How loud the stick is that meets it. */
  stick?: number;
}

export interface Recording {
  buffer: AudioBuffer;
  /** What it sounds at, in hertz. */
  frequency: number;
}

const kept = new Map<string, Recording>();

/** Gives what was made under this name for this pitch, or makes it. */
export function recordOnce(name: string, frequency: number, make: () => Recording): Recording {
  const key = `${name} ${Math.round(frequency)}`;
  let recording = kept.get(key);
  if (!recording) {
    recording = make();
    kept.set(key, recording);
  }
  return recording;
}

/** A string is a loop of air that loses some of its sharpness with every round. */
export function recordString({ finger, softness, ring }: PluckedString, frequency: number): Recording {
  const loss = 0.3;
  const period = Math.round(sampleRate / frequency - loss);
  const seconds = ring * Math.min(1.3, (330 / frequency) ** 0.5);
  const samples = new Float32Array(Math.round(sampleRate * seconds));
  for (let tone = 1; tone < Math.min(40, period / 2.5); tone++) {
    const volume = Math.sin(Math.PI * tone * finger) / tone ** softness;
    // Tones that all began together would be a click.
    const shift = tone ** 2 / 4;
    for (let i = 0; i <= period; i++) {
      samples[i] += volume * Math.sin((2 * Math.PI * tone * i) / period + shift);
    }
  }
  const keep = 0.001 ** (1 / (frequency * seconds));
  for (let i = period + 1; i < samples.length; i++) {
    samples[i] = keep * ((1 - loss) * samples[i - period] + loss * samples[i - period - 1]);
  }
  return { buffer: toBuffer(samples), frequency: sampleRate / (period + loss) };
}

/** Its tones begin together and die away one after the other. */
export function recordStrike({ frequency, tones, bend = 0, bloom = 0, stick = 0 }: StruckBody): Recording {
  const seconds = Math.max(...tones.map(([, , length]) => length));
  const samples = new Float32Array(Math.round(sampleRate * seconds));
  for (const [index, [multiple, volume, length]] of tones.entries()) {
    const turn = (2 * Math.PI * frequency * multiple) / sampleRate;
    const keep = 0.001 ** (1 / (length * sampleRate));
    const rise = bloom && Math.exp(-multiple / (bloom * sampleRate));
    // Every other tone begins the other way: the first moment would be too loud for what follows.
    let [x, y, missing] = [index % 2 ? -volume : volume, 0, 1];
    let [cos, sin] = [0, 0];
    for (let i = 0; i < length * sampleRate; i++) {
      if (i % 32 === 0) {
        const angle = turn * (1 + bend * Math.exp(-i / sampleRate / 0.03));
        cos = keep * Math.cos(angle);
        sin = keep * Math.sin(angle);
      }
      const before = x;
      x = before * cos - y * sin;
      y = before * sin + y * cos;
      samples[i] += y * (1 - missing);
      missing *= rise;
    }
  }
  let dull = 0;
  for (let i = 0; i < 0.08 * sampleRate; i++) {
    dull += (Math.random() * 2 - 1 - dull) * 0.3;
    samples[i] += dull * stick * Math.exp(-i / sampleRate / 0.012);
  }
  return { buffer: toBuffer(samples), frequency };
}

/** Softens the first and the last moment, which would click. */
function toBuffer(samples: Float32Array<ArrayBuffer>): AudioBuffer {
  const [rise, fall] = [0.0015 * sampleRate, 0.05 * sampleRate];
  for (let i = 0; i < rise; i++) samples[i] *= i / rise;
  for (let i = 1; i <= fall && i <= samples.length; i++) samples[samples.length - i] *= i / fall;
  const buffer = new AudioBuffer({ length: samples.length, sampleRate });
  buffer.copyToChannel(samples, 0);
  return buffer;
}
