import type { Sound } from '#platform/host/audio/sound';

/** A string lets go. */
export default {
  tempo: 60,
  beats: 0.9,
  parts: [
    { instrument: 'zither', notes: 'E4:.8', volume: 0.28 },
    { instrument: 'flute', notes: '-:.04 D6:.05 A5:.12', volume: 0.08 },
  ],
} satisfies Sound;
