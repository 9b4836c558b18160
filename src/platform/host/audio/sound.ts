import type { InstrumentName } from './instruments';

/**
 * Music or a sound effect as a score, which the client renders itself.
 *
 * ```ts
 * const alarm: Sound = { tempo: 60, beats: 4, parts: [{ instrument: 'drum', notes: 'D2:1 D2:3' }] };
 * ```
 */
export interface Sound extends Verse {
  /** Beats per minute. */
  tempo: number;
  /** Reverb, from 0 to 1. Default: 0. */
  reverb?: number;
  /** Maximum random change of pitch per playback, as a share, for sounds that are heard very often. Default: 0. */
  varies?: number;
  /** Further verses. A loop starts with a random one and continues in this order. */
  verses?: readonly Verse[];
}

/** A section of music, played by several instruments. */
export interface Verse {
  /** Length in beats: until the next verse begins or, for a sound that plays once, until its notes have faded. */
  beats: number;
  parts: readonly Part[];
}

/** The notes of one instrument. */
export interface Part {
  instrument: InstrumentName;
  /**
   * Notes as `pitch:beats`, one after another: `D4+A4:1 -:.5 F#5:2`. `+` joins the pitches of a chord, `-` is a rest.
   * `|` separates alternatives, of which one is chosen randomly each time: `D5|E5|-:1`.
   */
  notes: string;
  /** Volume, from 0 to 1. Default: 1. */
  volume?: number;
  /** Stereo position from −1 (left) to 1 (right). Default: 0. */
  side?: number;
}

interface Note {
  /** Beats since the beginning of the verse. */
  start: number;
  beats: number;
  /** Pitch in hertz. */
  frequency: number;
}

/** Semitones above C. */
const steps: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

/** Parses the notes of a {@link Part}. Throws on syntax errors. */
export function readNotes(text: string): Note[] {
  const notes: Note[] = [];
  let start = 0;
  for (const word of text.split(/\s+/).filter(Boolean)) {
    const [pitches, length] = word.split(':');
    const beats = Number(length);
    if (!(beats > 0)) throw new Error(`${word} has no length`);
    const choices = pitches.split('|').map(readChord);
    for (const frequency of choices[Math.floor(Math.random() * choices.length)]) {
      notes.push({ start, beats, frequency });
    }
    start += beats;
  }
  return notes;
}

function readChord(text: string): number[] {
  return text === '-' ? [] : text.split('+').map(readPitch);
}

function readPitch(text: string): number {
  const [, letter, sharp, octave] = /^([A-G])(#?)(\d)$/.exec(text) ?? [];
  if (!letter) throw new Error(`${text} is no pitch`);
  const semitone = steps[letter] + (sharp ? 1 : 0) + 12 * (Number(octave) + 1);
  return 440 * 2 ** ((semitone - 69) / 12);
}
