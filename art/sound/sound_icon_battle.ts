/*
 * A low drum and a quieter gong, struck together.
 */
import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 1.1,
  parts: [
    { instrument: 'drum', notes: 'D2:1', volume: 0.23 },
    { instrument: 'gong', notes: 'E4:1', volume: 0.075 },
  ],
} satisfies Sound;
