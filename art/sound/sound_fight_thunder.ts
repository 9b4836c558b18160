import type { Sound } from '#platform/host/audio/sound';

/** Lightning strikes. */
export default {
  tempo: 60,
  beats: 2,
  varies: 0.06,
  parts: [
    { instrument: 'rubble', notes: '-:.12 A5:.08 D3:1.5', volume: 0.38 },
    { instrument: 'drum', notes: '-:.14 B1:.2 D2:1.5', volume: 0.38 },
  ],
} satisfies Sound;
