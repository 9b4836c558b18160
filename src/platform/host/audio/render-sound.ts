import { instruments } from './instruments';
import { readNotes, type Sound } from './sound';

/** Enough for what the instruments play, at half the memory of a disc's quality. */
const sampleRate = 24_000;
/** How long a loop's last notes ring into its beginning, in seconds. */
const tail = 4;

const rendered = {
  loop: new WeakMap<Sound, Promise<AudioBuffer>>(),
  once: new WeakMap<Sound, Promise<AudioBuffer>>(),
};

/** Gives the sound to be played; a loop's end rings into its beginning. It is kept for the next time. */
export function renderSound(sound: Sound, loop: boolean): Promise<AudioBuffer> {
  const kept = loop ? rendered.loop : rendered.once;
  let buffer = kept.get(sound);
  if (!buffer) {
    buffer = playScore(sound, loop);
    kept.set(sound, buffer);
  }
  return buffer;
}

/** Plays a score into memory, much faster than it sounds and beside the client's own work. */
async function playScore(sound: Sound, loop: boolean): Promise<AudioBuffer> {
  const beat = 60 / sound.tempo;
  const length = Math.round(sound.beats * beat * sampleRate);
  const context = new OfflineAudioContext(2, length + (loop ? tail * sampleRate : 0), sampleRate);
  const output = addRoom(context, sound.room ?? 0);
  for (const { instrument, notes, volume = 1, side = 0 } of sound.parts) {
    const place = new StereoPannerNode(context, { pan: side });
    place.connect(new GainNode(context, { gain: volume })).connect(output);
    for (const { start, beats, frequency } of readNotes(notes)) {
      const stroke = { start: start * beat, length: beats * beat, frequency };
      instruments[instrument]({ context, output: place, ...stroke });
    }
  }
  const rendered = await context.startRendering();
  return loop ? foldTail(rendered, length) : rendered;
}

/** Lets the end ring into the beginning, so that a loop has no seam. */
function foldTail(buffer: AudioBuffer, length: number): AudioBuffer {
  const folded = new AudioBuffer({ length, numberOfChannels: buffer.numberOfChannels, sampleRate });
  for (let channel = 0; channel < buffer.numberOfChannels; channel++) {
    const from = buffer.getChannelData(channel);
    const to = folded.getChannelData(channel);
    for (let i = 0; i < from.length; i++) to[i % length] += from[i];
  }
  return folded;
}

/** Gives what to connect to: the ear, and a hall that answers softly. */
function addRoom(context: OfflineAudioContext, share: number): AudioNode {
  const output = new GainNode(context);
  output.connect(context.destination);
  if (share > 0) {
    echo ??= makeEcho();
    output
      .connect(new ConvolverNode(context, { buffer: echo }))
      .connect(new GainNode(context, { gain: share }))
      .connect(context.destination);
  }
  return output;
}

/** What the hall answers to a single clap, whatever is played in it. */
let echo: AudioBuffer | undefined;

function makeEcho(): AudioBuffer {
  const buffer = new AudioBuffer({ length: sampleRate * 2, numberOfChannels: 2, sampleRate });
  for (let channel = 0; channel < 2; channel++) {
    const samples = buffer.getChannelData(channel);
    for (let i = 0; i < samples.length; i++) {
      samples[i] = (Math.random() * 2 - 1) * (1 - i / samples.length) ** 3;
    }
  }
  return buffer;
}
