/*
 * Sells the event's packs in two places, a tab with draw tickets and a layer with the exchange's
 * currency. Each names its list and its table and leaves the rest to `showSoulPacks`, which gives
 * the shared widget the offers together with the order of the rows, the limit's text and the label
 * of free packs.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { offersOfEvent } from '#app/widgets/offers/offer-source';
import { type Pack, showPacks } from '#app/widgets/offers/show-packs';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { AnyView } from '#framework/ui/ui-base';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { SoulRecruitRefName, soulEvent } from './table-names';

/** Packs with draw tickets. */
export class SoulRecruitGift extends GameTabProxy {
  override getUIClass = () => TabSoulRecruitGift;
  override getUrl = () => 'ui://魂将招募/组件_魂将礼包';
}

class TabSoulRecruitGift extends GameTab<SoulRecruitGift> {
  override readonly tables = ['payChannelRef'] as const;

  override enter(): void {
    this.com.setSelectedPage('折扣', DI.ModelMgr.ModelPublicData.isDiscount);
    showSoulPacks(this, 'list_gift', SoulRecruitRefName.SoulRecruitLimitRef);
  }
}

/** Packs with the exchange's currency. */
export class SoulRecruitChangeRecharge extends GameLayerProxy {
  override getUIClass = () => LayerSoulRecruitChangeRecharge;
  override getUrl = () => 'ui://魂将招募/组件_超值礼包';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerSoulRecruitChangeRecharge extends GameLayer<SoulRecruitChangeRecharge> {
  override readonly tables = ['payChannelRef'] as const;
  override readonly closesForOthers = true;

  override enter(): void {
    showSoulPacks(this, 'list_shop', SoulRecruitRefName.SoulRecruitChangeRechargeRef);
  }
}

function showSoulPacks(view: AnyView, list: string, table: SoulRecruitRefName): void {
  showPacks(view, view.com.tm(list, List), offersOfEvent(soulEvent, table), {
    pick: cheapestFirst,
    // `left` is `undefined` for a pack without a limit. 0 is a real value and must show as none
    // left, so the test isn't for a falsy value.
    limit: ({ left }) => (left === undefined ? FW.G_W('无限制') : FW.G_W('剩余:') + left),
    more(row: Component, pack: Pack) {
      row.setSelectedPage('限购', pack.left !== undefined);
      showFree(row, pack);
    },
  });
}

/**
 * Picks the rows of the current round, cheapest first. A row without a round fits each round: in
 * round 2, rows with round 2 or none stay and those with round 1 are dropped.
 */
function cheapestFirst(rows: readonly RechargeRow[], { round }: CmdRechargeTypeInfo): RechargeRow[] {
  const { ModelAct } = DI.ModelMgr;
  // A pack without a `goodsId` is free and counts as 0, as does one without a known amount. Packs
  // for 30, 0 and 6 yuan are therefore shown as 0, 6, 30.
  const yuan = ({ goodsId = '' }: RechargeRow) => (goodsId && ModelAct.getRechargeAmount(goodsId)) || 0;
  return rows.filter(row => (row.round ?? round) === round).toSorted((a, b) => yuan(a) - yuan(b));
}

/**
 * Packs with a `goodsId` keep the label that they already have. The gifts tab uses this too.
 */
export function showFree(row: Component, { row: { goodsId } }: Pack): void {
  if (!goodsId) row.tm('btn_buy').text = FW.G_W('免费领取');
}
