import type { Sound } from '#platform/host/audio/sound';

/** A wall of flames rolls on. */
export default {
  tempo: 60,
  beats: 1.6,
  varies: 0.06,
  parts: [
    { instrument: 'wind', notes: 'A3:.9', volume: 0.62 },
    { instrument: 'rubble', notes: '-:.1 A4:.05 -:.1 E5:.04 -:.06 B4:.05 -:.14 E5:.04', volume: 0.14 },
    { instrument: 'drum', notes: '-:.2 D2:1.2', volume: 0.37 },
  ],
} satisfies Sound;
