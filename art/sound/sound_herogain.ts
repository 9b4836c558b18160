import type { Sound } from '#platform/host/audio/sound';

/** A new hero joins. */
export default {
  tempo: 60,
  beats: 3,
  reverb: 0.15,
  parts: [
    { instrument: 'drum', notes: 'D2:.18 D2:2.8', volume: 0.29 },
    { instrument: 'gong', notes: '-:.18 A3:2.8', volume: 0.056 },
    { instrument: 'zither', notes: '-:.18 D4:.04 A4:.04 D5:2.7', volume: 0.23, side: -0.1 },
    { instrument: 'flute', notes: '-:.5 A4:.3 B4:.3 F#5:1.3', volume: 0.068, side: 0.1 },
  ],
} satisfies Sound;
