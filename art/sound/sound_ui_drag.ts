import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 0.35,
  parts: [{ instrument: 'wood', notes: 'D5:.08 F#5:.2', volume: 0.22 }],
} satisfies Sound;
