import type { Sound } from '#platform/host/audio/sound';

/** A heavy attack: the ground shakes, stones fall. */
export default {
  tempo: 60,
  beats: 1.4,
  varies: 0.04,
  parts: [
    { instrument: 'drum', notes: 'B1:.06 D2:1.3', volume: 0.43 },
    { instrument: 'wood', notes: 'G3:.05 D3:.1', volume: 0.31 },
    { instrument: 'rubble', notes: 'E3:.7', volume: 0.4 },
    { instrument: 'rubble', notes: '-:.3 A4:.1 -:.12 E4:.08 -:.1 B4:.06', volume: 0.093 },
  ],
} satisfies Sound;
