/*
 * A short tap on wood marks the start of a zither note.
 */
import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 1.1,
  parts: [
    { instrument: 'wood', notes: 'A4:.1', volume: 0.18 },
    { instrument: 'zither', notes: 'D4:1', volume: 0.18 },
  ],
} satisfies Sound;
