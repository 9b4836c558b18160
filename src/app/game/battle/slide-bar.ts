import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';

/**
 * Lets a bar go to a share of its whole length.
 *
 * @param seconds - 0 for at once
 */
export function slideBar(bar: UIObject, share: number, seconds: number): void {
  Tween.kill(bar);
  const onStep = (scale: number): void => {
    bar.scaleX = scale;
  };
  if (seconds) Tween.to(bar.scaleX, share, seconds, { target: bar, ease: 'sineIn', onStep });
  else onStep(share);
}
