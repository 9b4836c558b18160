import type { Sound } from '#platform/host/audio/sound';

/** Three quick steps upwards. */
export default {
  tempo: 60,
  beats: 1,
  parts: [
    { instrument: 'lute', notes: 'D5:.06 E5:.06 A5:.8', volume: 0.56 },
    { instrument: 'bell', notes: '-:.12 D6:.8', volume: 0.14 },
  ],
} satisfies Sound;
