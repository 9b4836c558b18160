/*
 * Fills a list of 100 places and a podium for the first three from the ranking data in the model.
 * `updateView` pads the data to full length, so a vacant place is an undefined entry, and the list
 * hands each entry to `showRow`. Rows and podium share `showHolder`, which draws either the player
 * or an empty frame.
 */
import { GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { CmdRankDataInfo } from '#app/generated/messages';
import { showAvatar } from '#app/widgets/players/show-avatar';
import { showRank } from '#app/widgets/players/show-rank';
import type { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { RankingTab, yuan } from './ranking-tab';

/** List of the ranked players. */
export class RechargeRankRank extends GameTabProxy {
  override getUIClass = () => TabRechargeRankRank;
  override getUrl = () => 'ui://全民冲榜/组件_充值排行';
}

const plainFrame = 320001;

class TabRechargeRankRank extends RankingTab<RechargeRankRank> {
  override readonly tables = ['rechargeRankRef'] as const;
  protected override readonly places = 100;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, showRow);
  }

  protected override updateView(): void {
    const { newRankData } = DI.ModelMgr.ModelRechargeRank;
    // An index without a player reads as undefined, so the list still gets 100 rows when only a
    // few players are ranked.
    const entries = Array.from({ length: this.places }, (_, index) => newRankData[index]);
    this.com.tm('list', List).update(entries);
    for (const place of [1, 2, 3]) {
      const entry = entries[place - 1];
      showHolder(this.com.tm2(`com_head_${place}`), entry);
      this.com.tm2(`lb_name_${place}`).text = entry?.info?.name ?? '';
    }
  }
}

/**
 * A virtual list reuses its rows, so each field is set on every call, to an empty text if need be;
 * otherwise a vacant place could show the previous player.
 */
function showRow(index: number, row: Component, entry: CmdRankDataInfo | undefined): void {
  const place = index + 1;
  showRank(row, place, 'text_rank');
  showHolder(row.tm('com_head'), entry);
  row.setSelectedPage('空', !entry?.info);
  row.tm('lb_name').text = entry?.info?.name ?? '';
  row.tm('lb_charge').text = yuan(entry?.playerScore);
  // Both ends of a tier's range count: index 6 is place 7, which a tier of [4, 10] covers. A place
  // outside the tiers gets no tip.
  const tier = DI.ModelMgr.ModelRechargeRank.refRewards.find(
    ({ refId: [first, last] }) => first <= place && place <= last,
  );
  const words = FW.G_W('上榜需要本日充值{0}元以上');
  row.tm('lb_tip').text = tier ? StringUtil.format(words, yuan(tier.number)) : '';
}

/** Vacant ranks show an empty frame. */
function showHolder(head: UIObject, entry: CmdRankDataInfo | undefined): void {
  if (entry?.info) {
    showAvatar(head, entry.info);
    return;
  }
  void (head as ViewNewPlayerHeadItem).updateHead2('', plainFrame);
  head.clearClick();
}
