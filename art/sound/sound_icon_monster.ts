/*
 * A low drum with a zither an octave above it.
 */
import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 1.1,
  parts: [
    { instrument: 'drum', notes: 'D2:1', volume: 0.14 },
    { instrument: 'zither', notes: 'D3:1', volume: 0.11 },
  ],
} satisfies Sound;
