import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { FoundScreens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { ServerGroupType } from '#app/enum/server-group';
import { closeIfOpen } from '#app/utils/close-if-open';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { GuildMain } from './home/guild-main';
import { GuildJoinMain } from './joining/guild-join-main';
import { GuildApplyList } from './members/guild-apply-list';
import { GuildExpandMemCount } from './members/guild-expand-mem-count';
import { GuildJoinSetting } from './members/guild-join-setting';
import { GuildMemberList } from './members/guild-member-list';
import { GuildMemberManage } from './members/guild-member-manage';
import { GuildLog } from './profile/guild-log';
import { GuildModifyDeclaration } from './profile/guild-modify-declaration';
import { GuildModifyIcon } from './profile/guild-modify-icon';
import { GuildModifyName } from './profile/guild-modify-name';
import { GuildSendMail } from './profile/guild-send-mail';
import { phaseOf } from './war/phase';

/** Messages for players who are no longer in their guild, by the `type` of the departure. */
const departureTexts: Readonly<Record<number, string | undefined>> = {
  1: '您已经退出联盟！',
  2: '您已经被踢出联盟！',
  3: '联盟已经解散了！',
  4: '您已经不在联盟中！',
};
const left = 1;

/**
 * Controller of the guild. What members do together has folders of its own, whose `screens.ts` add screens and the
 * functions that open them.
 */
export class CtrlGuild extends CtrlBehavior {
  declare static readonly instance: CtrlGuild;

  readonly GuildJoinMain = this.createUI(GuildJoinMain);
  readonly GuildMain = this.createUI(GuildMain);
  readonly GuildJoinSetting = this.createUI(GuildJoinSetting);
  readonly GuildModifyDeclaration = this.createUI(GuildModifyDeclaration);
  readonly GuildModifyIcon = this.createUI(GuildModifyIcon);
  readonly GuildModifyName = this.createUI(GuildModifyName);
  readonly GuildSendMail = this.createUI(GuildSendMail);
  readonly GuildMemberList = this.createUI(GuildMemberList);
  readonly GuildApplyList = this.createUI(GuildApplyList);
  readonly GuildMemberManage = this.createUI(GuildMemberManage);
  readonly GuildExpandMemCount = this.createUI(GuildExpandMemCount);
  readonly GuildLog = this.createUI(GuildLog);

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(DI.DIEvent, DIEventType.GUILD_MEMBER_QUIT_BC, this.guildQuitCb);
    this.listen(DI.DIEvent, DIEventType.GUILD_PASS_APPLY_BC, this.onAdmitted);
  }

  /**
   * Closes all guild screens.
   *
   * @param join - opens the join screen
   */
  guildExit(join = false): void {
    if (!join) closeIfOpen(this.GuildJoinMain);
    else if (!this.GuildJoinMain.isLoad) this.GuildJoinMain.load();
    for (const screen of this.tmUI.values()) if (screen !== this.GuildJoinMain) closeIfOpen(screen);
  }

  guildQuitCb(departure?: { type: number }): void {
    if (!departure?.type) return;
    this.guildExit(departure.type === left);
    const words = departureTexts[departure.type];
    if (words) DI.showTipFW(words);
  }

  /** Called when a guild has accepted the player. Leads from the join screen to the guild. */
  private onAdmitted(): void {
    const name = DI.CacheMgr.getCmdPlayer()?.guildName ?? '';
    DI.showTip(StringUtil.format(FW.G_W('您已加入联盟【{0}】'), name));
    if (!this.GuildJoinMain.isLoad) return;
    this.GuildJoinMain.unload();
    this.GuildMain.load();
  }

  // ---- The guild war

  /** @param fromHome - closing the war screen leads back to the guild's main screen */
  openWarMain(fromHome = false): void {
    if (!DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.Guildwar)) return;
    this.callLogin(() => {
      void this.openWarMain2(fromHome);
      closeIfOpen(this.GuildMain);
    }, ServerGroupType.Guildwar);
  }

  /** Opens the map if the player's guild is fighting now, or else the screen for the time between battles. */
  async openWarMain2(fromHome = false): Promise<void> {
    const answer = await DI.ModelMgr.ModelGuildWar.CmdGuildwarInfoReqMsg();
    if (!answer) return;
    const { GuildWarMainOpen, GuildWarMainClose } = this;
    const isAtWar = answer.guildAttend && phaseOf(answer.serverGroupFunction?.status) === 'start';
    const [closed, opened] = isAtWar
      ? [GuildWarMainClose, GuildWarMainOpen]
      : [GuildWarMainOpen, GuildWarMainClose];
    closeIfOpen(closed);
    opened.load(fromHome);
  }

  /** @param logOut - also leaves the servers that fight the war */
  closeWarMain(logOut = true): void {
    closeIfOpen(this.GuildWarMainOpen);
    closeIfOpen(this.GuildWarMainClose);
    if (logOut) DI.ModelMgr.ModelGuildWar.callClose();
  }

  /** Logs the player in to a group of servers, and then calls back. */
  callLogin(callback: () => void, group: ServerGroupType): void {
    void DI.ModelMgr.ModelServer.checkAcross(callback, group);
  }
}

const screens: FoundScreens = import.meta.glob('./*/screens.ts', { eager: true, import: 'default' });
DI.CtrlMgr.initCtrl(CtrlGuild, screens);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlGuild: CtrlGuild;
  }
}
