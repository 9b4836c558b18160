import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';

/**
 * Animates a bar to a share of its length.
 *
 * @param seconds - 0 for no animation
 */
export function slideBar(bar: UIObject, share: number, seconds: number): void {
  Tween.kill(bar);
  const onStep = (scale: number): void => {
    bar.scaleX = scale;
  };
  if (seconds) Tween.to(bar.scaleX, share, seconds, { target: bar, ease: 'sineIn', onStep });
  else onStep(share);
}
