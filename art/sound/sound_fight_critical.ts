import type { Sound } from '#platform/host/audio/sound';

/** Iron breaks through. */
export default {
  tempo: 60,
  beats: 1.2,
  parts: [
    { instrument: 'drum', notes: 'G1:1.1', volume: 0.65 },
    { instrument: 'bell', notes: 'F#5+C6:1', volume: 0.16 },
    { instrument: 'rubble', notes: 'A4:.3', volume: 0.45 },
  ],
} satisfies Sound;
