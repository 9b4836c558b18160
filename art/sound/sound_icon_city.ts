/*
 * A very short zither note leads up to a long one.
 */
import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 1.1,
  parts: [
    { instrument: 'zither', notes: 'D4:.05 A4:1', volume: 0.14 },
  ],
} satisfies Sound;
