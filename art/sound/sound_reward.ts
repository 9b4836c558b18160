import type { Sound } from '#platform/host/audio/sound';

/** A run up the strings, and a bell where it arrives. */
export default {
  tempo: 60,
  beats: 2.2,
  reverb: 0.12,
  parts: [
    { instrument: 'zither', notes: 'D4:.08 E4:.08 A4:.08 B4:.08 D5+A5:1.8', volume: 0.19, side: -0.1 },
    { instrument: 'bell', notes: '-:.32 D6:1.8', volume: 0.058, side: 0.15 },
  ],
} satisfies Sound;
