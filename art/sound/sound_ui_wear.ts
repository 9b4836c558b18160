import type { Sound } from '#platform/host/audio/sound';

/** Metal on metal, then the strap holds. */
export default {
  tempo: 60,
  beats: 1.2,
  parts: [
    { instrument: 'bell', notes: 'F#6:.12 B5:1', volume: 0.22 },
    { instrument: 'wood', notes: '-:.12 D5:.2', volume: 0.4 },
  ],
} satisfies Sound;
