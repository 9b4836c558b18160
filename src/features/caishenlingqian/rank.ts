/*
 * Shows the ranking of the event: the top places, a list with the rewards of each rank, and the
 * player's own row. `enter` requests the ranking, and `refresh` first indexes the players by rank,
 * then draws all three parts from that index and the reward table. Places without a player are
 * shown as vacant.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { CmdGetTargetRankInfoRspMsg, CmdRankDataInfo } from '#app/generated/messages';
import type { Goods, RankReward } from '#app/ref/row-shapes';
import { tierOf } from '#app/utils/tier-of';
import { showGoods } from '#app/widgets/goods/show-goods';
import { openCardOnTap, showAvatar } from '#app/widgets/players/show-avatar';
import { showRank } from '#app/widgets/players/show-rank';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { Func } from '#framework/func';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { CaishenlingqianRefName } from './table-names';

/**
 * Number of top places with a name and avatar above the list. Their ranks are not written as
 * digits in the rows.
 */
const podium = 3;

/** Ranking by score, with the rewards of each rank. */
export class RankCaishenlingqian extends GamePanelProxy {
  override getUIClass = () => LayerRankCaishenlingqian;
  override getUrl = () => 'ui://排行榜/组件_排行榜_财神灵签';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerRankCaishenlingqian extends GamePanel<RankCaishenlingqian> {
  private rows: readonly (RankReward & { title: string })[] = [];
  /**
   * Players by rank, counted from 1. It has to be filled before the list is updated, because
   * `showRow` looks up its player here.
   */
  private holders = new Map<number, CmdRankDataInfo>();

  override init(): void {
    const { ModelCaishenlingqian } = DI.ModelMgr;
    this.rows = ModelCaishenlingqian.getRefByName(CaishenlingqianRefName.wealthGodActRankRef);
    // Only sets up the rendering. The rows appear once `refresh` has its answer.
    this.com.tm('list', List).initVirtualList(this, this.showRow);
  }

  override enter(): void {
    void this.refresh();
  }

  private async refresh(): Promise<void> {
    const answer = await DI.ModelMgr.ModelCaishenlingqian.reqRank();
    if (!this.isValid) return;
    // A missing answer counts as an empty ranking, so the panel still shows the rewards, with
    // every place vacant.
    this.holders = playersByRank(answer?.rankInfos ?? []);
    for (let place = 1; place <= podium; place++) {
      const info = this.holders.get(place)?.info;
      this.com.tm(`text_playerName${place}`).text = info?.name ?? FW.G_W('虚位以待');
      showAvatar(this.com.tm(`com_head${place}`), info);
    }
    this.com.tm('list', List).update(this.rows);
    this.showOwn(answer);
  }

  private showRow(index: number, row: Component, { reward, title }: RankReward & { title: string }): void {
    // A row's position decides its rank: index 0 is rank 1. The table must therefore have one row
    // for each rank, in order.
    const holder = this.holders.get(index + 1);
    row.setSelectedPage('上榜', !!holder);
    showReward(row, index + 1, reward);
    // A vacant row shows the title from the table in place of a player.
    if (!holder) {
      row.tm('text_desc').text = FW.G_W(title);
      return;
    }
    row.tm('text_playerTime').text = String(holder.playerScore ?? 0);
    row.tm('text_playerName').text = holder.info?.name ?? '';
    showAvatar(row.tm('head'), holder.info);
  }

  private showOwn(answer: CmdGetTargetRankInfoRspMsg | undefined): void {
    const row = this.com.tm('com_myRank', Component);
    const player = DI.CacheMgr.getCmdPlayer()!;
    // Rank 0 stands for unranked, also when there is no answer.
    const place = answer?.myRank ?? 0;
    // No tier matches an unranked player, which leaves the reward list empty.
    const reward = tierOf(this.rows, place)?.reward;
    // The player's own row uses the page for occupied rows even when he has no rank, as his name
    // and score are shown anyway.
    row.setSelectedPage('上榜', 'yes');
    showReward(row, place, reward);
    row.tm('text_playerName').text = player.nickname;
    row.tm('text_playerTime').text = String(answer?.myScore ?? 0);
    const head = row.tm('head', ViewNewPlayerHeadItem);
    void head.updateHead2(player.avatarId, player.avatarFrameId, player.level);
    openCardOnTap(head, undefined);
  }
}

function showReward(row: Component, place: number, reward: readonly Goods[] | undefined): void {
  // Writes digits only below the podium: rank 2 passes an empty text, rank 7 passes `7`. Ranks of
  // 0 or less get `未上榜` in the other text field.
  showRank(row, place, 'text_rank', place > podium ? String(place) : '');
  row.tm('text_rank2').text = place > 0 ? '' : FW.G_W('未上榜');
  showGoods(row.tm('list', List), reward);
}

/** Returns the players by their actual rank. Entries without one are left out. */
function playersByRank(entries: readonly CmdRankDataInfo[]): Map<number, CmdRankDataInfo> {
  const places = entries.map((entry): [number, CmdRankDataInfo] => {
    // The rank comes inside a JSON string, as a number or as text: `{"infactRank":"3"}` gives 3.
    const extra = Func.getJsonDataByStr<{ infactRank?: number | string } | null>(entry.extInfo ?? '');
    return [Number(extra?.infactRank), entry];
  });
  // A missing rank becomes `NaN`, which fails the comparison just as 0 and negative ranks do. If
  // two entries claim the same rank, the later one stays.
  return new Map(places.filter(([place]) => place > 0));
}
