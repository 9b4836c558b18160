/*
 * Shows the ranking and its rewards on two pages that share one answer. `refresh` requests the
 * ranking when the window is entered and stores it; `showPage` then draws the selected page from
 * it, both after the answer and on a change of tab. The replay buttons fetch a player's battles
 * separately and pass them to the report window.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { CmdRankType } from '#app/generated/enums';
import type { CmdRankDataInfo, CmdRankInfoCSRspMsg } from '#app/generated/messages';
import type { RankReward } from '#app/ref/row-shapes';
import { tierOf } from '#app/utils/tier-of';
import { showGoods } from '#app/widgets/goods/show-goods';
import { showAvatar } from '#app/widgets/players/show-avatar';
import { rankText, showRank } from '#app/widgets/players/show-rank';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { Func } from '#framework/func';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Ranking by the damage of each player's best attack, and the rewards of its ranks. */
export class BossServerRank extends GameLayerProxy {
  override getUIClass = () => LayerBossServerRank;
  override getUrl = () => 'ui://全服Boss/组件_全服boss_排行榜';
}

const topRank = 50;
/**
 * Ranks 1 to 3 show a medal instead of text.
 */
const medals = 3;

class LayerBossServerRank extends GameLayer<BossServerRank> {
  override readonly tables = ['bossServerRankRef'] as const;
  override readonly closesForOthers = true;

  private _rankInfo: CmdRankInfoCSRspMsg | undefined;

  override init(): void {
    const { com } = this;
    // A virtual list reuses its rows, so `showEntry` has to set each part that differs between
    // entries, even if it is empty.
    com.tm('com_rank.list', List).initVirtualList(this, this.showEntry);
    com.tm('com_reward.list', List).initVirtualList(this, this.showBand);
    // Stays hidden until the answer arrives, so that no unfilled ranking shows.
    com.tm('com_rank').visible = false;
    com.tmc('页签').onChanged(() => this.showPage());
  }

  override enter(): void {
    void this.refresh();
  }

  private async refresh(): Promise<void> {
    const answer = await DI.ModelMgr.ModelChallenge.reqCSRankInfo(CmdRankType.bossServer, topRank);
    if (!answer || !this.isValid) return;
    this._rankInfo = answer;
    this.com.tm('com_rank').visible = true;
    this.showPage();
  }

  private showPage(): void {
    // The tab can change before the answer arrives. `refresh` calls this method again once it has.
    if (!this._rankInfo) return;
    // Index 0 is the ranking, any other index the rewards.
    if (this.com.tmc('页签').selectedIndex) this.showRewards(this._rankInfo);
    else this.showRanking(this._rankInfo);
  }

  // ---- Ranking

  private showRanking({ myRank, myScore, rankInfos }: CmdRankInfoCSRspMsg): void {
    const page = this.com.tm('com_rank');
    const own = DI.CacheMgr.getCmdPlayer();
    const row = page.tm('item_my', Component);
    showPlaceOf(row, myRank);
    row.tm('lb_name').text = (DI.ModelMgr.ModelServer.serverInfo?.name ?? '') + (own?.nickname ?? '');
    row.tm('lb_hurt').text = `${FW.G_W('伤害:')}${myScore ?? 0}`;
    void row
      .tm('com_head', ViewNewPlayerHeadItem)
      .updateHead2(own?.avatarId, own?.avatarFrameId, own?.level, own?.gender);
    row.tm('btn_replay').setClick(() => this.openBattles(own?.playerId ?? 0));
    page.setSelectedPage('排行', rankInfos.length > 0);
    page.tm('list', List).update(rankInfos);
  }

  private showEntry(index: number, row: Component, entry: CmdRankDataInfo): void {
    const { info, playerScore } = entry;
    // The place comes from the position in the list, so `rankInfos` has to be sorted by rank.
    showPlaceOf(row, index + 1);
    row.tm('lb_name').text = serverTag(entry) + (info?.name ?? '');
    row.tm('lb_hurt').text = `${FW.G_W('伤害:')}${playerScore ?? 0}`;
    showAvatar(row.tm('com_head'), info, true, enumBattleType.bossServer_1);
    row.tm('btn_replay').setClick(() => this.openBattles(info?.id ?? 0));
  }

  private async openBattles(playerId: Int64): Promise<void> {
    const answer = await DI.ModelMgr.ModelChallenge.reqCSBossServerReport(playerId);
    // The window may have closed while the request was running.
    if (!answer || !this.isValid) return;
    const battles = answer.tlCmdBossServerBattle;
    if (battles.length) DI.CtrlMgr.CtrlChallenge!.bossServerReport.load(battles);
    else DI.showTipFW('没有战斗记录');
  }

  // ---- Rewards

  private showRewards({ myRank }: CmdRankInfoCSRspMsg): void {
    const page = this.com.tm('com_reward');
    const bands = DI.Ref.RefMgrbossServerRankRef.getRefAll();
    // If no band fits the player's rank, the row shows the rewards of the last band.
    const own = tierOf(bands, myRank) ?? bands.at(-1);
    const row = page.tm('item_my', Component);
    showPlaceOf(row, myRank);
    showGoods(row.tm('list_reward', List), own?.reward);
    page.tm('list', List).update(bands);
  }

  private showBand(_index: number, row: Component, { min, max, reward }: RankReward): void {
    // A band for a single medal rank, such as 2 to 2, shows medal 2 and no text. A band from 4 to
    // 10 passes 0 as its rank and shows "4-10".
    const hasMedal = min === max && min <= medals;
    showRank(row, hasMedal ? min : 0, 'lb_rank', hasMedal ? '' : `${min}-${max}`);
    showGoods(row.tm('list_reward', List), reward);
  }
}

/** Ranks with a medal have no text. */
function showPlaceOf(row: Component, place: number): void {
  // Place 2 gets no text, and place 4 gets `rankText(4)`. The check for `place > 0` matters for
  // place 0, which has no medal and so needs its text.
  showRank(row, place, 'lb_rank', place > 0 && place <= medals ? '' : rankText(place));
}

/** Name of an entry's server: "[桃园结义]". Empty if the server is unknown. */
function serverTag({ extInfo }: CmdRankDataInfo): string {
  // `extInfo` holds JSON. If parsing gives `null`, the empty object keeps the destructuring from
  // throwing, and the server counts as unknown.
  const { serverId } = Func.getJsonDataByStr<{ serverId?: number } | null>(extInfo ?? '') ?? {};
  return serverId ? DI.ModelMgr.ModelServer.getServerName(serverId, '[{0}]') : '';
}
