import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { onLongPress } from '#platform/ui/press-hold';
import type { UIObject } from '#platform/ui/ui-object';

const holds = new WeakMap<UIObject, () => void>();

/**
 * Opens the goods' tips on a long press, for rows where a tap does something else. Can be called again for other goods.
 *
 * @param delay - milliseconds before a press counts as long
 */
export function showTipsOnLongPress(row: UIObject, { refId, number }: Goods, delay?: number): void {
  holds.get(row)?.();
  const tell = () => DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: refId, num: number }, '简略');
  holds.set(row, onLongPress(row, tell, { delay }));
}
