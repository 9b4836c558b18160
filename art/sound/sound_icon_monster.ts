import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 1.8,
  parts: [
    { instrument: 'drum', notes: 'A1:1.4', volume: 0.4 },
    { instrument: 'zither', notes: 'D3:1.8', volume: 0.25 },
  ],
} satisfies Sound;
