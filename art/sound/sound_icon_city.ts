import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 1.8,
  parts: [{ instrument: 'zither', notes: 'D4+A4:1.8', volume: 0.3 }],
} satisfies Sound;
