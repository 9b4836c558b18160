import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 1.6,
  parts: [
    { instrument: 'wood', notes: 'A4:.1', volume: 0.35 },
    { instrument: 'zither', notes: 'D5:1.6', volume: 0.25 },
  ],
} satisfies Sound;
