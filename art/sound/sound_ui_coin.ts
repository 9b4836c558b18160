import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 1.4,
  parts: [{ instrument: 'bell', notes: 'B5:.08 E6:1.28', volume: 0.2 }],
} satisfies Sound;
