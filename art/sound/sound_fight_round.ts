import type { Sound } from '#platform/host/audio/sound';

/** A war drum is struck twice. */
export default {
  tempo: 60,
  beats: 1.8,
  parts: [
    { instrument: 'drum', notes: 'A1:.14 D2:1.5', volume: 0.55 },
    { instrument: 'wood', notes: 'A3:.14 D4:.1', volume: 0.2 },
  ],
} satisfies Sound;
