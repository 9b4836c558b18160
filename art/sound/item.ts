import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 1.6,
  parts: [
    { instrument: 'zither', notes: 'A5:1.6', volume: 0.3 },
    { instrument: 'wood', notes: 'A5:.1', volume: 0.2 },
  ],
} satisfies Sound;
