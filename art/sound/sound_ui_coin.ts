/*
 * Two rising bell notes: the first is brief, the second rings on.
 */
import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 0.9,
  varies: 0.02,
  parts: [
    { instrument: 'bell', notes: 'B5:.07 E6:.8', volume: 0.23 },
  ],
} satisfies Sound;
