/*
 * Fills ranking pages, both the scores of players and the rewards for ranks. Each time the tab is
 * entered, it requests the ranking through the subclass's `ask`, then gives the entries to a
 * virtual list and the player's own result to a separate row. Both kinds of row are filled by
 * `showPlayer`, with scores formatted by the subclass's `write`.
 */
import { GameTab, type GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type {
  CmdGetTargetRankInfoRspMsg,
  CmdPlayerSimpleInfo,
  CmdRankDataInfo,
} from '#app/generated/messages';
import type { RankReward } from '#app/ref/row-shapes';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showGoods } from '../goods/show-goods';
import { ownInfo, showAvatar } from './show-avatar';
import { showRank, showRankRange } from './show-rank';

/** Tab with a ranking of the best scores and the player's own score. Its design uses `bestPage`. */
export abstract class RankingTab<Proxy extends GameTabProxy> extends GameTab<Proxy> {
  protected abstract ask(): Promise<CmdGetTargetRankInfoRspMsg | undefined>;
  /** Formats a score. */
  protected abstract write(score: number): string;

  override init(): void {
    // Stays hidden until an answer brings the player's rank and score.
    this.com.tm('com_own').visible = false;
    this.com.tm('list', List).initVirtualList(this, (index, row: Component, entry: CmdRankDataInfo) => {
      this.showPlayer(row, entry.info, entry.power, entry.playerScore);
      // The rank is the position in the answer, so entries must arrive sorted: index 0 becomes
      // rank 1.
      showRank(row, index + 1);
    });
  }

  override enter(): void {
    void this.updateView();
  }

  async updateView(): Promise<void> {
    const answer = await this.ask();
    // The tab may have been left during the request. Without an answer, the previous content
    // stays.
    if (!answer || !this.isEnter) return;
    this.com.setSelectedPage('状态', answer.rankInfos.length ? '有数据' : '无数据');
    this.com.tm('list', List).update(answer.rankInfos);
    this.showOwn(answer);
  }

  private showOwn({ myRank, myScore }: CmdGetTargetRankInfoRspMsg): void {
    const row = this.com.tm('com_own', Component);
    row.visible = true;
    row.setSelectedPage('我的排名', true);
    // Avatar, name and power come from the cached player, only score and rank from the answer.
    this.showPlayer(row, ownInfo(), DI.CacheMgr.getCmdPlayer()!.power, myScore);
    showRank(row, myRank);
  }

  private showPlayer(row: Component, info: CmdPlayerSimpleInfo | null, power: unknown, score: unknown): void {
    showAvatar(row.tm('com_head'), info);
    row.tm('lb_name').text = info?.name ?? '';
    row.tm('lb_power').text = BigNum.shortNumNew(Number(power));
    row.tm('lb_score').text = this.write(Number(score));
  }
}

/** Shows the rewards for each rank. The page's design uses `prizePage`. */
export function showRankRewards(page: Component, prizes: readonly RankReward[]): void {
  const list = page.tm('list', List);
  list.initVirtualList(undefined, (_index, row: Component, tier: RankReward) => {
    // A tier from 4 to 10 shows "4-10" without a medal; one from 2 to 2 gets the second medal.
    showRankRange(row, tier, 'text_rank');
    showGoods(row.tm('list_reward', List), tier.reward);
  });
  list.update(prizes);
}
