import type { Sound } from '#platform/host/audio/sound';

/** A zither as a weapon: its strings ring out and cut. */
export default {
  tempo: 60,
  beats: 1.6,
  parts: [
    { instrument: 'zither', notes: 'D4:.06 A4:.06 D5:.06 E5:.06 A5:1.3', volume: 0.23 },
    { instrument: 'wind', notes: '-:.2 D5:.4', volume: 0.13 },
  ],
} satisfies Sound;
