/*
 * Two quick taps on wood, rising from A4 to E5.
 */
import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 0.35,
  parts: [
    { instrument: 'wood', notes: 'A4:.08 E5:.2', volume: 0.5 },
  ],
} satisfies Sound;
