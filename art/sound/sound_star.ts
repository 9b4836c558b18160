import type { Sound } from '#platform/host/audio/sound';

/** A star lights up above the strings. */
export default {
  tempo: 60,
  beats: 1.8,
  reverb: 0.12,
  parts: [
    { instrument: 'zither', notes: 'D4:.09 A4:.09 D5:1.6', volume: 0.21 },
    { instrument: 'bell', notes: '-:.18 A5:.09 B5:.09 D6:1.4', volume: 0.097 },
  ],
} satisfies Sound;
