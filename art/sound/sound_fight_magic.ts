import type { Sound } from '#platform/host/audio/sound';

/** Something gathers and breaks loose. */
export default {
  tempo: 60,
  beats: 2,
  parts: [
    { instrument: 'bell', notes: 'E5:.08 B5:.08 E6:1.8', volume: 0.16 },
    { instrument: 'drum', notes: '-:.2 C2:1.6', volume: 0.3 },
  ],
} satisfies Sound;
