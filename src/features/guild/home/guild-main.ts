/*
 * Shows the state of the player's guild and leads to its other screens. Opening the screen, or a
 * refresh event, sends a request for the guild's data; the answer comes back as a `GUILD_INFO`
 * event, which fills the texts, the experience bar and the buttons that depend on rights. The last
 * answer is kept for click handlers that pass part of it on. The line about the guild war and the
 * badges are updated separately, each by events of its own.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { ShopPage2 } from '#app/enum/shop';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { lightBadges, watchBadges } from '#app/game/red-dot/show-badge';
import { CmdRankType } from '#app/generated/enums';
import type { CmdGuildInfoRspMsg, CmdServerGroupVO } from '#app/generated/messages';
import { ViewGuildItem } from '#app/widgets/players/view-guild-item';
import { DelayUtil } from '#framework/delay-util';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { frameWithBars } from '../between-bars';
import { warGroupId } from '../war/phase';
import { warLine } from './war-line';

/** Main screen of the player's guild, with buttons to everything that it does. */
export class GuildMain extends GameLayerProxy {
  override getUIClass = () => LayerGuildMain;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟主页';
  override getSortOrder = () => LayerOrder.Main;
  override GetIsGameLayer = () => true;
}

/**
 * The keys are names of buttons in the layout, the values the kind of badge each one carries. The
 * same table serves to light the badges and to choose which changes to watch.
 */
const badges = {
  btn_active: RedDotType.RDGuildActive,
  btn_skill: RedDotType.RDGuildSkill,
  btn_enemy: RedDotType.RDGuildBoss,
  btn_donate: RedDotType.RDGuildDonate,
  btn_list: RedDotType.RDGuildApply,
  btn_war: RedDotType.RDGuildWarAll,
};

class LayerGuildMain extends GameLayer<GuildMain> {
  override readonly tables = [
    'guildRef',
    'guildAuthorityRef',
    'guildIconRef',
    'guildwarStatusRef',
    'serverGroupFunctionRef',
  ] as const;

  /**
   * Undefined until the first answer arrives. Click handlers read it at the time of the click, so
   * they pass on the latest data.
   */
  private info: CmdGuildInfoRspMsg | undefined;

  override init(): void {
    this.com.tm('list_declaration', List).init(undefined, (_index, sheet: Component, declaration: string) => {
      sheet.tm('lb_declaration').text = declaration;
    });
    this.setUpButtons();
    // Blanks the texts of the layout, so that nothing false is shown until the answer arrives.
    for (const name of ['lb_name', 'lb_leader', 'lb_num', 'lb_lv', 'lb_exp', 'btn_war.lb_tip']) {
      this.com.tm(name).text = '';
    }
    // Position 0 has no rights, so the leader's buttons stay off until the real position is known.
    this.showRights(0);
  }

  private setUpButtons(): void {
    const { com } = this;
    const { CtrlMgr } = DI;
    const guild = CtrlMgr.CtrlGuild!;
    com.tm('btn_modify_name').setClick(() => guild.GuildModifyName.load());
    com.tm('btn_modify_icon').setClick(() => guild.GuildModifyIcon.load());
    com
      .tm('btn_modify_declaration')
      .setClick(() => guild.GuildModifyDeclaration.load(this.info?.guild.declaration));
    com.tm('btn_list').setClick(() => guild.GuildMemberList.load());
    com.tm('btn_active').setClick(() => guild.GuildActive.load());
    com.tm('btn_donate').setClick(() => guild.GuildDonate.load());
    com.tm('btn_skill').setClick(() => guild.GuildSkill.load());
    // `true` makes the war screen lead back here when it is closed, which is needed because
    // opening it closes this screen.
    com.tm('btn_war').setClick(() => guild.openWarMain(true));
    com.tm('btn_enemy').setClick(() => this.openBoss());
    com
      .tm('btn_shop')
      .setClick(() => CtrlMgr.getCtrlShop(shop => shop.showLayerShopMain(ShopPage2.LianMeng)));
    com.tm('btn_trail').setClick(() => DI.showTipFW('功能开发中'));
    com.tm('btn_log').setClick(() => guild.GuildLog.load());
    com.tm('btn_email').setClick(() => guild.GuildSendMail.load());
    com.tm('btn_setting_join').setClick(() => guild.GuildJoinSetting.load());
    com
      .tm('btn_rank')
      .setClick(() => CtrlMgr.getCtrlRank(ranks => ranks.showLayerRank(CmdRankType.Guild, true)));
    // The dialog gets the player's position, or undefined if it is opened before the guild's data
    // has arrived.
    com.tm('btn_expand_num').setClick(() => guild.GuildExpandMemCount.load(this.info?.self));
  }

  /** Opens the boss screen, or returns to a running battle. */
  private openBoss(): void {
    const { ModelGuild, ModelTask } = DI.ModelMgr;
    // The check for an unlocked function comes first, so a player without access gets no further,
    // even to a battle.
    if (!ModelTask.checkOpen(eCARD_FUNCTION_TYPE.GUILD_BOSS)) return;
    if (DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(ModelGuild.NowFightStageId, true)) return;
    DI.CtrlMgr.CtrlGuild!.GuildBossMain.load();
  }

  override enter(): void {
    frameWithBars(this);
    const { DIEvent } = DI;
    this.listen(DIEvent, DIEventType.GUILD_CALL_REFRESH_MAIN, this.updateView);
    this.listen(DIEvent, DIEventType.GUILD_INFO, this.refreshInfo);
    this.listen(DIEvent, DIEventType.GOTO_AUTOBATTLE, () => this.unload());
    this.listen(DI.CacheMgr.changed, 'CmdServerGroupVO', this.onServerGroup);
    // The line can say "tomorrow", which becomes wrong at midnight, so it is worked out again when
    // a day begins.
    this.whenDayBegins(this.showWarLine);
    // Changes go through a delayed call under one key instead of redrawing the badges directly.
    watchBadges(this, Object.values(badges), () =>
      DelayUtil.addDelayCallFunc(this.refreshBadges, 'refreshRd', this),
    );
    // The watcher reacts to later changes, so the present state has to be shown once here.
    lightBadges(this.com, badges);
    this.updateView();
    void this.showWarLine();
  }

  private refreshBadges(): void {
    lightBadges(this.com, badges);
  }

  private updateView(): void {
    // Without a guild there is nothing to ask for. This can happen when a refresh event arrives
    // after the player has lost the guild.
    if (!DI.CacheMgr.getCmdPlayer()?.guildId) return;
    DI.ModelMgr.ModelGuild.lastSearchGuild = '';
    void DI.ModelMgr.ModelGuild.CmdGuildInfoReqMsg();
  }

  private refreshInfo(info: CmdGuildInfoRspMsg): void {
    this.info = info;
    const { com } = this;
    const { guild, self } = info;
    com.tm('lb_name').text = guild.name;
    com.tm('com_icon', ViewGuildItem).updateByRefId(guild.headRefId);
    com.tm('lb_leader').text = guild.presidentName;
    com.tm('lb_num').text = `${guild.memberCount}/${guild.maxCount}`;
    com.tm('lb_lv').text = String(guild.level);
    // The declaration is the only item of its list, so it is passed as an array of one.
    com.tm('list_declaration', List).update([guild.declaration]);
    this.showGrowth(guild.level, guild.exp);
    this.showRights(self);
  }

  /** @param position - 0 while it is unknown, which gives no rights */
  private showRights(position: number): void {
    // A position without a row in the table gives undefined, and each comparison with 1 then
    // yields false. Buttons that edit the profile disappear, while those for mail and admission
    // stay in view but are disabled.
    const { com } = this;
    const rights = DI.Ref.RefMgrguildAuthorityRef.getRef('refId', position);
    com.tm('btn_modify_name').visible = rights?.nameAlter === 1;
    com.tm('btn_modify_icon').visible = rights?.head === 1;
    com.tm('btn_modify_declaration').visible = rights?.notice === 1;
    com.tm('btn_email').enabled = rights?.mail === 1;
    com.tm('btn_setting_join').enabled = rights?.apply === 1;
  }

  private showGrowth(level: number, exp: number): void {
    // The highest level has no needed experience, so the text says so and the bar is drawn full as
    // 1 of 1. At a level that needs 800, an experience of 200 gives "200/800" and a bar filled to
    // a quarter.
    const needed = DI.Ref.RefMgrguildRef.getRef('refId', level)?.needExp;
    this.com.tm('lb_exp').text = needed ? `${exp}/${needed}` : FW.G_W('已到达最大等级');
    const bar = this.com.tm('bar_exp', ProgressBar);
    bar.max = needed ?? 1;
    bar.value = needed ? exp : 1;
  }

  private onServerGroup({ type }: CmdServerGroupVO): void {
    // Server groups of other functions change too; only the group of the guild war affects the
    // line.
    if (type === warGroupId()) void this.showWarLine();
  }

  private async showWarLine(): Promise<void> {
    const line = await warLine();
    // The line may need an answer from the server, and the screen can be closed meanwhile.
    // Undefined keeps the old text, whereas an empty string would clear it.
    if (line !== undefined && this.isValid) this.com.tm('btn_war.lb_tip').text = line;
  }
}
