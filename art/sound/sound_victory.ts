import type { Sound } from '#platform/host/audio/sound';

/** Drums roll, and the call of the march ends on high. */
export default {
  tempo: 60,
  beats: 4.2,
  reverb: 0.15,
  parts: [
    { instrument: 'drum', notes: 'D2:.14 D2:.14 D2:.14 D2:.95 D2:.14 D2:.14 D2:2.5', volume: 0.3 },
    {
      instrument: 'zither',
      notes: '-:.42 D4+D5:.36 E4+E5:.14 B4+B5:.45 -:.28 D4+A4+D5:2.5',
      volume: 0.24,
      side: -0.1,
    },
    {
      instrument: 'flute',
      notes: '-:.42 D5:.36 E5:.14 B5:.45 A5:.14 F#5:.14 D5+A5:1.8',
      volume: 0.072,
      side: 0.15,
    },
    { instrument: 'gong', notes: '-:1.65 A3:2.5', volume: 0.091 },
  ],
} satisfies Sound;
