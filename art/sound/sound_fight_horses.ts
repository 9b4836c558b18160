import type { Sound } from '#platform/host/audio/sound';

/** Riders trample an enemy. */
export default {
  tempo: 60,
  beats: 1,
  varies: 0.05,
  parts: [
    { instrument: 'wood', notes: 'D3:.07 E3:.07 D3:.1 D3:.07 E3:.07 D3:.1', volume: 0.33 },
    { instrument: 'wind', notes: 'D4:.35', volume: 0.13 },
    { instrument: 'drum', notes: '-:.12 E2:.24 D2:.6', volume: 0.22 },
  ],
} satisfies Sound;
