import type { Sound } from '#platform/host/audio/sound';

/** Three quick steps upwards. */
export default {
  tempo: 60,
  beats: 0.9,
  parts: [
    { instrument: 'zither', notes: 'D5:.05 F#5:.05 A5:.7', volume: 0.3 },
    { instrument: 'bell', notes: '-:.1 D6:.6', volume: 0.12 },
  ],
} satisfies Sound;
