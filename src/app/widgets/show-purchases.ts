import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';

/**
 * Has a shop load its wares anew when the player has bought something, from now until it is left. What he got he is
 * shown by the purchase itself, however many shops lie open.
 *
 * ```ts
 * showPurchases(this, () => this.load());
 * ```
 */
export function showPurchases(view: { whenLeft(undo: () => void): void }, reload: () => unknown): void {
  const { DIEvent } = DI;
  const type = DIEventType.EXPEDITION_SHOP_PURCHASE_INFO;
  const show = () => void reload();
  DIEvent.addEvent(type, view, show);
  view.whenLeft(() => DIEvent.removeEvent(type, view, show));
}
