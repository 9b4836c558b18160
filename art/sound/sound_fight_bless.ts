import type { Sound } from '#platform/host/audio/sound';

/** A blessing: warmth spreads. */
export default {
  tempo: 60,
  beats: 1.4,
  parts: [
    { instrument: 'zither', notes: 'D4:.08 A4:.08 D5:1.2', volume: 0.23 },
    { instrument: 'flute', notes: '-:.12 A4:.7', volume: 0.055 },
  ],
} satisfies Sound;
