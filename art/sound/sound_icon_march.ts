import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 1.2,
  parts: [{ instrument: 'drum', notes: 'D2:.16 A2:1', volume: 0.35 }],
} satisfies Sound;
