/*
 * Calm music at tempo 68, built from four verses. The default export spreads theme in as its own
 * beats and parts, then lists answer, song and night as further verses; the first three last 32
 * beats, night only 16. Zithers run through every verse, while the flute joins in answer, the
 * fiddle in song, and bell and wood at night. Since a verse carries its own beats, a change of its
 * length must be made there and in the notes of its parts together.
 */
import type { Sound, Verse } from '#platform/host/audio/sound';

/**
 * Two zithers share the verse: the louder one plays the tune on one side, the softer one broken
 * chords on the other. The drum is sparse, and its long notes do the counting: 8 + 7 + 1 + 8 + 6 +
 * 1 + 1 makes 32.
 */
const theme: Verse = {
  beats: 32,
  parts: [
    {
      instrument: 'zither',
      volume: 0.25,
      side: -0.2,
      notes: `
        A4:1.5 B4:.5 F#5:2              E5:1.5 D5:.5 A4:1.5 A4|-:.5
        B4:1 D5:.5 E5:.5 D5:1 B4:1      A4:1 B4:.5 A4:.5 E4:2
        A4:1.5 B4:.5 F#5:2              A5:1.5 F#5:.5 E5:1.5 E5|F#5|-:.5
        D5:1 E5:.5 D5:.5 B4:1 A4:1      F#4:.5 E4:.5 D4+D5:3`,
    },
    {
      instrument: 'zither',
      volume: 0.15,
      side: 0.1,
      notes: `
        D3:1 A3:1 D4|F#4:1 A3|-:1       B2:1 F#3:1 B3|D4:1 F#3|-:1
        G2:1 D3:1 G3|B3:1 D3|-:1        A2:1 E3:1 A3|B3:1 E3|-:1
        D3:1 A3:1 D4|F#4:1 A3|-:1       B2:1 F#3:1 B3|D4:1 F#3|-:1
        G2:1 D3:1 B3:1 D4|-:1           D3:1 A3:1 D4|A3:2`,
    },
    { instrument: 'drum', volume: 0.13, notes: 'D2:8 D2:7 A2|-:1 D2:8 D2:6 D2|-:1 A2:1' },
  ],
};

/** The light changes: F# gives way to G. */
const answer: Verse = {
  beats: 32,
  parts: [
    {
      instrument: 'flute',
      volume: 0.084,
      side: 0.3,
      notes: `
        D5:3 E5:1                       G5:1.5 E5:.5 D5:2
        B4:1 D5:1 E5:1.5 D5:.5          B4:3 -:1
        E5:3 G5:1                       A5:1.5 G5:.5 E5:2
        D5:1 E5:1 D5:1 B4:1             A4:3 -:1`,
    },
    {
      instrument: 'zither',
      volume: 0.17,
      side: -0.1,
      notes: `
        G2:1 D3:1 G3|B3:1 D4|-:1        E3:1 B3:1 E4|D4:1 B3|-:1
        G2:1 D3:1 B3|G3:1 D3|-:1        E3:1 B3:1 E4:2
        A2:1 E3:1 A3|B3:1 E4|-:1        A2:1 E3:1 G3|A3:1 E3|-:1
        G2:1 D3:1 B3|D4:1 D3|-:1        D3:1 A3:1 D4:2`,
    },
    {
      instrument: 'zither',
      volume: 0.17,
      side: -0.3,
      notes: `
        -:13.5 E5:.5 D5:.25 B4:.25 A4:.5 B4:1
        -:13.5 B4:.5 A4:.25 F#4:.25 E4:.5 D4|A4:1`,
    },
    { instrument: 'drum', volume: 0.13, notes: 'D2:16 D2:14 D2|-:1 A2:1' },
  ],
};

/** An arpeggio, up and back. */
const ripple = (root: string, fifth: string, octave: string, above: string): string =>
  `${root}:.5 ${fifth}:.5 ${octave}:.5 ${above}|${fifth}:.5 ${octave}|-:1 ${fifth}:.5 ${octave}|-:.5 `;

/**
 * The fiddle opens with the same notes as theme. Below it each ripple lasts 4 beats: .5 + .5 + .5
 * + .5 + 1 + .5 + .5. Seven of them make 28, and the written ending adds the last 4 with a held
 * D4. The ripples can be joined with a plain + because each one ends in a space.
 */
const song: Verse = {
  beats: 32,
  parts: [
    {
      instrument: 'fiddle',
      volume: 0.084,
      side: 0.2,
      notes: `
        A4:1.5 B4:.5 F#5:2              E5:1 F#5:.5 D5:.5 A4:2
        B4:1 D5:.5 E5:.5 D5:1.5 E5:.5   D5:.5 B4:.5 A4:.5 B4:.5 E4:2
        A4:1.5 B4:.5 F#5:2              A5:2 B5:.5 A5:.5 F#5:1
        E5:1 D5:.5 E5:.5 D5:1 B4:1      A4:.5 B4:.5 D5:2 -:1`,
    },
    {
      instrument: 'zither',
      volume: 0.17,
      side: -0.15,
      notes:
        ripple('D3', 'A3', 'D4', 'F#4') +
        ripple('B2', 'F#3', 'B3', 'D4') +
        ripple('G2', 'D3', 'G3', 'B3') +
        ripple('A2', 'E3', 'A3', 'B3') +
        ripple('D3', 'A3', 'D4', 'F#4') +
        ripple('B2', 'F#3', 'B3', 'D4') +
        ripple('G2', 'D3', 'G3', 'B3') +
        'D3:1 A3:1 D4:2',
    },
    { instrument: 'drum', volume: 0.11, notes: 'D2:4 A2|-:3 D2:1 '.repeat(4) },
  ],
};

/** Night: the streets are empty but for the watchman and his clapper. */
const night: Verse = {
  beats: 16,
  parts: [
    {
      instrument: 'zither',
      volume: 0.19,
      side: -0.2,
      notes: 'D5|A4:3 -:1 B4|E5:2 A4|-:2 F#4|D4:3 -:1 A4|E4:2 B4|-:2',
    },
    { instrument: 'zither', volume: 0.19, side: 0.1, notes: 'D3:6 A2:2 B2:4 A2:4' },
    { instrument: 'bell', volume: 0.05, side: 0.4, notes: '-:7 A5|D5|-:9' },
    { instrument: 'wood', volume: 0.11, side: 0.5, notes: '-:10.5 E4|-:.75 E4:.25 E4:4' },
  ],
};

/** Evening in the city: a zither over slow low notes, a flute on the wall, a fiddle by a window. */
export default {
  tempo: 68,
  reverb: 0.22,
  ...theme,
  verses: [answer, song, night],
} satisfies Sound;
