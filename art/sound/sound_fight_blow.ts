import type { Sound } from '#platform/host/audio/sound';

/** A blade through the air. */
export default {
  tempo: 60,
  beats: 0.6,
  parts: [
    { instrument: 'wind', notes: 'A5:.22', volume: 0.5 },
    { instrument: 'wood', notes: 'C4:.1', volume: 0.15 },
  ],
} satisfies Sound;
