import type { Sound } from '#platform/host/audio/sound';

/** Iron breaks through. The weight is in the blow that sounds with it. */
export default {
  tempo: 60,
  beats: 0.9,
  varies: 0.05,
  parts: [
    { instrument: 'drum', notes: 'D2:.9', volume: 0.28 },
    { instrument: 'gong', notes: 'B4:.8', volume: 0.22 },
    { instrument: 'rubble', notes: 'A4:.22', volume: 0.4 },
  ],
} satisfies Sound;
