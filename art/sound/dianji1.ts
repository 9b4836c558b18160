import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 0.35,
  parts: [{ instrument: 'wood', notes: 'E5:.1 A5:.2', volume: 0.35 }],
} satisfies Sound;
