import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';

/** Current numbers of the labels, without their formatting. */
const currentNumbers = new WeakMap<UIObject, number>();

/** Counts a label from its current number to another one. */
export function countTo(
  label: UIObject,
  value: number,
  seconds: number,
  write: (value: number) => string = String,
): void {
  Tween.kill(label);
  Tween.to(currentNumbers.get(label) ?? 0, value, seconds, {
    target: label,
    onStep: step => {
      currentNumbers.set(label, step);
      label.text = write(Math.ceil(step));
    },
  });
}
