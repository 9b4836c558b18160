import type { Sound } from '#platform/host/audio/sound';

/** Metal on metal, then the strap holds. */
export default {
  tempo: 60,
  beats: 0.7,
  varies: 0.02,
  parts: [
    { instrument: 'bell', notes: 'E5:.1 B4:.6', volume: 0.14 },
    { instrument: 'wood', notes: '-:.1 D4:.1', volume: 0.34 },
  ],
} satisfies Sound;
