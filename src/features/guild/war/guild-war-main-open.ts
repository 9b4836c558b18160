/*
 * Draws the map of a running guild war and keeps it current. The camp button and three war events
 * all lead to `request`, which loads the war info for the side that `mapMy` selects. The update
 * methods take no data as parameters but read `WarInfoCs` from the model, so they depend on that
 * request having succeeded. The ranking takes a separate way: `updateView` asks for it and
 * RANK_UPDATE delivers it. If the info can't be loaded, the controller closes the war screen.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { CmdRankType } from '#app/generated/enums';
import type { CmdGuildwarPlayerItem, CmdRankDataInfo } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { DelayUtil } from '#framework/delay-util';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { isDecided } from './phase';
import { leaveWar, setUpButtons, showWarBadges } from './screen-buttons';
import { attacksLeft, highestGrade } from './settings';
import { pagesOf, showPage } from './show-front';

/**
 * Map of the guild war while the player's guild is fighting. Opens with whether the player comes from the guild's main
 * screen.
 */
export class GuildWarMainOpen extends GameLayerProxy<boolean> {
  override getUIClass = () => LayerGuildWarMainOpen;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟争霸_开启';
  override GetIsGameLayer = () => true;
}

class LayerGuildWarMainOpen extends GameLayer<GuildWarMainOpen> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildwarGradeRef', 'guildwarConfigRef'] as const;

  /** Whether the map shows the strongholds of the player's own guild. */
  private mapMy = false;

  override init(fromHome: boolean): void {
    const { com } = this;
    setUpButtons(this, fromHome, {
      btn_rank: 'GuildWarDamageRank',
      btn_challenge_info: 'GuildWarChallengeInfo',
      btn_attack_log: 'GuildWarAttackLog',
      btn_reward: 'GuildWarRewardPreview',
    });
    com.tm('btn_change_camp').setClick(() => {
      // Has to change before the request, which reads it to choose the side.
      this.mapMy = !this.mapMy;
      void this.request();
    });
    com.tm('list_map', List).initVirtualList(this, this.showPage);
    com.tm('list_rank', List).initVirtualList(this, showHero);
    // Blanks the labels so that no text from the layout shows before the first answer.
    for (const name of [
      'lb_guild_name_1',
      'lb_guild_name_2',
      'lb_star_1',
      'lb_star_2',
      'lb_buff',
      'lb_tip',
    ]) {
      com.tm2(name).text = '';
    }
    // Follows the blanking, because it writes `lb_tip` itself.
    this.updateTime();
  }

  override enter(): void {
    const { DIEvent } = DI;
    for (const event of [
      DIEventType.GUILD_WAR_PLAYER_BC,
      DIEventType.GUILD_WAR_CLOSE_CACHE,
      DIEventType.GUILD_WAR_CHALLENGE_STATUS,
    ] as const) {
      // The three events share the key `delayRequest` and go through a delay instead of sending a
      // request directly.
      this.listen(DIEvent, event, () => DelayUtil.addDelayCallFunc(this.request, 'delayRequest', this));
    }
    this.listen(DIEvent, DIEventType.GUILD_WAR_NORMAL_CACHE, this.backToNromal);
    this.listen(DIEvent, DIEventType.RANK_UPDATE, this.updateRank);
    showWarBadges(this);
    const badge = [RedDotType.RDGuildWarChallengeCount];
    watchBadges(this, badge, () =>
      this.com.setSelectedPage('挑战次数红点', DI.ModelMgr.ModelRedDot.getIsActive(badge)),
    );
    // The timer refreshes just the countdown and the tip; the map changes only through `request`.
    this.toolSet.addTimer(200, this.updateTime, this);
    void this.request();
  }

  override release(): void {
    leaveWar();
  }

  private async request(): Promise<void> {
    // Needed before sending, since the delayed call can come after the layer has closed. The
    // second test covers closing during the request.
    if (!this.isValid) return;
    // The parameter is true for the other guild, hence the negation.
    const answer = await DI.ModelMgr.ModelGuildWar.CmdGuildwarInfoCSReqMsg(!this.mapMy);
    if (!this.isValid) return;
    // The answer serves only as a sign of success; `updateView` takes the data from the model.
    if (answer) this.updateView();
    else DI.CtrlMgr.CtrlGuild!.closeWarMain();
  }

  private updateView(): void {
    const { com } = this;
    const { ModelGuildWar } = DI.ModelMgr;
    const { myGuild, targetGuild, serverGroupFunction } = ModelGuildWar.WarInfoCs!;
    for (const [at, { guildName, star }] of [myGuild, targetGuild].entries()) {
      com.tm2(`lb_guild_name_${at + 1}`).text = guildName;
      com.tm2(`lb_star_${at + 1}`).text = String(star);
    }
    // The sign is -1, 0 or 1, and adding 1 turns it into an index. With 12 stars against 9 the
    // sign is 1, so index 2 gives 左边胜; equal stars give index 1, 平手.
    const lead = Math.sign(myGuild.star - targetGuild.star);
    const result = ['右边胜', '平手', '左边胜'][lead + 1];
    // A lead in stars doesn't count as a result before the war is decided, so until then the page
    // is 战斗中.
    com.setSelectedPage('战斗结果', isDecided(serverGroupFunction.status) ? result : '战斗中');
    // The bonus shown belongs to the guild whose strongholds are on the map, so it changes with
    // the camp button.
    const { grade } = this.mapMy ? myGuild : targetGuild;
    com.tm('lb_buff').text = StringUtil.format(FW.G_W('当前增益效果加成: {0}'), `${grade}/${highestGrade()}`);
    this.updateTime();
    void ModelGuildWar.CmdGetTargetRankInfoReqMsg(CmdRankType.GuildwarCS);
    this.updateMap();
  }

  private updateTime(): void {
    const { com } = this;
    const info = DI.ModelMgr.ModelGuildWar.WarInfoCs;
    const isOver = !info || isDecided(info.serverGroupFunction.status);
    // Computed afresh from the server time, so irregular ticks don't add up to an error. With an
    // end at 1000 and a server time of 940, 60 seconds are left; at 1010 the result is 0, not -10.
    const left = isOver ? 0 : Math.max(info.endTime - DI.ModelMgr.ModelTime.serverTime, 0);
    com.tm('lb_time').text = TimeUtil.timeSec2HMSStr4(left);
    // Zero covers a war that is decided, one whose time has run out and the lack of any info; all
    // three show 活动已结束.
    com.tm('lb_tip').text = left
      ? StringUtil.format(FW.G_W('挑战次数:{0}'), attacksLeft(info?.myPlayer).text)
      : FW.G_W('活动已结束');
  }

  private updateMap(): void {
    const { com, mapMy } = this;
    com.setSelectedPage('阵地', mapMy ? '己方' : '敌方');
    const strongholds = DI.ModelMgr.ModelGuildWar.WarInfoCs!.targetItems;
    // Sorts in place, strongest first. This has to happen before `pagesOf` divides the strongholds
    // into pages.
    strongholds.sort((one, other) => other.power - one.power);
    com.tm('list_map', List).update(pagesOf(strongholds));
  }

  private showPage(index: number, page: Component, strongholds: readonly CmdGuildwarPlayerItem[]): void {
    const isLast = index === this.com.tm('list_map', List).numItems - 1;
    // This calls the imported function of the same name, not the method itself.
    showPage(page, strongholds, { index, isLast, isOwn: this.mapMy });
  }

  private updateRank(type: CmdRankType, { rankInfos }: { rankInfos: readonly CmdRankDataInfo[] }): void {
    // The event also reports which ranking it brings, and other types must not overwrite this
    // list.
    if (type === CmdRankType.GuildwarCS) this.com.tm('list_rank', List).update(rankInfos);
  }

  /** Called when the war is over. */
  private backToNromal(): void {
    DI.CtrlMgr.CtrlGuild!.openWarMain2();
    DI.showTipFW('联盟争霸活动未开启');
  }
}

function showHero(index: number, row: Component, { info }: CmdRankDataInfo): void {
  // The index starts at 0 for the first place and selects the page by position, not by name.
  row.setSelectedIndex('名次', index);
  row.tm('lb_name').text = info?.name ?? '';
}
