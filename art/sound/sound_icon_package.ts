import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 0.4,
  parts: [{ instrument: 'wood', notes: 'A4:.09 D5:.3', volume: 0.4 }],
} satisfies Sound;
