import type { Sound } from '#platform/host/audio/sound';

/** A wave rises and breaks. */
export default {
  tempo: 60,
  beats: 1.8,
  varies: 0.05,
  parts: [
    { instrument: 'wind', notes: 'D4:.5 A4:.7', volume: 0.48 },
    { instrument: 'rubble', notes: '-:.26 D4:1', volume: 0.32 },
    { instrument: 'drum', notes: '-:.26 D2:1.3', volume: 0.35 },
  ],
} satisfies Sound;
