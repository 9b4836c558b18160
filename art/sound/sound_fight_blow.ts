import type { Sound } from '#platform/host/audio/sound';

/** A blade cuts through the air. */
export default {
  tempo: 60,
  beats: 0.35,
  varies: 0.12,
  parts: [
    { instrument: 'wind', notes: 'D5:.18', volume: 0.46 },
  ],
} satisfies Sound;
