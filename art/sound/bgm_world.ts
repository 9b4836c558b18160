import type { Sound } from '#platform/host/audio/sound';

/** Evening in the city: a zither over a slow ground, a flute that answers from the wall. */
export default {
  tempo: 66,
  beats: 48,
  room: 0.05,
  parts: [
    {
      instrument: 'zither',
      volume: 0.5,
      side: -0.25,
      notes: `
        A4:1 B4:.5 D5:.5 E5:2     D5:.5 B4:.5 A4:1 F#4:2
        E4:1 F#4:.5 A4:.5 B4:2    A4:.5 F#4:.5 E4:1 D4:2
        D4+A4:1 -:1 B4:.5 A4:.5 F#4:1   E4+B4:1 -:3
        F#4:.5 A4:.5 B4:1 D5:1 E5:1     F#5:1.5 E5:.5 D5:2
        B4:.5 D5:.5 B4:1 A4:1 F#4:1     E4:.5 F#4:.5 A4:1 B4:2
        A4:.5 F#4:.5 E4:.5 F#4:.5 D4:2  D4+A4:4`,
    },
    {
      instrument: 'zither',
      volume: 0.42,
      side: -0.1,
      notes: `
        D3:1 A3:1 D4:1 A3:1   B2:1 F#3:1 B3:1 F#3:1
        E3:1 B3:1 E4:1 B3:1   A2:1 E3:1 A3:1 E3:1
        D3:1 A3:1 D4:1 A3:1   E3:1 B3:1 E4:1 B3:1
        B2:1 F#3:1 B3:1 F#3:1 D3:1 A3:1 D4:1 A3:1
        G2:1 D3:1 B3:1 D3:1   E3:1 B3:1 E4:1 B3:1
        A2:1 E3:1 A3:1 E3:1   D3:1 A3:1 D4:2`,
    },
    {
      instrument: 'flute',
      volume: 0.11,
      side: 0.35,
      notes: `
        -:16
        -:2 A5:2   B5:1.5 A5:.5 F#5:2
        -:2 F#5:1 A5:1   A5:3 -:1
        -:4 -:2 B5:1 A5:1   F#5:1.5 E5:.5 D5:2   D5:3 -:1`,
    },
    { instrument: 'drum', volume: 0.2, notes: 'D2:16 D2:16 D2:8 A2:8' },
  ],
} satisfies Sound;
