import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 1.8,
  parts: [
    { instrument: 'drum', notes: 'A2:1', volume: 0.25 },
    { instrument: 'zither', notes: 'A4:1.8', volume: 0.3 },
  ],
} satisfies Sound;
