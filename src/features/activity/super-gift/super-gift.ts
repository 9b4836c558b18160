/*
 * Shows a player's personal packs one at a time, with tabs, arrows, a countdown and a buy button.
 * `updateTotalPages` reads the packs from the cached display record, drops expired ones and sorts
 * the rest; `turnTo` then moves the selection and redraws. Changes of the record and payment
 * notices lead back to `updateTotalPages`, so buying doesn't touch the list itself. When a pack
 * has run out, the server is asked to check the record.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RechargeType } from '#app/enum/recharge';
import { readExtend } from '#app/game/main-ui/entries/display-records';
import type { CmdDisplayItem } from '#app/generated/messages';
import { RequestDisplayCheck } from '#app/generated/requests';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { priceText, vipExperienceOf } from '#app/widgets/offers/price';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { sortPacks, topPack } from './pack-order';

/** Personal packs, each for a limited time. With `true` it opens on the pack that ends last. */
export class ActivitySuperGift extends GameLayerProxy<boolean | undefined> {
  override getUIClass = () => LayerActivitySuperGift;
  override getUrl = () => 'ui://特惠礼包/组件_特惠礼包';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerActivitySuperGift extends GameLayer<ActivitySuperGift> {
  /**
   * `rowOf` looks packs up in both `rechargeTypeRef` tables.
   */
  override readonly tables = ['rechargeTypeRef_701', 'rechargeTypeRef_702', 'payChannelRef'] as const;
  override readonly closesForOthers = true;

  /**
   * The packs as last drawn. It starts empty, so the first update that finds a pack counts as a
   * change and draws it.
   */
  private packs: readonly CmdDisplayItem[] = [];
  /** Index of the shown pack. */
  private index = 0;

  /**
   * The arrows read `this.index` at the time of the click and don't check the range: `turnTo`
   * hides the arrow that would lead outside the list.
   */
  override init(): void {
    const { com } = this;
    com.tm('list_page', List).initVirtualList(this, this.showTab, index => this.turnTo(index));
    com.tm('btn_left').setClick(() => this.turnTo(this.index - 1));
    com.tm('btn_right').setClick(() => this.turnTo(this.index + 1));
    com.tm('btn_recharge').setClick(this.buy, this);
  }

  override enter(isAutomatic = false): void {
    // The player sees the packs now, so they needn't open automatically any more.
    DI.CtrlMgr.CtrlActivity!.AUTO_OPEN = false;
    // A changed record selects the pack that ends last, a payment the first one. If both notices
    // arrive for the same list, the second changes nothing.
    this.listen(DI.CacheMgr.changed, 'CmdDisplayVO', () => this.updateTotalPages(true));
    this.listen(DI.Net, 'CmdPayBC', () => this.updateTotalPages(false));
    this.updateTotalPages(isAutomatic);
  }

  /** Keeps the selected pack as long as the list is the same: otherwise a second tap could pay for another pack. */
  private updateTotalPages(isTop: boolean): void {
    const record = DI.CacheMgr.getCmdDisplayVO(eCARD_FUNCTION_TYPE.SUPER_GIFT);
    const { items = [] } = readExtend(record?.extend, 'CmdDisplayExtendTehuilibao') ?? {};
    // Has to be taken before `packs` is replaced. The whole list is compared as text, so a new
    // `endTime` of a pack counts as a change, too.
    const before = JSON.stringify(this.packs);
    this.packs = sortPacks(items.filter(({ endTime }) => endTime > TimeUtil.nowSec()));
    // A shorter list means that something has expired: with three items and one past its end, 2 <
    // 3. A pack that ends exactly now counts as expired.
    if (this.packs.length < items.length) askForPacks();
    if (!this.packs.length) this.unload();
    else if (JSON.stringify(this.packs) !== before) this.turnTo(isTop ? topPack(this.packs) : 0);
  }

  private turnTo(index: number): void {
    // Set before the list is updated, because `showTab` compares each tab with `this.index` to
    // mark the selected one.
    this.index = index;
    const { com, packs } = this;
    const tabs = com.tm('list_page', List);
    tabs.update(packs);
    tabs.scrollToView(index);
    // With two packs, index 0 hides the left arrow and shows the right one (0 < 1). A single pack
    // hides both.
    com.tm('btn_left').visible = index > 0;
    com.tm('btn_right').visible = index < packs.length - 1;
    // Needs an index inside a list that isn't empty; `updateTotalPages` unloads the screen instead
    // of calling `turnTo` when no pack is left.
    this.showPack(packs[index]);
  }

  private showPack({ refId, endTime }: CmdDisplayItem): void {
    const { com } = this;
    const { goodsId, reward, tips = '', type = 0 } = rowOf(refId);
    com.setSelectedIndex('类型', type);
    com.tm('lb_tips').text = FW.G_W(tips);
    showGoods(com.tm('list', List), reward);
    const key = com.tm('btn_recharge');
    key.setSelectedPage('折扣', DI.ModelMgr.ModelPublicData.isDiscount);
    key.tm('lb_pay').text = priceText(goodsId);
    key.tm('lb_tips', Label).setVar('exp', vipExperienceOf(goodsId)).flushVars();
    // The countdown is set for the pack now shown. Others that expire meanwhile are dropped at the
    // next `updateTotalPages`.
    showTimeLeft(this, com.tm('lb_endTime'), endTime, { onEnd: () => this.runOut() });
  }

  private showTab(index: number, tab: Component, { refId }: CmdDisplayItem): void {
    tab.setSelectedIndex('type', rowOf(refId).page ?? 0);
    tab.setSelectedPage('选中', index === this.index);
  }

  /**
   * Closes the screen even if other packs are left; the next opening reads the list again.
   */
  private runOut(): void {
    this.unload();
    askForPacks();
  }

  private buy(): void {
    const { refId } = this.packs[this.index];
    // Checks table 701 first, as `rowOf` does, so the kind of purchase matches the table the row
    // comes from. A pack found only in 702 is bought as `PreferenceNew`.
    const isOld = !!DI.Ref.RefMgrrechargeTypeRef_701.getRef('refId', refId);
    DI.ModelMgr.ModelRechargeFund.cmdBuy(isOld ? RechargeType.Preference : 'PreferenceNew', rowOf(refId));
  }
}

/** Makes the server remove expired packs, and add new ones if there are any. */
function askForPacks(): void {
  void DI.Net.send(new RequestDisplayCheck({ actFunctionOpenRefId: eCARD_FUNCTION_TYPE.SUPER_GIFT }));
}

/**
 * A `refId` has to be in one of the two tables: callers read fields of the row without a check. If
 * both have it, 701 wins.
 */
function rowOf(refId: number): RechargeRow {
  const { RefMgrrechargeTypeRef_701, RefMgrrechargeTypeRef_702 } = DI.Ref;
  return (
    RefMgrrechargeTypeRef_701.getRef('refId', refId) ?? RefMgrrechargeTypeRef_702.getRef('refId', refId)!
  );
}
