import type { Sound } from '#platform/host/audio/sound';

/** Great shields are set on the ground. */
export default {
  tempo: 60,
  beats: 1.1,
  varies: 0.04,
  parts: [
    { instrument: 'drum', notes: 'E2:1', volume: 0.51 },
    { instrument: 'gong', notes: 'D4:.9', volume: 0.16 },
    { instrument: 'rubble', notes: 'A4:.12', volume: 0.29 },
  ],
} satisfies Sound;
