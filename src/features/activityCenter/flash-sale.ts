/*
 * Sells packs in tabs that open with the player's level. The layer follows one source of offers
 * and keeps the latest in offers; selectIndex picks which of them are listed. Reloads come from
 * the source, a server broadcast or a change of level, and each ends in updateView, which redraws
 * both the tabs and the packs.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { OfferList } from '#app/widgets/offers/offer-source';
import { offersOfKind } from '#app/widgets/offers/offer-source';
import { followOffers, isSoldOut, type Pack, packOf, showPack } from '#app/widgets/offers/show-packs';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { type Label, labelsAt } from './flash-sale-labels';

/** Packs in tabs that the player's level unlocks. */
export class ProxyTabActivityCenterFlashSale extends GameTabProxy {
  override getUIClass = () => TabActivityCenterFlashSale;
  override getUrl = () => 'ui://活动中心/组件_活动中心_限时抢购';
}

/** Periods of purchase limits, by `buyType`. */
const periods = ['', '每日', '每周', '每月', '终身'];

class TabActivityCenterFlashSale extends GameTab<ProxyTabActivityCenterFlashSale> {
  override readonly tables = [
    'rechargeConfigRef',
    'rechargeTypeRef_2201',
    'rechargeRef',
    'payChannelRef',
  ] as const;

  private readonly source = offersOfKind('limitedTimeBuy');
  private offers: OfferList | undefined;
  private selectIndex = 0;

  override init(): void {
    this.com.tm('list_tab', List).initVirtualList(this, this.showLabel, this.onClickLabel);
    this.com
      .tm('list', List)
      .initVirtualList(this, (_index, com: Component, pack: Pack) =>
        showPack(com, pack, this.source, { limit: getBuyLimitDesc, more: showSale }),
      );
  }

  override enter(): void {
    const reload = followOffers(this, this.source, offers => {
      // A load that gives nothing keeps the packs already shown.
      this.offers = offers ?? this.offers;
      this.updateView();
    });
    this.listen(DI.Net, 'CmdLimitedTimeBuyRefreshBC', reload);
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', (_player, changes) => {
      // Player updates without a level change are ignored, as only the level affects the tabs.
      if (changes.level !== undefined) reload();
    });
  }

  private updateView(): void {
    this.com.tm('list_tab', List).update(labelsAt(DI.CacheMgr.getCmdPlayer()!.level));
    const { rows = [], info } = this.offers ?? {};
    if (!info) return;
    // Tabs count from 0 and types from 1, so the first tab lists type 1.
    const packs = rows.filter(({ type }) => type === this.selectIndex + 1).map(row => packOf(row, info));
    // Number turns sold out into 1 and available into 0, so sold packs go last. The sort is
    // stable, which keeps the table order within both groups.
    this.com.tm('list', List).update(packs.toSorted((a, b) => Number(isSoldOut(a)) - Number(isSoldOut(b))));
  }

  private showLabel(index: number, tab: Component, { title, active }: Label): void {
    tab.tm('title').text = FW.G_W(title);
    tab.setSelectedPage('选中', index === this.selectIndex);
    // Grey is only the look here: a locked tab still takes the click that explains its level.
    tab.grayed = active > 0;
  }

  private onClickLabel(index: number, _tab: Component, { active }: Label): void {
    if (active) {
      DI.showTip(active + FW.G_W('级开放'));
      return;
    }
    this.selectIndex = index;
    this.updateView();
  }
}

function getBuyLimitDesc({ row: { buyType = 0, count = 0 }, bought }: Pack): string {
  if (!buyType) return '';
  // A daily pack with count 1 that was bought once reads 每日限购1个(1/1). An unknown buyType leaves
  // the period blank, and 0 gives no text at all.
  return StringUtil.format(FW.G_W('{0}限购{1}个({2}/{1})'), FW.G_W(periods[buyType] ?? ''), count, bought);
}

function showSale(com: Component, pack: Pack): void {
  com.tm('文本_原价').text = String(pack.row.money ?? '');
  if (!isSoldOut(pack)) return;
  // The button stays active to explain why it is grey.
  const key = com.tm('按钮_购买');
  key.touchable = true;
  key.setClick(() => DI.showTipFW('购买次数上限'));
}
