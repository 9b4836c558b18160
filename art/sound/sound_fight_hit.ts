import type { Sound } from '#platform/host/audio/sound';

/** A blow that meets. */
export default {
  tempo: 60,
  beats: 1,
  parts: [
    { instrument: 'drum', notes: 'C2:.9', volume: 0.6 },
    { instrument: 'wood', notes: 'G4:.05 D4:.1', volume: 0.35 },
    { instrument: 'rubble', notes: 'A3:.16', volume: 0.35 },
  ],
} satisfies Sound;
