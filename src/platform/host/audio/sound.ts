import type { InstrumentName } from './instruments';

/**
 * Music or a noise, kept as a score that the client plays itself.
 *
 * ```ts
 * const alarm: Sound = { tempo: 60, beats: 4, parts: [{ instrument: 'drum', notes: 'D2:1 D2:3' }] };
 * ```
 */
export interface Sound extends Verse {
  /** Beats per minute. */
  tempo: number;
  /** How much the room answers, 0 to 1. None by default. */
  reverb?: number;
  /** How much its pitch differs from one time to the next, as a share, for what is heard again and again. */
  varies?: number;
  /** What follows the first verse. A loop begins with any of them, then goes on in this order. */
  verses?: readonly Verse[];
}

/** What several instruments play together. */
export interface Verse {
  /** Length until all has rung out, or until the next verse begins, while the last notes still ring. */
  beats: number;
  parts: readonly Part[];
}

/** What one instrument plays. */
export interface Part {
  instrument: InstrumentName;
  /**
   * One after the other, `pitch:beats`; `+` joins pitches that sound together, `-` is a rest: `D4+A4:1 -:.5 F#5:2`.
   * Between `|` one is chosen by chance each time: `D5|E5|-:1`.
   */
  notes: string;
  /** 0 to 1. */
  volume?: number;
  /** −1 left to 1 right. */
  side?: number;
}

interface Note {
  /** In beats from the beginning. */
  start: number;
  beats: number;
  /** In hertz. */
  frequency: number;
}

/** Semitones above C. */
const steps: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

/** Reads the notes of a {@link Part}. Fails on what is no note. */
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
