import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { AnyView } from '#framework/ui/ui-base';

/**
 * Reloads a shop after each purchase, until its screen closes. The purchase dialog itself shows what the player got.
 *
 * ```ts
 * whenBought(this, () => this.load());
 * ```
 */
export function whenBought(view: AnyView, reload: () => unknown): void {
  view.listen(DI.DIEvent, DIEventType.EXPEDITION_SHOP_PURCHASE_INFO, () => void reload());
}
