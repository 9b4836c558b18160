/*
 * A very short E4 on the zither leads to a long B4.
 */
import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 1.1,
  parts: [
    { instrument: 'zither', notes: 'E4:.05 B4:1', volume: 0.15 },
  ],
} satisfies Sound;
