import type { Sound } from '#platform/host/audio/sound';

/** A critical hit: iron breaks. Light, because the sound of the hit plays with it. */
export default {
  tempo: 60,
  beats: 0.9,
  varies: 0.05,
  parts: [
    { instrument: 'gong', notes: 'B4:.8', volume: 0.46 },
    { instrument: 'rubble', notes: 'A4:.22', volume: 0.5 },
  ],
} satisfies Sound;
