import type { Sound } from '#platform/host/audio/sound';

/** Somebody falls. */
export default {
  tempo: 60,
  beats: 1.6,
  parts: [
    { instrument: 'drum', notes: 'A2:.16 D2:1.4', volume: 0.45 },
    { instrument: 'zither', notes: 'D4:.16 A3:1.4', volume: 0.2 },
  ],
} satisfies Sound;
