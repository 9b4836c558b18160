import type { Sound } from '#platform/host/audio/sound';

/** A fighter falls: armour breaks, a body hits the ground. */
export default {
  tempo: 60,
  beats: 1.1,
  varies: 0.08,
  parts: [
    { instrument: 'rubble', notes: 'D5:.16 -:.16 D3:.4', volume: 0.23 },
    { instrument: 'drum', notes: '-:.32 D2:.7', volume: 0.47 },
    { instrument: 'fiddle', notes: 'A4:.1 E4:.16', volume: 0.038 },
  ],
} satisfies Sound;
