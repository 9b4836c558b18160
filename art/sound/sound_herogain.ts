import type { Sound } from '#platform/host/audio/sound';

/** A hero steps forward. */
export default {
  tempo: 60,
  beats: 3.4,
  parts: [
    { instrument: 'drum', notes: 'D2:.18 D2:3', volume: 0.5 },
    { instrument: 'zither', notes: '-:.18 D4+A4+D5:3', volume: 0.4 },
    { instrument: 'flute', notes: '-:.4 A5:.4 D6:1.6', volume: 0.12 },
  ],
} satisfies Sound;
