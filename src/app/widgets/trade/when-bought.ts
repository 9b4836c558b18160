import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { AnyView } from '#framework/ui/ui-base';

/**
 * Has a shop load its wares anew when the player has bought something, until it is left. What he got he is shown by the
 * purchase itself, however many shops lie open.
 *
 * ```ts
 * whenBought(this, () => this.load());
 * ```
 */
export function whenBought(view: AnyView, reload: () => unknown): void {
  view.listen(DI.DIEvent, DIEventType.EXPEDITION_SHOP_PURCHASE_INFO, () => void reload());
}
