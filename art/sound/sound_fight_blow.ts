import type { Sound } from '#platform/host/audio/sound';

/** A blade through the air. */
export default {
  tempo: 60,
  beats: 0.5,
  parts: [
    { instrument: 'flute', notes: 'A5:.05 E5:.08', volume: 0.12 },
    { instrument: 'wood', notes: 'C4:.1', volume: 0.3 },
  ],
} satisfies Sound;
