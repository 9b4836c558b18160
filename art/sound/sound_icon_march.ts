/*
 * Two drum notes, a short one and a longer, higher one.
 */
import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 0.8,
  parts: [
    { instrument: 'drum', notes: 'A2:.13 D3:.6', volume: 0.19 },
  ],
} satisfies Sound;
