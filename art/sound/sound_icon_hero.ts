/*
 * A drum and a lute strike together, two octaves apart.
 */
import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 1,
  parts: [
    { instrument: 'drum', notes: 'A2:.9', volume: 0.18 },
    { instrument: 'lute', notes: 'A4:.9', volume: 0.26 },
  ],
} satisfies Sound;
