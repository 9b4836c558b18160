import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 0.25,
  parts: [{ instrument: 'wood', notes: 'D6:.25', volume: 0.35 }],
} satisfies Sound;
