import type { Sound } from '#platform/host/audio/sound';

const trot = 'E2:1 -:.5 E2:.5 B2:1 -:1 ';
const hooves = 'E5:.5 B4:.25 B4:.25 E5:.5 B4:.5 ';

/** On the march: a light drum, hooves, and a tune to walk to. */
export default {
  tempo: 100,
  beats: 48,
  room: 0.04,
  parts: [
    { instrument: 'drum', volume: 0.26, notes: trot.repeat(12) },
    { instrument: 'wood', volume: 0.07, side: 0.3, notes: hooves.repeat(24) },
    {
      instrument: 'zither',
      volume: 0.4,
      side: -0.15,
      notes: `
        E4:1 G4:.5 A4:.5 B4:1 A4:1    G4:.5 A4:.5 G4:.5 E4:.5 D4:1 E4:1
        B4:1 D5:.5 B4:.5 A4:1 G4:1    A4:.5 B4:.5 A4:.5 G4:.5 E4:2
        D5:1 B4:.5 D5:.5 E5:1 D5:1    B4:.5 D5:.5 B4:.5 A4:.5 G4:1 A4:1
        B4:1 A4:.5 G4:.5 E4:1 D4:1    E4:.5 G4:.5 A4:.5 G4:.5 E4:2
        E5:1 D5:.5 B4:.5 D5:1 B4:1    A4:.5 B4:.5 D5:.5 B4:.5 A4:1 G4:1
        A4:1 G4:.5 E4:.5 G4:1 D4:1    E4:1 B3:1 E4:2`,
    },
    {
      instrument: 'zither',
      volume: 0.3,
      side: 0.1,
      notes: 'E3:2 B3:2 D3:2 A3:2 G3:2 D3:2 E3:2 B3:2 '.repeat(3),
    },
    { instrument: 'flute', volume: 0.09, side: 0.3, notes: '-:16 B5:3 A5:1 G5:3 -:1 E5:2 G5:2 E5:3 -:17' },
  ],
} satisfies Sound;
