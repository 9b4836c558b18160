import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 1.8,
  parts: [{ instrument: 'bell', notes: 'D6:.1 F#6:.1 A6:1.5', volume: 0.2 }],
} satisfies Sound;
