import type { Sound } from '#platform/host/audio/sound';

/** Strings ring out, and cut. */
export default {
  tempo: 60,
  beats: 2,
  parts: [
    { instrument: 'zither', notes: 'D4:.08 A4:.08 D5:.08 F#5:.08 A5+D6:1.6', volume: 0.36 },
    { instrument: 'wind', notes: '-:.2 D5:.5', volume: 0.2 },
  ],
} satisfies Sound;
