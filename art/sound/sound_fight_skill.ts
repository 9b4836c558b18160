import type { Sound } from '#platform/host/audio/sound';

/** A hero begins an active skill. */
export default {
  tempo: 60,
  beats: 1.3,
  varies: 0.03,
  parts: [
    { instrument: 'drum', notes: 'D2:.12 B1:1.1', volume: 0.36 },
    { instrument: 'wind', notes: '-:.05 A4:.35', volume: 0.15 },
    { instrument: 'gong', notes: '-:.12 A3:1.1', volume: 0.12 },
  ],
} satisfies Sound;
