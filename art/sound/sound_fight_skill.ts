import type { Sound } from '#platform/host/audio/sound';

/** Now he shows what he can do. */
export default {
  tempo: 60,
  beats: 1.5,
  parts: [
    { instrument: 'drum', notes: 'D2:.12 A2:1.3', volume: 0.5 },
    { instrument: 'bell', notes: '-:.12 A5:1.3', volume: 0.12 },
  ],
} satisfies Sound;
