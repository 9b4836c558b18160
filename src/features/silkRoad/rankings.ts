/*
 * Shows the two rankings of a screen, with one tab for the places and one for the rewards. The
 * layer hands the same type to both tabs, and their shared base class picks the ranking from the
 * selected page and calls `showRanking`. The first tab then asks the server for the places, while
 * the second builds its rows from the reward tables.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { silkRankType } from '#app/enum/silk-rank';
import { showPages } from '#app/game/festival/show-pages';
import { CmdRankType } from '#app/generated/enums';
import type { CmdPlayerSimpleInfo } from '#app/generated/messages';
import { showGoods } from '#app/widgets/goods/show-goods';
import { ownInfo, showAvatar } from '#app/widgets/players/show-avatar';
import { showRank } from '#app/widgets/players/show-rank';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { type Prize, type Ranking, rankings } from './ranking-kinds';

export interface RankParams {
  type: silkRankType;
  /** Tab to open: 0 for the ranking, 1 for its rewards. */
  index: number;
}

/** Rankings of the silk road or of the gold camel. */
export class SilkRoadRankMain extends GameLayerProxy<RankParams> {
  override getUIClass = () => LayerSilkRoadRankMain;
  override getUrl = () => 'ui://丝绸之路/组件_丝绸之路_排行榜';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerSilkRoadRankMain extends GameLayer<SilkRoadRankMain> {
  override readonly closesForOthers = true;

  override init({ type, index }: RankParams): void {
    const pages = [
      { name: '排名', key: 'btn_rank', tab: ProxyTabSilkRank, params: type },
      { name: '奖励', key: 'btn_reward', tab: ProxyTabSilkRankReward, params: type },
    ];
    showPages(this, '分页', pages, index);
  }
}

/** Tab with a page for each of the two rankings. */
abstract class TabOfRankings<Proxy extends ProxyTabSilkRank | ProxyTabSilkRankReward> extends GameTab<Proxy> {
  /**
   * Set just before `showRanking` is called; it is undefined until the base class's `init` has
   * run.
   */
  protected ranking!: Ranking;

  /**
   * Calls `showRanking` before it returns, so a subclass must have its list ready before it calls
   * `super.init`.
   */
  override init(type: silkRankType): void {
    const kinds = this.com.tmc('榜单');
    const show = () => {
      // The page's index selects from the pair, so the pages must stand in the same order as in
      // `rankings`. For the gold camel, 0 is the damage of players and 1 that of servers.
      this.ranking = rankings[type][kinds.selectedIndex];
      this.showRanking();
    };
    for (const [at, { title }] of rankings[type].entries()) {
      this.com.tm2(`btn_type${at}`).text = FW.G_W(title);
    }
    kinds.onChanged(show);
    // The handler above covers later changes; this call shows the page that is selected already.
    show();
  }

  protected abstract showRanking(): void;
}

class ProxyTabSilkRank extends GameTabProxy<silkRankType> {
  override getUIClass = () => TabSilkRank;
  override getUrl = () => 'ui://丝绸之路/组件_丝绸之路_排行榜_排名';
}

interface Entry {
  rank: number;
  info: CmdPlayerSimpleInfo | null | undefined;
  score: number;
}

class TabSilkRank extends TabOfRankings<ProxyTabSilkRank> {
  override init(type: silkRankType): void {
    this.com
      .tm('list', List)
      .initVirtualList(this, (_index, row: Component, entry: Entry) => this.showEntry(row, entry));
    // Comes last, because it already updates the list, which needs its renderer by then.
    super.init(type);
  }

  protected override showRanking(): void {
    // Removes the rows of the previous ranking at once, so they don't stand under the new title
    // while the request runs.
    this.com.tm('list', List).update([]);
    void this.load(this.ranking);
  }

  private async load(ranking: Ranking): Promise<void> {
    const answer = await DI.ModelMgr.ModelSilk.CmdGetTargetRankInfoReqMsg(ranking.type);
    // While the request ran, the tab may have closed or the player may have turned to the other
    // ranking. Without the last check, a slow answer for the first ranking would replace the rows
    // of the second.
    if (!answer || !this.isValid || ranking !== this.ranking) return;
    const { rankInfos, myRank, myScore } = answer;
    // The rank comes from the position in the answer, so the server's order must be kept: index 0
    // becomes rank 1.
    const entries = rankInfos.map(({ info, playerScore }, at) => ({
      rank: at + 1,
      info,
      score: playerScore,
    }));
    this.com.tm('list', List).update(entries);
    const own = this.com.tm('com_own', Component);
    own.setSelectedPage('我的排名', true);
    this.showEntry(own, { rank: myRank, info: this.ownInfo(entries, myRank), score: myScore });
  }

  /**
   * The player's server is looked up in the loaded list: `myRank` 3 takes `entries[2]`. A rank of
   * 0 or one past the end gives undefined, and the name stays empty. For players, the call without
   * `this` goes to the imported function.
   */
  private ownInfo(entries: readonly Entry[], myRank: number): CmdPlayerSimpleInfo | null | undefined {
    return this.isOfServers ? entries[myRank - 1]?.info : ownInfo();
  }

  private get isOfServers(): boolean {
    return this.ranking.type === CmdRankType.SilkBossServer;
  }

  private showEntry(row: Component, { rank, info, score }: Entry): void {
    const { isOfServers } = this;
    showRank(row, rank);
    row.tm('lb_name').text = info?.name ?? '';
    row.tm('lb_score').text = BigNum.shortNumNew(score);
    const head = row.tm('com_head');
    // Set in both directions, because the same rows serve players, who have a portrait, and
    // servers, which don't.
    head.visible = !isOfServers;
    showAvatar(head, info, true, enumBattleType.silkDef);
  }
}

class ProxyTabSilkRankReward extends GameTabProxy<silkRankType> {
  override getUIClass = () => TabSilkRankReward;
  override getUrl = () => 'ui://丝绸之路/组件_丝绸之路_排行榜_奖励';
}

class TabSilkRankReward extends TabOfRankings<ProxyTabSilkRankReward> {
  /**
   * Covers both types, since the tab can open for either. `silkConfigRef` is needed for the
   * rewards of total damage.
   */
  override readonly tables = [
    'silkConfigRef',
    'silkRewardRankRef',
    'silkInterceptRankRef',
    'silkBossRankRef',
  ] as const;

  protected override showRanking(): void {
    const list = this.com.tm('list', List);
    list.init(undefined, (_index, row: Component, { place, rank, reward }: Prize) => {
      showRank(row, rank, 'lb_rank', place);
      showGoods(row.tm('list', List), reward);
    });
    list.update(this.ranking.prizes());
  }
}
