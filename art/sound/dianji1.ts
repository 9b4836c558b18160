/*
 * Two quick taps on wood, the second higher and longer.
 */
import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 0.25,
  varies: 0.02,
  parts: [
    { instrument: 'wood', notes: 'A4:.05 D5:.1', volume: 0.32 },
  ],
} satisfies Sound;
