import type { Sound } from '#platform/host/audio/sound';

/** Warmth spreads. */
export default {
  tempo: 60,
  beats: 2,
  parts: [
    { instrument: 'zither', notes: 'D5:.09 A5:.09 D6:1.8', volume: 0.25 },
    { instrument: 'flute', notes: '-:.1 A5:1', volume: 0.08 },
  ],
} satisfies Sound;
