import type { Sound } from '#platform/host/audio/sound';

/** An arrow leaves the bow. */
export default {
  tempo: 60,
  beats: 0.5,
  varies: 0.06,
  parts: [
    { instrument: 'lute', notes: 'E4:.4', volume: 0.46 },
    { instrument: 'wind', notes: '-:.02 A5:.2', volume: 0.31 },
  ],
} satisfies Sound;
