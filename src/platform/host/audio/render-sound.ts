import { instruments } from './instruments';
import { sampleRate } from './recordings';
import { readNotes, type Sound, type Verse } from './sound';

/** How long the last notes of a verse ring into the next, in seconds. */
const tail = 4;

const rendered = new WeakMap<Sound, Promise<AudioBuffer>>();

/** Gives a sound to be played once. It is kept for the next time. Frames come first when it `hasTime`. */
export function renderSound(sound: Sound, hasTime = false): Promise<AudioBuffer> {
  let buffer = rendered.get(sound);
  if (!buffer) {
    buffer = playScore(sound, sound, { ringing: 0, hasTime });
    rendered.set(sound, buffer);
    // A device that was short of memory tries again.
    buffer.catch(() => rendered.delete(sound));
  }
  return buffer;
}

/** Gives one verse of a piece of music, a little different each time. It rings on after its end. */
export function renderVerse(sound: Sound, verse: Verse): Promise<AudioBuffer> {
  return playScore(sound, verse, { ringing: tail, hasTime: true });
}

/** Plays a score into memory, much faster than it sounds and beside the client's own work. */
async function playScore(
  { tempo, reverb: room = 0 }: Sound,
  { beats, parts }: Verse,
  { ringing, hasTime }: { ringing: number; hasTime: boolean },
): Promise<AudioBuffer> {
  const beat = 60 / tempo;
  const length = beats * beat + ringing;
  const context = new OfflineAudioContext(2, Math.round(length * sampleRate), sampleRate);
  const output = addRoom(context, room, length);
  // No two strokes of a musician are the same. What is kept stays as it was written.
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

/** Gives what to connect to: the ear, and a hall that answers softly. All of it is silent at the end. */
function addRoom(context: OfflineAudioContext, share: number, length: number): AudioNode {
  const ear = new GainNode(context);
  ear.gain.setTargetAtTime(0, length - Math.min(0.25, length / 4), 0.04);
  ear.connect(context.destination);
  const output = new GainNode(context);
  output.connect(ear);
  if (share > 0) {
    echo ??= makeEcho();
    output
      .connect(new ConvolverNode(context, { buffer: echo }))
      .connect(new GainNode(context, { gain: share }))
      .connect(ear);
  }
  return output;
}

/** What the hall answers to a single clap, whatever is played in it. */
let echo: AudioBuffer | undefined;

/** Walls swallow what is high first. */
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
