/*
 * One short tap on wood, lower and quieter than sound_ui_click.
 */
import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 0.15,
  varies: 0.05,
  parts: [
    { instrument: 'wood', notes: 'A4:.1', volume: 0.3 },
  ],
} satisfies Sound;
