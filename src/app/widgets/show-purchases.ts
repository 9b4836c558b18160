import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdActivityShopPurchaseRspMsg, CmdShopPurchaseRspMsg } from '#app/generated/messages';

/**
 * Shows what the player buys in the shop that is open, from now until it is left, and has it load its wares anew:
 *
 * ```ts
 * showPurchases(this, () => this.load());
 * ```
 */
export function showPurchases(view: { whenLeft(undo: () => void): void }, reload: () => unknown): void {
  const { DIEvent, Ref, CtrlMgr } = DI;
  const type = DIEventType.EXPEDITION_SHOP_PURCHASE_INFO;
  const show = (answer: CmdShopPurchaseRspMsg | CmdActivityShopPurchaseRspMsg, count: number) => {
    // Shops of activities show it themselves.
    const row = 'shopRefId' in answer && Ref.RefMgrshopRef.getRef('shopRefId', answer.shopRefId);
    if (!row) return;
    CtrlMgr.CtrlTip.showRewardGet(row.item.map(({ refId, number }) => ({ refId, number: number * count })));
    reload();
  };
  DIEvent.addEvent(type, view, show);
  view.whenLeft(() => DIEvent.removeEvent(type, view, show));
}
