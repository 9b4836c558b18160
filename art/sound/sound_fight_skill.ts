import type { Sound } from '#platform/host/audio/sound';

/** Now he shows what he can do. */
export default {
  tempo: 60,
  beats: 1.6,
  parts: [
    { instrument: 'drum', notes: 'D2:.12 A1:1.3', volume: 0.6 },
    { instrument: 'wind', notes: '-:.05 D5:.4', volume: 0.2 },
    { instrument: 'bell', notes: '-:.12 A5:1.3', volume: 0.12 },
  ],
} satisfies Sound;
