import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { holdDown } from '#platform/ui/press-hold';
import type { UIObject } from '#platform/ui/ui-object';

const holds = new WeakMap<UIObject, () => void>();

/**
 * Tells about goods when a finger rests on them, where a tap does something else. A row may be given other goods any time.
 *
 * @param delay - after so many milliseconds
 */
export function showFloatOnHold(row: UIObject, { refId, number }: Goods, delay?: number): void {
  holds.get(row)?.();
  const tell = () => DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: refId, num: number }, '简略');
  holds.set(row, holdDown(row, tell, { delay }));
}
