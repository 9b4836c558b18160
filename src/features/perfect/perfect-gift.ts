/*
 * Shows the gift event's packs with the time left, and locks a pack until the one that it depends
 * on is sold out. `initAsync` loads the event and its rows, which `isOpen` later searches for the
 * required pack. `enter` starts the countdown, whose end unloads the screen, and leaves the list
 * to `showPacks`. That function hands over the purchase record through `onInfo` and calls
 * `showKey` for a pack's button.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { loadEvent } from '#app/game/festival/load-event';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { offersOfEvent } from '#app/widgets/offers/offer-source';
import { isSoldOut, type Pack, packOf, showPacks } from '#app/widgets/offers/show-packs';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ActPerfectGiftRef, giftEvent } from './table-names';

/** Premium gift packs. Some unlock only when another one is sold out. */
export class PerfectGift extends GameLayerProxy {
  override getUIClass = () => LayerPerfectGift;
  override getUrl = () => 'ui://臻选豪礼/组件_臻选豪礼';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerPerfectGift extends GameLayer<PerfectGift> {
  override readonly tables = ['payChannelRef'] as const;
  override readonly closesForOthers = true;

  private gifts: readonly RechargeRow[] = [];
  /**
   * Set by `onInfo` and read by `isOpen`, so it has to arrive before a button with a condition is
   * drawn. The `!` only silences the compiler.
   */
  private info!: CmdRechargeTypeInfo;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    const { PerfectGiftRechargeRef } = ActPerfectGiftRef;
    await loadEvent(giftEvent, PerfectGiftRechargeRef);
    this.gifts = await DI.ModelMgr.ModelPerfect.getRefByName(PerfectGiftRechargeRef);
  }

  override enter(): void {
    const { endTime } = DI.ModelMgr.ModelPerfect;
    showTimeLeft(this, this.com.tm('lb_time'), endTime, { onEnd: () => this.unload() });
    const gifts = offersOfEvent(giftEvent, ActPerfectGiftRef.PerfectGiftRechargeRef);
    showPacks(this, this.com.tm('list', List), gifts, {
      onInfo: info => {
        this.info = info;
      },
      limit: () => '',
      more: (gift, pack) => this.showKey(gift, pack),
    });
  }

  private showKey(gift: Component, pack: Pack): void {
    const key = gift.tm('btn_buy');
    const isOpen = this.isOpen(pack.row);
    // A row without `goodsId` has nothing to be paid for, so its button offers a free claim.
    const isFree = !pack.row.goodsId;
    key.enabled = isOpen && !isSoldOut(pack);
    // Paid packs never get a dot. A free one keeps it until it is claimed.
    key.setSelectedPage('红点', isFree && isOpen && !isSoldOut(pack));
    if (isFree) key.text = FW.G_W('免费领取');
  }

  /**
   * Only the first condition counts, and its `value` is the `refId` of the required pack. A pack
   * without a condition, or with an id that isn't among `gifts`, is open. If pack 3 needs pack 2,
   * it opens once pack 2 has 0 left.
   */
  private isOpen({ condition: [need] = [] }: RechargeRow): boolean {
    const first = need && this.gifts.find(({ refId }) => refId === need.value);
    // A pack without a limit never sells out, so it doesn't lock others.
    return !first || !packOf(first, this.info).left;
  }
}
