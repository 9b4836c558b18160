import type { Sound } from '#platform/host/audio/sound';

/** Daybreak at the pass: a flute from the tower, a zither below it, drums far away. */
export default {
  tempo: 60,
  beats: 48,
  room: 0.07,
  parts: [
    {
      instrument: 'flute',
      volume: 0.16,
      side: 0.2,
      notes: `
        F#5:3 E5:1            D5:2 B4:2
        E5:3 F#5:1            B4:3 -:1
        D5:1.5 E5:.5 F#5:2    A5:2 F#5:1 E5:1
        F#5:1 E5:1 D5:2       B4:3 -:1
        B5:3 A5:1             F#5:2 E5:2
        D5:1 E5:1 B4:1 D5:1   B4:3 -:1`,
    },
    {
      instrument: 'zither',
      volume: 0.42,
      side: -0.2,
      notes: `
        B2:1 F#3:1 B3:1 F#3:1  D3:1 A3:1 D4:1 A3:1
        A2:1 E3:1 A3:1 E3:1    B2:1 F#3:1 B3:1 D4:1
        D3:1 A3:1 D4:1 A3:1    A2:1 E3:1 A3:1 E3:1
        D3:1 A3:1 D4:1 A3:1    B2:1 F#3:1 B3:1 D4:1
        B2:1 F#3:1 B3:1 F#3:1  D3:1 A3:1 D4:1 F#4:1
        A2:1 E3:1 A3:1 E3:1    B2:1 F#3:1 B3:2`,
    },
    { instrument: 'drum', volume: 0.22, notes: 'B1:1.5 B1:14.5 B1:1.5 B1:14.5 B1:8 F#2:8' },
  ],
} satisfies Sound;
