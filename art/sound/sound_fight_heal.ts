import type { Sound } from '#platform/host/audio/sound';

/** Wounds close. */
export default {
  tempo: 60,
  beats: 1.4,
  parts: [{ instrument: 'bell', notes: 'A5:.07 C#6:.07 E6:1.2', volume: 0.14 }],
} satisfies Sound;
