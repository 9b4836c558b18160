/** Samples per second. Enough for these instruments, at half the memory of CD quality. */
export const sampleRate = 24_000;

interface PluckedString {
  /** Position where the string is plucked, as a share of its length. Near the end it sounds sharper. */
  finger: number;
  /** 1 sounds as sharp as a nail; higher values sound softer. */
  softness: number;
  /** Seconds that middle pitches ring. Higher ones ring shorter, as on the real instrument. */
  ring: number;
}

/** A struck object, such as a drum skin, a piece of metal or of wood. */
export interface StruckBody {
  /** Lowest tone in hertz. */
  frequency: number;
  /** The tones: multiple of the lowest frequency, volume, and seconds until it has faded. */
  tones: readonly (readonly [multiple: number, volume: number, seconds: number])[];
  /** How much higher the pitch is at the first moment, as a share. */
  bend?: number;
  /** Seconds until the sound is at its loudest. */
  bloom?: number;
  /** Volume of the stick that hits the object. */
  stick?: number;
}

export interface Recording {
  buffer: AudioBuffer;
  /** Recorded pitch in hertz. */
  frequency: number;
}

const cache = new Map<string, Recording>();

/** Returns the cached recording with this name and pitch. Calls `make` if there is none. */
export function recordOnce(name: string, frequency: number, make: () => Recording): Recording {
  const key = `${name} ${Math.round(frequency)}`;
  let recording = cache.get(key);
  if (!recording) {
    recording = make();
    cache.set(key, recording);
  }
  return recording;
}

/** Simulates a plucked string: one period of the wave is repeated and loses some of its high tones each time. */
export function recordString({ finger, softness, ring }: PluckedString, frequency: number): Recording {
  const loss = 0.3;
  const period = Math.round(sampleRate / frequency - loss);
  const seconds = ring * Math.min(1.3, (330 / frequency) ** 0.5);
  const samples = new Float32Array(Math.round(sampleRate * seconds));
  for (let tone = 1; tone < Math.min(40, period / 2.5); tone++) {
    const volume = Math.sin(Math.PI * tone * finger) / tone ** softness;
    // Each overtone starts at another phase. In phase they would add up to a click.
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

/** Simulates a strike: all tones begin together, and each fades at its own speed. */
export function recordStrike({ frequency, tones, bend = 0, bloom = 0, stick = 0 }: StruckBody): Recording {
  const seconds = Math.max(...tones.map(([, , length]) => length));
  const samples = new Float32Array(Math.round(sampleRate * seconds));
  for (const [index, [multiple, volume, length]] of tones.entries()) {
    const turn = (2 * Math.PI * frequency * multiple) / sampleRate;
    const keep = 0.001 ** (1 / (length * sampleRate));
    const rise = bloom && Math.exp(-multiple / (bloom * sampleRate));
    // Every other tone is inverted. Otherwise the first moment would be too loud compared to the rest.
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

/** Fades the beginning and the end, to avoid clicks. */
function toBuffer(samples: Float32Array<ArrayBuffer>): AudioBuffer {
  const [rise, fall] = [0.0015 * sampleRate, 0.05 * sampleRate];
  for (let i = 0; i < rise; i++) samples[i] *= i / rise;
  for (let i = 1; i <= fall && i <= samples.length; i++) samples[samples.length - i] *= i / fall;
  const buffer = new AudioBuffer({ length: samples.length, sampleRate });
  buffer.copyToChannel(samples, 0);
  return buffer;
}
