import type { Sound } from '#platform/host/audio/sound';

/** A weapon hits its target. */
export default {
  tempo: 60,
  beats: 0.5,
  varies: 0.07,
  parts: [
    { instrument: 'drum', notes: 'E2:.5', volume: 0.53 },
    { instrument: 'wood', notes: 'A3:.1', volume: 0.43 },
    { instrument: 'rubble', notes: 'A3:.12', volume: 0.31 },
  ],
} satisfies Sound;
