import type { Sound } from '#platform/host/audio/sound';

/** A great blow: the ground gives way, stones fall. */
export default {
  tempo: 60,
  beats: 2,
  parts: [
    { instrument: 'drum', notes: 'G1:.07 C2:1.7', volume: 0.55 },
    { instrument: 'drum', notes: 'D3:.3', volume: 0.25 },
    { instrument: 'wood', notes: 'G3:.05 C3:.1', volume: 0.4 },
    { instrument: 'rubble', notes: 'C3:.9', volume: 0.5 },
    { instrument: 'rubble', notes: '-:.3 A4:.1 -:.12 E4:.08 -:.1 C5:.06', volume: 0.14 },
  ],
} satisfies Sound;
