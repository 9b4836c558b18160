import type { Sound } from '#platform/host/audio/sound';

/** A new round: two beats on a war drum. */
export default {
  tempo: 60,
  beats: 1.3,
  parts: [
    { instrument: 'drum', notes: 'B1:.16 D2:1.1', volume: 0.32 },
    { instrument: 'wood', notes: 'A3:.16 D4:.1', volume: 0.12 },
  ],
} satisfies Sound;
