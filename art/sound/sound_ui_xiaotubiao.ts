/*
 * One short tap on wood, a tone above sound_ui_click.
 */
import type { Sound } from '#platform/host/audio/sound';

export default {
  tempo: 60,
  beats: 0.15,
  varies: 0.03,
  parts: [
    { instrument: 'wood', notes: 'E5:.1', volume: 0.52 },
  ],
} satisfies Sound;
