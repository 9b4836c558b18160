import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 1.8,
  parts: [{ instrument: 'zither', notes: 'E4:.06 B4:.06 E5:1.6', volume: 0.28 }],
} satisfies Sound;
