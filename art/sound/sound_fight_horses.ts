import type { Sound } from '#platform/host/audio/sound';

/** Horses ride somebody down. */
export default {
  tempo: 60,
  beats: 1.2,
  parts: [
    { instrument: 'wood', notes: 'C3:.07 E3:.07 C3:.1 C3:.07 E3:.07 C3:.1', volume: 0.5 },
    { instrument: 'wind', notes: 'C4:.4', volume: 0.35 },
    { instrument: 'drum', notes: '-:.12 E2:.9', volume: 0.4 },
  ],
} satisfies Sound;
