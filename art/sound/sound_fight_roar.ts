import type { Sound } from '#platform/host/audio/sound';

/** A beast roars, or somebody who shouts like one. */
export default {
  tempo: 60,
  beats: 1.9,
  parts: [
    { instrument: 'rubble', notes: 'E2:1.1', volume: 0.75 },
    { instrument: 'wind', notes: 'A3:.8', volume: 0.55 },
    { instrument: 'drum', notes: 'D2:1.6', volume: 0.4 },
  ],
} satisfies Sound;
