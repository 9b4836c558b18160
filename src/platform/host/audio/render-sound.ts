import { instruments } from './instruments';
import { sampleRate } from './recordings';
import { readNotes, type Sound, type Verse } from './sound';

/** Seconds that the last notes of a verse ring into the next. */
const ringTime = 4;

const rendered = new WeakMap<Sound, Promise<AudioBuffer>>();

/**
 * Renders a sound that plays once, and caches it.
 *
 * @param hasTime - whether to pause between the parts, so that no frame is delayed
 */
export function renderSound(sound: Sound, hasTime = false): Promise<AudioBuffer> {
  let buffer = rendered.get(sound);
  if (!buffer) {
    buffer = renderScore(sound, sound, { ringing: 0, hasTime });
    rendered.set(sound, buffer);
    // After a failure, such as a lack of memory, the next call tries again.
    buffer.catch(() => rendered.delete(sound));
  }
  return buffer;
}

/** Renders one verse of music, slightly different each time. Its last notes ring on into the next verse. */
export function renderVerse(sound: Sound, verse: Verse): Promise<AudioBuffer> {
  return renderScore(sound, verse, { ringing: ringTime, hasTime: true });
}

/** Renders a score into memory, faster than real time and outside the client's main thread. */
async function renderScore(
  { tempo, reverb: room = 0 }: Sound,
  { beats, parts }: Verse,
  { ringing, hasTime }: { ringing: number; hasTime: boolean },
): Promise<AudioBuffer> {
  const beat = 60 / tempo;
  const length = beats * beat + ringing;
  const context = new OfflineAudioContext(2, Math.round(length * sampleRate), sampleRate);
  const output = createOutput(context, room, length);
  // Varies volume and timing of the notes, like a musician. Cached sounds aren't varied.
  const unlike = ringing ? 0.2 : 0;
  for (const { instrument, notes, volume = 1, side = 0 } of parts) {
    if (hasTime) await new Promise(resolve => setTimeout(resolve));
    const place = new StereoPannerNode(context, { pan: side });
    place.connect(output);
    for (const { start, beats, frequency } of readNotes(notes)) {
      const touch = new GainNode(context, { gain: volume * (1 - Math.random() * unlike) });
      touch.connect(place);
      const delay = 0.03 * Math.random() * unlike;
      const stroke = { start: start * beat + delay, length: beats * beat, frequency };
      instruments[instrument]({ context, output: touch, ...stroke });
    }
  }
  return context.startRendering();
}

/**
 * Creates the output with reverb. It fades to silence at the end.
 *
 * @param share - volume of the reverb, from 0 to 1
 * @param length - seconds until the end
 */
function createOutput(context: OfflineAudioContext, share: number, length: number): AudioNode {
  const ear = new GainNode(context);
  ear.gain.setTargetAtTime(0, length - Math.min(0.25, length / 4), 0.04);
  ear.connect(context.destination);
  const output = new GainNode(context);
  output.connect(ear);
  if (share > 0) {
    echo ??= makeEcho();
    const reverb = new ConvolverNode(context, { buffer: echo });
    output
      .connect(reverb)
      .connect(new GainNode(context, { gain: share }))
      .connect(ear);
    // WebKit would keep some 20 MB for the reverb of each sound. It frees them when the node gets another buffer.
    context.oncomplete = () => {
      reverb.buffer = new AudioBuffer({ length: 1, sampleRate });
    };
  }
  return output;
}

/** Impulse response of the reverb, shared by all sounds. */
let echo: AudioBuffer | undefined;

/** Creates noise that fades away, its high tones first, as walls absorb them. */
function makeEcho(): AudioBuffer {
  const buffer = new AudioBuffer({ length: sampleRate * 1.5, numberOfChannels: 2, sampleRate });
  for (let channel = 0; channel < 2; channel++) {
    const samples = buffer.getChannelData(channel);
    let dull = 0;
    for (let i = sampleRate * 0.015; i < samples.length; i++) {
      const rest = 1 - i / samples.length;
      dull += (Math.random() * 2 - 1 - dull) * (0.08 + 0.5 * rest ** 2);
      samples[i] = dull * rest ** 3;
    }
  }
  return buffer;
}
