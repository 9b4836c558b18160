import type { Sound } from '#platform/host/audio/sound';

/** Somebody falls: his armour breaks, his body meets the ground. */
export default {
  tempo: 60,
  beats: 2,
  parts: [
    { instrument: 'rubble', notes: 'E5:.2 -:.16 C3:.5', volume: 0.35 },
    { instrument: 'drum', notes: 'A2:.36 D2:1.5', volume: 0.6 },
    { instrument: 'zither', notes: 'D4:.36 A3:1.4', volume: 0.18 },
  ],
} satisfies Sound;
