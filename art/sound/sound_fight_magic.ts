import type { Sound } from '#platform/host/audio/sound';

/** Magic gathers and breaks loose. */
export default {
  tempo: 60,
  beats: 1.5,
  varies: 0.03,
  parts: [
    { instrument: 'bell', notes: 'E5:.07 B5:.07 E6:1.3', volume: 0.12 },
    { instrument: 'drum', notes: '-:.2 D2:1.2', volume: 0.37 },
    { instrument: 'wind', notes: 'E4:.3', volume: 0.27 },
  ],
} satisfies Sound;
