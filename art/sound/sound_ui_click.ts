import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 0.2,
  parts: [{ instrument: 'wood', notes: 'A5:.2', volume: 0.5 }],
} satisfies Sound;
