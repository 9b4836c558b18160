import type { Sound } from '#platform/host/audio/sound';

/** A heal: wounds close. */
export default {
  tempo: 60,
  beats: 1.1,
  parts: [
    { instrument: 'bell', notes: 'D5:.08 E5:.08 A5:.9', volume: 0.22 },
  ],
} satisfies Sound;
