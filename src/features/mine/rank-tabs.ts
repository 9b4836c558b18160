/*
 * Fills two tabs of the mine's ranking screen, one with the ranked entries and one with the
 * rewards for each range of ranks. The proxies name the tab class and its layout, and the tab's
 * `init` receives a `MineRanking` that selects the ranking. Both tabs hide the player's own row,
 * set up their list and then call `updateView`, which gets the ranking through `ask` and reveals
 * that row. Entries come from the server's answer, while reward tiers come from a reference table
 * and are listed without waiting for it.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { CmdRankType } from '#app/generated/enums';
import type { CmdRankDataInfo, CmdRankInfoCSRspMsg } from '#app/generated/messages';
import type { RankReward } from '#app/ref/row-shapes';
import { tierOf } from '#app/utils/tier-of';
import { showGoods } from '#app/widgets/goods/show-goods';
import { ownInfo, showAvatar } from '#app/widgets/players/show-avatar';
import { showRank, showRankRange } from '#app/widgets/players/show-rank';
import { Func } from '#framework/func';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Parameters of a ranking tab. */
export interface MineRanking {
  rankType: CmdRankType;
  /** Table with the rewards. */
  ref?: 'minePlayerRankRef' | 'mineGuildRankRef';
}

/** Returns the current ranking, or the cached one if the server doesn't answer. */
async function ask(type: CmdRankType): Promise<CmdRankInfoCSRspMsg | undefined> {
  const { ModelMine } = DI.ModelMgr;
  // The cache is read only after the request has ended without an answer, so the result is
  // undefined only if both sources have nothing.
  return (await ModelMine.CmdGetTargetRankInfoReqMsg(type)) ?? ModelMine.getCmdRankInfoCSRspMsg(type);
}

export class mineRank extends GameTabProxy<MineRanking> {
  override getUIClass = () => TabMineRank;
  override getUrl = () => 'ui://宝石矿场/组件_宝石矿场_排行榜';
}

/** Ranking of the players or guilds with the highest yield. */
class TabMineRank extends GameTab<mineRank> {
  private ranking!: MineRanking;

  override init(ranking: MineRanking): void {
    this.ranking = ranking;
    // The own row stays hidden until `updateView` has data for it, and remains so if there is
    // neither an answer nor a cached ranking.
    this.com.tm('com_own').visible = false;
    this.com.tm('list', List).initVirtualList(this, (index, row: Component, entry: CmdRankDataInfo) => {
      // List indexes start at 0 and ranks at 1, so the entry at index 0 is shown as rank 1.
      this.showEntry(row, index + 1, entry);
    });
    void this.updateView();
  }

  async updateView(): Promise<void> {
    const answer = await ask(this.ranking.rankType);
    // The tab may be closed while the request is running, so its components must not be touched
    // before this check.
    if (!answer || !this.isValid) return;
    this.com.tm('list', List).update(answer.rankInfos);
    const own = this.com.tm('com_own', Component);
    own.visible = true;
    own.setSelectedPage('我的排名', true);
    this.showEntry(own, answer.myRank, this.ownEntry(answer));
  }

  private ownEntry({ rankInfos, myRank, myScore }: CmdRankInfoCSRspMsg): Partial<CmdRankDataInfo> {
    // Rank 3 reads index 2. A rank of 0 reads index -1, which gives undefined, as does a rank
    // beyond the end of the list.
    const listed = rankInfos[myRank - 1];
    const own = DI.CacheMgr.getCmdPlayer();
    // A listed entry is copied with `myScore` as its score. If the player's data is missing too,
    // spreading undefined leaves just the score, and `showEntry` fills in the rest with fallbacks.
    if (listed || !own) return { ...listed, playerScore: myScore };
    const { guildId, guildName } = own;
    // In a guild ranking the player's guild takes the place of the player, with a placeholder name
    // if there is no guild.
    const info = this.isOfGuilds
      ? { id: guildId, name: guildName || FW.G_W('暂未加入联盟'), level: 0 }
      : ownInfo();
    // `showEntry` reads the guild name from JSON text, so the entry built here packs it in the
    // same form as the listed ones.
    const extInfo = JSON.stringify({ guildName });
    return { info: info as CmdRankDataInfo['info'], extInfo, playerScore: myScore };
  }

  private get isOfGuilds(): boolean {
    return this.ranking.rankType === CmdRankType.MineGuild;
  }

  /**
   * Serves both the list rows and the own row. The entry is partial because `ownEntry` may know
   * little more than the score.
   */
  private showEntry(
    row: Component,
    place: number,
    { info, extInfo, playerScore }: Partial<CmdRankDataInfo>,
  ): void {
    showRank(row, place);
    const { guildName } = Func.getJsonDataByStr<{ guildName?: string } | null>(extInfo ?? '') ?? {};
    row.tm('lb_name').text = info?.name ?? '';
    // With `||`, an empty guild name gets the placeholder as well, not just a missing one.
    row.tm('lb_guild').text = this.isOfGuilds ? '' : guildName || FW.G_W('暂未加入联盟');
    row.tm('lb_score').text = BigNum.shortNumNew(playerScore ?? 0);
    const head = row.tm('com_head');
    showAvatar(head, info, true, enumBattleType.mine_Def);
    // The entry stands for a guild here, not a player, so its head takes no clicks. This follows
    // `showAvatar` so that no handler set there remains.
    if (this.isOfGuilds) head.clearClick();
  }
}

export class mineRankReward extends GameTabProxy<MineRanking> {
  override getUIClass = () => TabMineRankReward;
  override getUrl = () => 'ui://宝石矿场/组件_宝石矿场_排行奖励';
}

/** Rewards for each rank. */
class TabMineRankReward extends GameTab<mineRankReward> {
  private ranking!: MineRanking;

  override init(ranking: MineRanking): void {
    this.ranking = ranking;
    this.com.tm('com_own').visible = false;
    const list = this.com.tm('list', List);
    list.initVirtualList(this, (_index, row: Component, tier: RankReward) => {
      showRankRange(row, tier);
      showGoods(row.tm('list', List), tier.reward);
    });
    list.update(this.tiers);
    void this.updateView();
  }

  private get tiers(): readonly RankReward[] {
    const { RefMgrminePlayerRankRef: players, RefMgrmineGuildRankRef: guilds } = DI.Ref;
    // Without a `ref` the player table is used; guild rewards need `mineGuildRankRef` to be passed
    // along with the guild rank type.
    return (this.ranking.ref === 'mineGuildRankRef' ? guilds : players).getRefAll();
  }

  /** Shows the player's own rank and its reward. */
  async updateView(): Promise<void> {
    const answer = await ask(this.ranking.rankType);
    if (!answer || !this.isValid) return;
    const { myRank } = answer;
    const own = this.com.tm('com_own', Component);
    // There may be no tier for the player's rank, in which case `showGoods` receives undefined.
    const tier = tierOf(this.tiers, myRank);
    own.visible = true;
    own.setSelectedPage('我的排名', true);
    showRank(own, myRank);
    showGoods(own.tm('list', List), tier?.reward);
  }
}
