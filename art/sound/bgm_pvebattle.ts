/*
 * Marching music in three verses of 32 beats at tempo 92. The default export takes its own beats
 * and parts from theme and adds answer and all as further verses. The drums run through all three,
 * while the tune passes from lute to flute and lute, then to the fiddle. Every part must fill the
 * 32 beats of its verse.
 */
import type { Part, Sound, Verse } from '#platform/host/audio/sound';

/**
 * The drum pattern lasts 4 beats and the wood pattern 2, hence 8 and 16 repeats for the same 32
 * beats.
 */
const drums: Part[] = [
  { instrument: 'drum', volume: 0.17, notes: 'D2:1 -:.5 D2:.5 A2:1 D2|A2|-:1 '.repeat(8) },
  { instrument: 'wood', volume: 0.092, side: 0.3, notes: 'D4:.5 A4|-:.25 A4:.25 D4:.5 A4|-:.5 '.repeat(16) },
];

/**
 * Used by theme and all; answer has a zither line of its own instead, built on other roots.
 */
const bass: Part = {
  instrument: 'zither',
  volume: 0.14,
  side: 0.1,
  notes: `
    A2:1 E3:1 A3|A2:1 E3:1      D3:1 A3:1 D4|D3:1 A3:1
    G2:1 D3:1 G3|G2:1 D3:1      E3:1 B3:1 E3:1 B2:1
    A2:1 E3:1 A3|A2:1 E3:1      D3:1 A3:1 D4|D3:1 A3:1
    E3:1 B3:1 G2:1 D3:1         A2:1 E3:1 A2:2`,
};

/**
 * The lute leads, and each written line holds two groups of 4 beats.
 */
const theme: Verse = {
  beats: 32,
  parts: [
    ...drums,
    bass,
    {
      instrument: 'lute',
      volume: 0.53,
      side: -0.2,
      notes: `
        A4:1.5 B4:.5 F#5:1 F#5:.5 F#5|A5:.5       E5:1 D5:.5 E5:.5 A4:1.5 A4|-:.5
        B4:.5 D5:.5 E5:.5 D5:.5 B4:1 A4:1         B4:.5 A4:.5 F#4:.5 A4:.5 E4:2
        A4:1.5 B4:.5 F#5:1 F#5:.5 F#5|A5:.5       A5:1 F#5:.5 E5:.5 F#5:1.5 F#5|-:.5
        E5:.5 F#5:.5 E5:.5 D5:.5 B4:1 D5:1        B4:.5 D5:.5 B4:.5 F#4|E4:.5 A4:2`,
    },
  ],
};

/** A voice from the head of the column, and the men answer. */
const answer: Verse = {
  beats: 32,
  parts: [
    ...drums,
    {
      instrument: 'flute',
      volume: 0.073,
      side: 0.25,
      notes: `
        D5:1.5 E5:.5 B5:2             A5:1 G5:.5 E5:.5 D5:1 -:1
        -:8
        E5:1.5 G5:.5 B5:2             A5:1 B5:.5 A5:.5 G5:1 E5:1
        D5:1 E5:1 G5:1 E5:1           D5:3 -:1`,
    },
    {
      instrument: 'lute',
      volume: 0.44,
      side: -0.2,
      notes: `
        -:8
        B4:.5 D5:.5 E5:.5 D5:.5 G4:1 G4|B4:1      A4:.5 B4:.5 A4:.5 G4:.5 E4:2
        -:12
        A4:.5 B4:.5 D5:.5 B4:.5 A4:1 A4|-:1`,
    },
    {
      instrument: 'zither',
      volume: 0.14,
      side: 0.1,
      notes: 'G2:1 D3:1 G3|G2:1 D3:1 E3:1 B3:1 E3:1 B2:1 '.repeat(3) + 'G2:1 D3:1 E3:1 B2:1 D3:1 A3:1 D3:2',
    },
  ],
};

/**
 * The fiddle has the tune, so the lute falls from 0.53 to 0.18 and plays mostly off the beat.
 */
const all: Verse = {
  beats: 32,
  parts: [
    ...drums,
    bass,
    {
      instrument: 'fiddle',
      volume: 0.073,
      side: 0.2,
      notes: `
        A4:1.5 B4:.5 F#5:2            E5:1 D5:1 A4:2
        B4:1 D5:.5 E5:.5 D5:1 B4:1    A4:1 F#4:1 E4:2
        A4:1.5 B4:.5 F#5:2            A5:1.5 B5:.5 F#5:2
        E5:1 F#5:.5 E5:.5 D5:1 B4:1   A4:3 -:1`,
    },
    {
      instrument: 'lute',
      volume: 0.18,
      side: -0.2,
      notes: '-:.5 E4|A4:.5 -:.5 A4|B4:.5 -:.5 E4|A4:.5 A4:.25 A4:.25 E4|-:.5 '.repeat(8),
    },
  ],
};

/** On the march: a light drum, hooves, and a tune to walk to. */
export default { tempo: 92, reverb: 0.16, ...theme, verses: [answer, all] } satisfies Sound;
