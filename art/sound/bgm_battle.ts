/*
 * Battle music held as data: note strings make up parts, parts make up verses, and the verses make
 * one sound at tempo 112. The default export spreads charge in as its own beats and parts, and
 * lists banners, lament and storm as further verses. In each verse the note lengths of every part
 * add up to the verse's beats, so a longer note needs a shorter one elsewhere in the same string.
 * Names joined by a bar share one length: B1|-:.5 takes half a beat in all.
 */
import type { Part, Sound, Verse } from '#platform/host/audio/sound';

/** Tremolo on one string: four notes a beat. */
const roll = (pitch: string, beats: number): string => `${pitch}:.25 `.repeat(beats * 4);

/**
 * Each pattern lasts 4 beats and is repeated 8 times to fill 32; the first adds up as 1 + .5 + .5
 * + .5 + .5 + 1. The space at the end of each string keeps the last note of one round apart from
 * the first of the next.
 */
const drums: Part[] = [
  { instrument: 'drum', volume: 0.23, notes: 'B1:1 -:.5 B1:.5 -:.5 B1|-:.5 F#2:1 '.repeat(8) },
  {
    instrument: 'drum',
    volume: 0.077,
    side: 0.3,
    notes: '-:.5 D3:.25 D3|-:.25 A2:.5 D3:.5 -:.5 D3|-:.25 D3:.25 A2|D3:.5 D3|-:.5 '.repeat(8),
  },
];

/**
 * Four lines of 8 beats. Charge and banners share this one object, so a change here is heard in
 * both.
 */
const bass: Part = {
  instrument: 'zither',
  volume: 0.11,
  side: 0.1,
  notes: `
    B2:1 B2:.5 F#3:.5 B2:1 A2:.5 B2:.5      D3:1 D3:.5 A3:.5 D3:1 A2:.5 D3:.5
    A2:1 A2:.5 E3:.5 A2:1 E3:.5 A2:.5       E3:1 E3:.5 B3:.5 E3:1 B2:.5 E3:.5
    B2:1 B2:.5 F#3:.5 B2:1 A2:.5 B2:.5      D3:1 D3:.5 A3:.5 D3:1 A2:.5 D3:.5
    A2:1 A2:.5 E3:.5 A2:1 E3:.5 A2:.5       B2:1 F#3:.5 A2:.5 B2:2`,
};

/**
 * The lute carries the tune. A roll over 2 beats gives 8 notes of .25, so 1 + .5 + .5 + 2 fills a
 * group of 4 beats.
 */
const charge: Verse = {
  beats: 32,
  parts: [
    ...drums,
    bass,
    {
      instrument: 'lute',
      volume: 0.32,
      side: -0.2,
      notes: `
        B3:1 B3:.5 D4:.5 ${roll('A4', 2)}       F#4:1 F#4:.5 E4:.5 ${roll('B3', 2)}
        D4:.5 D4:.5 E4:.5 F#4:.5 E4:1 D4:1      B3:.5 D4:.5 B3:.5 A3:.5 E4:1 E4|B3|-:1
        B3:1 B3:.5 D4:.5 ${roll('A4', 2)}       B4:1 B4:.5 A4:.5 ${roll('F#4', 2)}
        E4:.5 F#4:.5 E4:.5 D4:.5 B3:1 A3:1      B3:.5 D4|A3:.5 B3:.5 F#3:.5 B3:2`,
    },
  ],
};

/**
 * The flute takes over the tune, and the lute drops from 0.32 to 0.11 with a figure of 2 beats,
 * repeated 16 times.
 */
const banners: Verse = {
  beats: 32,
  parts: [
    ...drums,
    bass,
    {
      instrument: 'flute',
      volume: 0.065,
      side: 0.25,
      notes: `
        B4:1.5 D5:.5 A5:2             F#5:1.5 E5:.5 B4:2
        D5:1 E5:.5 F#5:.5 E5:1 D5:1   B4:1 D5:1 E5:2
        B4:1.5 D5:.5 A5:2             B5:2 A5:1 F#5:1
        E5:1 F#5:.5 E5:.5 D5:1 A4:1   B4:3 -:1`,
    },
    {
      instrument: 'lute',
      volume: 0.11,
      side: -0.2,
      notes: 'B3:.5 F#4|D4:.5 B3:.25 B3:.25 F#4|E4:.5 '.repeat(16),
    },
  ],
};

/** A lament for the fallen. */
const lament: Verse = {
  beats: 32,
  parts: [
    { instrument: 'drum', volume: 0.22, notes: 'B1:3 B1|F#2:1 '.repeat(7) + 'B1:1 F#2:1 B1:.5 B1:.5 F#2:1' },
    {
      instrument: 'fiddle',
      volume: 0.076,
      side: 0.15,
      notes: `
        E5:3 D5:1                     B4:1.5 D5:.5 G4:2
        A4:1 B4:1 D5:1 E5:1           B4:3 -:1
        E5:3 G5:1                     A5:1.5 G5:.5 E5:2
        D5:1 E5:1 B4:1 A4:1           B4:3 -:1`,
    },
    {
      instrument: 'zither',
      volume: 0.12,
      side: -0.1,
      notes: `
        E3:.5 B3:.5 E4|D4:1 B3:.5 E4|-:.5 B3:1    G2:.5 D3:.5 G3|B3:1 D3:.5 G3|-:.5 D3:1
        A2:.5 E3:.5 A3|B3:1 E3:.5 A3|-:.5 E3:1    E3:.5 B3:.5 E4|D4:1 B3:.5 E4|-:.5 B3:1
        E3:.5 B3:.5 E4|D4:1 B3:.5 E4|-:.5 B3:1    A2:.5 E3:.5 A3|B3:1 E3:.5 A3|-:.5 E3:1
        G2:.5 D3:.5 G3|B3:1 D3:.5 A2:.5 E3:1      B2:.5 F#3:.5 B3:3`,
    },
  ],
};

/** Only drums, and what they wake. */
const storm: Verse = {
  beats: 16,
  parts: [
    {
      instrument: 'drum',
      volume: 0.24,
      notes: `
        B1:2 B1:1 F#2:1                 B1:1.5 B1:.5 F#2:1 B1|-:1
        B1:1 B1:.5 B1:.5 F#2:1 B1:1     B1:.5 B1:.5 F#2:.5 F#2:.5 B1:2`,
    },
    {
      instrument: 'drum',
      volume: 0.092,
      side: 0.3,
      notes: `
        -:4                             D3:.5 D3|-:.5 A2:1 D3:.5 A2|-:.5 D3:1
        ${'D3:.25 D3|-:.25 A2:.25 D3:.25 '.repeat(6)} D3:.5 A2:1.5`,
    },
    { instrument: 'gong', volume: 0.17, side: -0.2, notes: 'E3:8 E3|-:8' },
    {
      instrument: 'lute',
      volume: 0.14,
      side: -0.2,
      notes: `-:8 ${roll('B3', 2)}${roll('D4', 2)}${roll('E4', 2)}F#4:2`,
    },
  ],
};

/** Two armies meet: drums that drive, a lute that never rests, a flute that calls above them. */
export default { tempo: 112, reverb: 0.14, ...charge, verses: [banners, lament, storm] } satisfies Sound;
