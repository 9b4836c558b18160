import type { Sound } from '#platform/host/audio/sound';

/** A wall of flames rolls on. */
export default {
  tempo: 60,
  beats: 2,
  parts: [
    { instrument: 'wind', notes: 'G3:1.1', volume: 0.75 },
    { instrument: 'rubble', notes: '-:.1 C5:.05 -:.1 G5:.04 -:.06 E5:.05 -:.14 B5:.04', volume: 0.2 },
    { instrument: 'drum', notes: '-:.25 C2:1.5', volume: 0.45 },
  ],
} satisfies Sound;
