import type { Sound } from '#platform/host/audio/sound';

/** The strings sink, and one drum is left. */
export default {
  tempo: 60,
  beats: 4,
  parts: [
    { instrument: 'zither', notes: 'A4:.32 F4:.32 E4:.32 A3+D4:2.8', volume: 0.36 },
    { instrument: 'flute', notes: '-:.96 D5:.6 C5:.3 A4:1.4', volume: 0.1 },
    { instrument: 'drum', notes: '-:.96 D2:1 D2:1.8', volume: 0.42 },
  ],
} satisfies Sound;
