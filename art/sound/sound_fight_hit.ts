import type { Sound } from '#platform/host/audio/sound';

/** A blow that meets. */
export default {
  tempo: 60,
  beats: 0.9,
  parts: [
    { instrument: 'drum', notes: 'F2:.8', volume: 0.5 },
    { instrument: 'wood', notes: 'G4:.05 D4:.1', volume: 0.35 },
  ],
} satisfies Sound;
