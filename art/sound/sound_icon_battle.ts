import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 1.8,
  parts: [
    { instrument: 'drum', notes: 'D2:1.4', volume: 0.35 },
    { instrument: 'bell', notes: 'B5:1.6', volume: 0.12 },
  ],
} satisfies Sound;
