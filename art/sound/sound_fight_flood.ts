import type { Sound } from '#platform/host/audio/sound';

/** A wave rises and breaks. */
export default {
  tempo: 60,
  beats: 2.2,
  parts: [
    { instrument: 'wind', notes: 'C4:.5 A4:.9', volume: 0.7 },
    { instrument: 'rubble', notes: '-:.26 C4:1.2', volume: 0.45 },
    { instrument: 'drum', notes: '-:.26 D2:1.5', volume: 0.45 },
  ],
} satisfies Sound;
