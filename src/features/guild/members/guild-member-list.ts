/*
 * Shows the guild's roster together with the actions that the player's position allows. Asking and
 * showing are separate: `updateView` only sends the request, and `refreshInfo` takes the roster
 * from an event. It stores the roster in `cmdResult` and the player's entry in `myRow`, on which
 * the buttons, the rows and the questions depend. Recruiting, dissolving and leaving each ask for
 * confirmation before anything is sent.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import { CmdChatChannel, MemberType } from '#app/generated/enums';
import type { CmdGuildMemberListRspMsg, CmdGuildMemberRow } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { BigNum } from '#libutil/big-num';
import { escapeMarkup } from '#platform/text/markup';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { askToConfirm } from '../ask-to-confirm';
import { diamondIcon, guildSetting, priceOfTime } from '../settings';
import { showIdentity, showPresence } from './show-member';

/** List of the guild's members. */
export class GuildMemberList extends GameLayerProxy {
  override getUIClass = () => LayerGuildMemberList;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟成员01';
  override GetIsGameLayer = () => true;
}

class LayerGuildMemberList extends GameLayer<GuildMemberList> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildRef', 'guildAuthorityRef', 'guildConfigRef'] as const;

  /**
   * `undefined` until the first roster arrives. Until then a tap on the recruiting button does
   * nothing.
   */
  private cmdResult: CmdGuildMemberListRspMsg | undefined;
  /**
   * The same object as in the roster's `rows`, not a copy, which lets `updateRenderList` recognise
   * the own row by identity.
   */
  private myRow: CmdGuildMemberRow | undefined;

  override init(): void {
    const { com } = this;
    const { CtrlMgr } = DI;
    com.tm('list', List).initVirtualList(this, this.updateRenderList);
    com
      .tm('btn_help')
      .setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.lianmengchengyuanshuoming));
    com.tm('com_btn.btn_notice_employ').setClick(() => this.onClickNoticeEmploy());
    com.tm('com_btn.btn_apply_list').setClick(() => CtrlMgr.CtrlGuild!.GuildApplyList.load());
    com.tm('com_btn.btn_dissolve').setClick(() => this.onClickDissolve());
    com.tm('com_btn.btn_exit').setClick(() => this.onClickExit());
    // Both texts need the roster, so they stay blank until `refreshInfo` fills them.
    for (const name of ['lb_num', 'lb_deputy_leader']) com.tm(name).text = '';
    this.showRights();
  }

  override enter(): void {
    // The listeners are in place before the request at the end of this method, so that its answer
    // can't be missed.
    this.listen(DI.DIEvent, DIEventType.GUILD_CALL_REFRESH_MEM_LIST, this.updateView);
    this.listen(DI.DIEvent, DIEventType.GUILD_MENBER_INFO, this.refreshInfo);
    // The first notice of each day is free.
    this.whenDayBegins(this.updateView);
    showBadge(this, this.com.tm('com_btn.btn_apply_list'), RedDotType.RDGuildApply);
    this.updateView();
  }

  private updateView(): void {
    const guildId = DI.CacheMgr.getCmdPlayer()?.guildId;
    // The result of the call is ignored, because the roster is taken from the event
    // `GUILD_MENBER_INFO`. Without a guild nothing is sent.
    if (guildId) void DI.ModelMgr.ModelGuild.CmdGuildMemberListReqMsg(guildId);
  }

  private refreshInfo(roster: CmdGuildMemberListRspMsg): void {
    const { com } = this;
    const { guild, level, rows } = roster;
    this.cmdResult = roster;
    // Has to be set before `showRights` and the update of the list, since both read it. If the
    // roster lacks the player, it becomes `undefined` and no row counts as the player's own.
    this.myRow = rows.find(({ info }) => info?.id === DI.CacheMgr.getCmdPlayer()?.playerId);
    com.tm('lb_num').text = `${guild.memberCount}/${guild.maxCount}`;
    const deputies = rows.filter(({ type }) => type === MemberType.VICE_PRESIDENT).length;
    // The number of deputy places depends on the guild's level. With 2 deputies and 3 places the
    // label reads `2/3`, and a level without a row counts as 0 places.
    const places = DI.Ref.RefMgrguildRef.getRef('refId', level)?.vicePresident ?? 0;
    com.tm('lb_deputy_leader').text = `${deputies}/${places}`;
    this.showRights();
    com.tm('list', List).update(rows);
  }

  /** Shows the buttons that the player's position allows. None while it is unknown. */
  private showRights(): void {
    const rights = this.rightsOf(this.myRow?.type);
    const keys = {
      btn_notice_employ: rights?.recruit,
      btn_apply_list: rights?.apply,
      btn_dissolve: rights?.dissolve,
      btn_exit: rights?.quit,
    };
    // The comparison with 1 also turns a missing row of rights into `false`, so those buttons are
    // hidden as well.
    for (const [name, right] of Object.entries(keys)) this.com.tm(`com_btn.${name}`).visible = right === 1;
  }

  private rightsOf(position = 0) {
    return DI.Ref.RefMgrguildAuthorityRef.getRef('refId', position);
  }

  private updateRenderList(_index: number, row: Component, member: CmdGuildMemberRow): void {
    const { info, type, totalPrestige, todayPrestige, activeLevel, offlineTime } = member;
    showIdentity(row, info);
    showPresence(row, 'lb_time', offlineTime);
    row.tm('com_head').setClick(() => DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(info.id)));
    row.tm('lb_position').text = FW.G_W(this.rightsOf(type)?.name ?? '');
    row.tm('lb_contribution').text = BigNum.shortNumNew(totalPrestige);
    row.tm('lb_contribution_day').text = BigNum.shortNumNew(todayPrestige);
    row.tm('lb_active_lv').text = String(activeLevel);
    // Compares objects, not ids. This works because `refreshInfo` takes `myRow` from the same
    // `rows` that it gives to the list.
    const isOwn = member === this.myRow;
    row.setSelectedPage('自己', isOwn);
    const manage = row.tm('btn_setting');
    manage.visible = !isOwn && this.canManage(member);
    manage.setClick(() => DI.CtrlMgr.CtrlGuild!.GuildMemberManage.load(member));
  }

  private canManage(member: CmdGuildMemberRow): boolean {
    // Comes before the comparison of positions, which would refuse anyone ranking above the
    // player.
    if (DI.ModelMgr.ModelGuild.judgeCanImpeachLeader(member)) return true;
    const { myRow } = this;
    // A smaller `type` is the higher position. A player with 2 can manage a member with 3, but
    // neither another 2 nor a 1, and needs the right `memberSetting` besides.
    return !!myRow && myRow.type < member.type && this.rightsOf(myRow.type)?.memberSetting === 1;
  }

  // ---- Recruiting

  private onClickNoticeEmploy(): void {
    const { cmdResult } = this;
    if (!cmdResult) return;
    // Asks about the next notice: after 2 notices the question is for the 3rd and names its price.
    askToConfirm(noticeQuestion(cmdResult.recruitTimes + 1), async () => {
      const { CtrlChatNew } = DI.CtrlMgr;
      const isSent = await CtrlChatNew.SendGuildNoticeGuild(CmdChatChannel.World, cmdResult.guild.id);
      if (!isSent) return;
      DI.showTipFW('发布成功');
      // The next notice costs more.
      if (this.isValid) this.updateView();
    });
  }

  // ---- Leaving

  private async onClickDissolve(): Promise<void> {
    const isFirst = await this.isFirstExit();
    // Only `undefined` stops here. `false` is a proper answer and selects the hint about the
    // waiting time.
    if (isFirst === undefined) return;
    const hint = isFirst ? '（首次退出联盟可立即加入其他联盟）' : '（解散后60分钟内无法加入新联盟）';
    askToConfirm(`${FW.G_W('是否确定解散联盟')}\n${FW.G_W(hint)}`, () =>
      DI.ModelMgr.ModelGuild.CmdGuildDisbandReqMsg(),
    );
  }

  private async onClickExit(): Promise<void> {
    const isFirst = await this.isFirstExit();
    if (isFirst === undefined) return;
    // The dialog's text can contain markup, so the guild's name is escaped to appear literally.
    const name = escapeMarkup(this.cmdResult?.guild.name ?? '');
    const hint = isFirst ? '（首次退出联盟可立即加入其他联盟）' : '（退出后60分钟内无法加入新联盟）';
    askToConfirm(`${FW.G_W('是否确定退出联盟')}【${name}】\n${FW.G_W(hint)}`, () => {
      // Read when the player confirms, not when the question opens. If there is no guild by then,
      // nothing is sent.
      const guildId = DI.CacheMgr.getCmdPlayer()?.guildId;
      if (guildId) void DI.ModelMgr.ModelGuild.CmdGuildExitReqMsg(guildId);
    });
  }

  /** Returns whether the player has never left a guild, or `undefined` if that is unknown or the screen has closed. */
  private async isFirstExit(): Promise<boolean | undefined> {
    const answer = await DI.ModelMgr.ModelGuild.CmdGuildOutInfoReqMsg();
    // `times` of 0 gives `true` and 1 gives `false`. A closed screen gives `undefined` even if the
    // answer has arrived.
    return answer && this.isValid ? answer.times <= 0 : undefined;
  }
}

/** @param time - 1 for the first notice of the day */
function noticeQuestion(time: number): string {
  // For the first notice this is `false` at once, and the price table is read only from the 2nd
  // on.
  const price = time > 1 && priceOfTime(guildSetting('recruitConsume'), time);
  if (!price) return FW.G_W('是否确定发布招募公告\n（每日首次发布公告免费）');
  const number = `[color=#18bc1c]${price.number}[/color]`;
  return StringUtil.format(FW.G_W('是否花费{0}{1}确定发布招募公告'), diamondIcon, number);
}
