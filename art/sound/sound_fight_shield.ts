import type { Sound } from '#platform/host/audio/sound';

/** Great shields are set on the ground. */
export default {
  tempo: 60,
  beats: 1.6,
  parts: [
    { instrument: 'drum', notes: 'E2:1.4', volume: 0.6 },
    { instrument: 'bell', notes: 'D4+A4:1.3', volume: 0.14 },
    { instrument: 'rubble', notes: 'A4:.14', volume: 0.35 },
  ],
} satisfies Sound;
