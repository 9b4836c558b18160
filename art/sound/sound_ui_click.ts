/*
 * One short, high tap on wood.
 */
import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 0.15,
  varies: 0.03,
  parts: [
    { instrument: 'wood', notes: 'D5:.1', volume: 0.49 },
  ],
} satisfies Sound;
