import type { Sound } from '#platform/host/audio/sound';

/** Drums roll, and the strings rise to where the bells are. */
export default {
  tempo: 60,
  beats: 4.2,
  parts: [
    { instrument: 'drum', notes: 'D2:.14 D2:.14 D2:.14 D2:3.4', volume: 0.5 },
    {
      instrument: 'zither',
      notes: 'D4:.14 F#4:.14 A4:.14 D4+D5:.5 E5:.18 F#5:.18 A4+A5:2.6',
      volume: 0.42,
      side: -0.1,
    },
    { instrument: 'flute', notes: '-:.42 D5:.5 E5:.18 F#5:.18 A5:2', volume: 0.13, side: 0.1 },
    { instrument: 'bell', notes: '-:1.28 D6+F#6+A6:2.6', volume: 0.2 },
  ],
} satisfies Sound;
