import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';

/** The numbers that labels show, whatever they are written like. */
const shown = new WeakMap<UIObject, number>();

/**
 * Lets a label run from the number that it shows to another one.
 *
 * ```ts
 * countTo(com.tm('lb_power'), power, 2, BigNum.shortNum);
 * ```
 */
export function countTo(
  label: UIObject,
  value: number,
  seconds: number,
  write: (value: number) => string = String,
): void {
  Tween.kill(label);
  Tween.to(shown.get(label) ?? 0, value, seconds, {
    target: label,
    onStep: step => {
      shown.set(label, step);
      label.text = write(Math.ceil(step));
    },
  });
}
