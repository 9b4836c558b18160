import type { Sound } from '#platform/host/audio/sound';

/** Lightning strikes. */
export default {
  tempo: 60,
  beats: 2.4,
  parts: [
    { instrument: 'rubble', notes: '-:.2 C6:.1 C3:1.6', volume: 0.7 },
    { instrument: 'drum', notes: '-:.24 A1:.2 C2:1.7', volume: 0.6 },
  ],
} satisfies Sound;
