import type { Sound } from '#platform/host/audio/sound';

/** The strings sink, and one drum is left. */
export default {
  tempo: 60,
  beats: 3.8,
  reverb: 0.15,
  parts: [
    { instrument: 'fiddle', notes: '-:.1 B4:.5 A4:.3 F#4:.3 E4:1.6', volume: 0.057 },
    { instrument: 'zither', notes: 'B3:.4 A3:.4 F#3:.4 B2+F#3:2.6', volume: 0.18 },
    { instrument: 'drum', notes: '-:1.2 B1:1 B1:1.5', volume: 0.19 },
  ],
} satisfies Sound;
