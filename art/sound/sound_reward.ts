import type { Sound } from '#platform/host/audio/sound';

/** A run up the strings, and bells where it arrives. */
export default {
  tempo: 60,
  beats: 3,
  parts: [
    { instrument: 'zither', notes: 'D4:.09 A4:.09 D5:.09 F#5:.09 A5:2.6', volume: 0.42, side: -0.1 },
    { instrument: 'bell', notes: '-:.36 D6+A6:2.4', volume: 0.2, side: 0.15 },
  ],
} satisfies Sound;
