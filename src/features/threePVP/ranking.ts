/*
 * Builds the ranking layer and its two tabs. The layer passes the proxies of both tabs to
 * showPages, and each proxy names the class and the URL of its tab. The first tab requests the
 * teams from the server and fills its list when the answer arrives. The second needs no request:
 * it reads the reward tiers from the reference table and the player's rank from Model3v3. Both the
 * tier list and the player's own row are drawn by showTier.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { showPages } from '#app/game/festival/show-pages';
import type { CmdThreeVThreePlayerInfo, CmdThreeVThreeRankInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { showGoods } from '#app/widgets/goods/show-goods';
import { medals, rankText, showRank, showRankRange } from '#app/widgets/players/show-rank';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showMemberHead, write, writePower } from './members';

/**
 * Sent along with the request; the tab itself shows whatever number of teams the answer holds.
 */
const teamsShown = 50;

/** Ranking of the teams of all servers. */
class Proxy3v3Rank extends GameTabProxy {
  override getUIClass = () => Tab3v3Rank;
  override getUrl = () => 'ui://三V三对抗赛/组件_3v3_排行_排行榜';
}

class Tab3v3Rank extends GameTab<Proxy3v3Rank> {
  override readonly tables = ['ornamentRef'] as const;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showTeam);
    void this.load();
  }

  private async load(): Promise<void> {
    const answer = await DI.ModelMgr.Model3v3.cmdThreeVThreeRankCSReqMsg(teamsShown);
    // The tab may have gone while the request was under way, so its components are touched only
    // after this check.
    if (!this.isValid) return;
    // A request without an answer is shown like an empty ranking.
    const teams = answer?.rankInfos ?? [];
    this.com.setSelectedPage('isRecore', teams.length > 0);
    this.com.tm('list', List).update(teams);
  }

  private showTeam(_index: number, row: Component, { rank, teamInfo }: CmdThreeVThreeRankInfo): void {
    // Rank 1 selects index 0, and all ranks beyond the medals share the index `medals`.
    row.setSelectedIndex('rank', Math.min(rank - 1, medals));
    row.tm('lb_rank').text = String(rank);
    row.tm('lb_name').text = teamInfo.teamName;
    row.tm('lb_power').text = writePower(teamInfo.totalPower);
    row.tm('lb_score').text = write('积分:{0}', BigNum.shortNumNew(teamInfo.score));
    const heads = row.tm('list', List);
    // Each row contains a list of its own, which needs its renderer before it gets the members.
    heads.init(undefined, (_at, cell: Component, member: CmdThreeVThreePlayerInfo) =>
      showMemberHead(cell.tm('com_head'), member),
    );
    heads.update(teamInfo.memberList);
  }
}

type Tier = RefRow<'threeVThreeRankRewardRef'>;

/** Rewards for all ranks, and for the player's own. */
class Proxy3v3RankReward extends GameTabProxy {
  override getUIClass = () => Tab3v3RankReward;
  override getUrl = () => 'ui://三V三对抗赛/组件_3v3_排行_排行奖励';
}

class Tab3v3RankReward extends GameTab<Proxy3v3RankReward> {
  override readonly tables = ['threeVThreeRankRewardRef'] as const;

  override init(): void {
    const { Model3v3 } = DI.ModelMgr;
    const list = this.com.tm('list', List);
    list.initVirtualList(this, (_index, row: Component, tier: Tier) => showTier(row, tier));
    list.update(DI.Ref.RefMgrthreeVThreeRankRewardRef.getRefAll());
    // A player without a team gets -1, which also goes into the search for a tier.
    const rank = Model3v3.myTeam?.rank ?? -1;
    const tier = Model3v3.getMyRankReward(rank);
    const own = this.com.tm('myCom', Component);
    // The rows of the list don't get this page, just the player's own row.
    own.setSelectedPage('我的排名', true);
    this.com.tm('lb_rank').text = rankText(rank, '第{0}名');
    if (tier) {
      showTier(own, tier);
    } else {
      // Without a tier there is no range to show, so the row gets the text 无 and no goods.
      showRank(own, -1, 'text_rank', FW.G_W('无'));
      showGoods(own.tm('list', List));
    }
  }
}

function showTier(row: Component, tier: Tier): void {
  showRankRange(row, tier, 'text_rank');
  showGoods(row.tm('list', List), tier.reward);
}

/** Ranking and its rewards. */
export class Proxy3v3RankMain extends GameLayerProxy {
  override getUIClass = () => Layer3v3RankMain;
  override getUrl = () => 'ui://三V三对抗赛/组件_3v3_排行';
}

class Layer3v3RankMain extends GameLayer<Proxy3v3RankMain> {
  override readonly closesForOthers = true;

  override init(): void {
    showPages(this, '分页', [
      { name: '排行榜', key: '排行榜', tab: Proxy3v3Rank },
      { name: '排行奖励', key: '排行奖励', tab: Proxy3v3RankReward },
    ]);
  }
}
