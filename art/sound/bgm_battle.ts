import type { Sound } from '#platform/host/audio/sound';

const march = 'D2:1.5 D2:.5 A2:1 D2:.5 D2:.5 ';
const steps = '-:.5 A4:.5 -:.5 A4:.5 -:.5 A4:.5 A4:.5 A4:.5 ';

/** Two armies meet: drums that march, a zither that never rests, a flute that calls above them. */
export default {
  tempo: 112,
  beats: 64,
  room: 0.04,
  parts: [
    { instrument: 'drum', volume: 0.25, notes: march.repeat(16) },
    { instrument: 'wood', volume: 0.1, side: 0.3, notes: steps.repeat(16) },
    {
      instrument: 'zither',
      volume: 0.3,
      side: -0.2,
      notes: `
        D3:.5 D4:.5 A3:.5 D4:.5 C4:.5 A3:.5 G3:.5 A3:.5
        D3:.5 D4:.5 A3:.5 D4:.5 F4:.5 D4:.5 C4:.5 A3:.5
        F3:.5 F4:.5 C4:.5 F4:.5 G4:.5 F4:.5 D4:.5 C4:.5
        G3:.5 G4:.5 D4:.5 G4:.5 A4:.5 G4:.5 F4:.5 D4:.5
      `.repeat(4),
    },
    {
      instrument: 'flute',
      volume: 0.13,
      side: 0.25,
      notes: `
        -:16
        A5:1.5 G5:.5 F5:1 D5:1    C5:1 D5:2 -:1
        F5:1.5 G5:.5 A5:1 C6:1    A5:3 -:1
        -:16
        D6:2 C6:1 A5:1            G5:1 A5:2 -:1
        F5:1 G5:1 A5:1 G5:1       D5:3 -:1`,
    },
  ],
} satisfies Sound;
