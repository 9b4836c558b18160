/*
 * A lute note rings on after a short tap on wood.
 */
import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 0.9,
  parts: [
    { instrument: 'lute', notes: 'A4:.9', volume: 0.3 },
    { instrument: 'wood', notes: 'A4:.1', volume: 0.2 },
  ],
} satisfies Sound;
