import type { Sound } from '#platform/host/audio/sound';

/** The roar of a beast, or of a hero who shouts like one. */
export default {
  tempo: 60,
  beats: 1.4,
  varies: 0.08,
  parts: [
    { instrument: 'rubble', notes: 'E2:.9', volume: 0.81 },
    { instrument: 'wind', notes: 'A3:.7', volume: 0.6 },
    { instrument: 'drum', notes: 'D2:1.3', volume: 0.32 },
  ],
} satisfies Sound;
