/*
 * Shows one ranking in a layout shared by many types, chosen by the type that the layer was opened
 * with. `init` picks the page and title, then either hands the component to `showGuilds` or calls
 * `load`, which waits for the data and fills the player's own line, the three leaders and the
 * list. The list calls `showRow` for its rows. In the guild boss ranking a successful like
 * requests the ranking again and runs `load` once more, so `load` must stay repeatable.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { CmdActivityTypeEnum, CmdRankType } from '#app/generated/enums';
import type { CmdRankDataInfo } from '#app/generated/messages';
import { openCardOnTap, showAvatar } from '#app/widgets/players/show-avatar';
import { rankText, showRank } from '#app/widgets/players/show-rank';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { extraOf } from './extra-of';
import { type PlayerRanking, playerRankingOf, type RankingRow, scoreText } from './player-ranking';
import { showGuilds } from './show-guilds';

/** List of a ranking. Open it with `showLayerRank`, which loads the data first. */
export class Rank extends GameLayerProxy<CmdRankType> {
  override getUIClass = () => LayerRank;
  override getUrl = () => 'ui://排行榜/组件_通用_排行榜';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override GetIsGameLayer = () => true;
  override getHasBackground = () => true;
}

const { SummonFeast, GuildBoss, Guild } = CmdRankType;
const { summonFeast: feastType } = CmdActivityTypeEnum;

/**
 * The values are page names in the layout, so they must match it exactly. Six camp towers share a
 * page. A type without an entry leaves the layout's page as it is.
 */
const pages: { readonly [type in CmdRankType]?: string } = {
  [CmdRankType.ClimbTowerRank]: '试练塔',
  [CmdRankType.TrialTowerRank]: '高级试练塔',
  [CmdRankType.campTowerWei]: '营塔',
  [CmdRankType.campTowerShu]: '营塔',
  [CmdRankType.campTowerWu]: '营塔',
  [CmdRankType.campTowerShen]: '营塔',
  [CmdRankType.campTowerMo]: '营塔',
  [CmdRankType.campTowerHun]: '营塔',
  [CmdRankType.MainChapterRank]: '远征',
  [CmdRankType.MonsterPowerRank]: '战力',
  [CmdRankType.PlatformCurrentRank]: '擂台',
  [CmdRankType.GHOUL]: '地宫',
  [Guild]: '联盟',
  [GuildBoss]: '联盟敌将',
  [SummonFeast]: '招募盛宴',
  [CmdRankType.YiLing]: '夷陵之战',
  [CmdRankType.QiQinQiZong]: '七擒七纵',
};

class LayerRank extends GameLayer<Rank> {
  override readonly tables = ['guildIconRef', 'climbTowerRef'] as const;

  private get type(): CmdRankType {
    return this.proxy.initParams;
  }

  override init(type: CmdRankType): void {
    const page = pages[type];
    if (page) this.com.setSelectedPage('类型', page);
    // The banquet's name changes each time.
    const feast = type === SummonFeast && DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(feastType);
    // For other types `feast` is `false`, so the title from the layout stays.
    if (feast) this.com.tm('title').text = FW.G_W(feast.name) + FW.G_W('榜');
    if (type === Guild) showGuilds(this.com);
    else void this.load();
  }

  private async load(): Promise<void> {
    const ranking = await playerRankingOf(this.type);
    // The layer may have been closed while the ranking was loading.
    if (!this.isValid) return;
    this.showOwn(ranking);
    // Place 1 is at index 0. With two entries, place 3 gets `undefined` and shows the placeholder
    // name.
    for (const place of [1, 2, 3]) this.showLeader(place, ranking.places[place - 1]?.entry);
    // The item must fit `showRow`, which uses the like button for the guild boss and the page
    // '显示类型' for the other types.
    const item = this.type === GuildBoss ? '联盟战绩_排行榜项' : '试练塔_排行榜项';
    const list = this.com.tm('list', List);
    list.initVirtualList(this, this.showRow, undefined, () => `ui://排行榜/${item}`);
    list.update(ranking.places);
  }

  /**
   * Name, avatar and level come from the cached player, not from the ranking, so they can be shown
   * for a player without a rank.
   */
  private showOwn({ myRank, myScore, own }: PlayerRanking): void {
    const { com, type } = this;
    const { avatarId, avatarFrameId, level, nickname } = DI.CacheMgr.getCmdPlayer()!;
    void com.tm('com_head4', ViewNewPlayerHeadItem).updateHead2(avatarId, avatarFrameId, level);
    com.tm('lb_name').text = nickname;
    com.tm('lb_rank').text = rankText(myRank);
    com.tm(type === GuildBoss || type === SummonFeast ? 'lb_score_1' : 'lb_score').text = myScore;
    if (type === GuildBoss) this.showLikes(com, own);
  }

  private showLeader(place: number, entry: CmdRankDataInfo | undefined): void {
    this.com.tm(`text_playerName${place}`).text = entry?.info?.name ?? FW.G_W('虚位以待');
    showAvatar(this.com.tm(`com_head${place}`), entry?.info);
    openCardOnTap(this.com.tm(`btn_head${place}`), entry?.info);
  }

  /**
   * A place may have no entry. The row then shows a tip with `limit`, or 0 if there is none, and
   * returns before the fields that need a player.
   */
  private showRow(_index: number, row: Component, { rank, entry, limit = 0 }: RankingRow): void {
    showRank(row, rank);
    // Set in both cases, because a virtual list reuses its rows and an empty place may get a row
    // that showed a player before.
    if (this.type !== GuildBoss) row.setSelectedPage('显示类型', entry ? '有' : '空');
    if (!entry) {
      row.tm('lb_tips', Label).setVar('num', limit).flushVars();
      return;
    }
    showAvatar(row.tm('head'), entry.info);
    row.tm('lb_name').text = entry.info?.name ?? '';
    row.tm('lb_score').text = scoreText(this.type, Number(entry.playerScore));
    if (this.type === GuildBoss) this.showLikes(row, entry);
  }

  /** Shows a player's likes, and a button to like him, which is disabled for the player himself. */
  private showLikes(
    com: Component,
    entry: { extInfo: string; info?: CmdRankDataInfo['info'] } | undefined,
  ): void {
    // `com` is either a list row or the whole layer, whose own line has a button of the same name.
    const key = com.tm('btn_like');
    const playerId = entry?.info?.id;
    // A missing id counts as the player's own, so an own line without data gets a grey button and
    // sends no request.
    const isOwn = !playerId || playerId === DI.CacheMgr.getCmdPlayer()?.playerId;
    key.tm('lb_like').text = String(extraOf(entry).likeSize ?? 0);
    key.grayed = isOwn;
    // The greyed button still has a handler, so that a tap on it can explain why nothing is sent.
    key.setClick(async () => {
      if (isOwn) {
        DI.showTipFW('不能点赞自己');
        return;
      }
      const { ModelGuild } = DI.ModelMgr;
      const bossRefId = ModelGuild.bossRankData?.bossRefId;
      // Without a boss id, or if the like is refused, the screen stays as it is.
      if (!bossRefId || !(await ModelGuild.CmdGuildBossRankLikePlayerReqMsg(playerId, bossRefId))) return;
      await ModelGuild.CmdGuildBossGetRankReqMsg(bossRefId);
      // The layer may have been closed during the two requests.
      if (this.isValid) await this.load();
    });
  }
}
