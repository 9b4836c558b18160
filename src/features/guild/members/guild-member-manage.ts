/*
 * Offers the actions on one member that the player's position allows. All buttons start hidden.
 * `enter` asks for the guild's data, and `refreshInfo` then weighs the player's position against
 * the member's to decide which buttons appear. Each action ends in `carryOut`, which supplies the
 * current guild id and closes the dialog on success, while impeaching first asks the player to
 * confirm the price.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { MemberType } from '#app/generated/enums';
import type { CmdGuildInfoRspMsg, CmdGuildMemberRow } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { askToConfirm } from '../ask-to-confirm';
import { diamondIcon, guildSetting } from '../settings';

const { PRESIDENT, VICE_PRESIDENT, MEMBER } = MemberType;

/** Dialog to manage a member: change the position, remove the member, or impeach the leader. */
export class GuildMemberManage extends GameLayerProxy<CmdGuildMemberRow> {
  override getUIClass = () => LayerGuildMemberManage;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟成员_成员管理';
}

class LayerGuildMemberManage extends GameLayer<GuildMemberManage> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildAuthorityRef', 'guildConfigRef'] as const;

  /**
   * The row given on opening. Nothing here replaces it, so its `type` is the position from that
   * moment.
   */
  private mem!: CmdGuildMemberRow;

  override init(mem: CmdGuildMemberRow): void {
    this.mem = mem;
    const { ModelGuild } = DI.ModelMgr;
    const { id } = mem.info;
    // Builds a click handler for a target position. Taking the deputy's post away is the same
    // request with `MEMBER`.
    const appoint = (type: MemberType) => () =>
      this.carryOut(guildId => ModelGuild.CmdGuildDelegatePositionReqMsg(id, guildId, type));
    this.keyOf('btn_exchange_leader').setClick(appoint(PRESIDENT));
    this.keyOf('btn_set_deputy_leader').setClick(appoint(VICE_PRESIDENT));
    this.keyOf('btn_cancel_deputy_leader').setClick(appoint(MEMBER));
    this.keyOf('btn_remove').setClick(() =>
      this.carryOut(guildId => ModelGuild.CmdGuildFireMemberReqMsg(id, guildId)),
    );
    this.keyOf('btn_impeach').setClick(() => this.impeach());
    // With nothing listed as shown, `noKeys` hides all the buttons until the player's position is
    // known.
    this.showButtons({});
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.GUILD_INFO, this.refreshInfo);
    void DI.ModelMgr.ModelGuild.CmdGuildInfoReqMsg();
  }

  /** All buttons are children of a component that is called like the first of them. */
  private keyOf(name: string) {
    return this.com.tm(`btn_exchange_leader.${name}`);
  }

  private refreshInfo({ self }: CmdGuildInfoRspMsg): void {
    // `self` is the position of the player, whereas `this.mem.type` is that of the member being
    // managed.
    const rights = DI.Ref.RefMgrguildAuthorityRef.getRef('refId', self);
    const { type } = this.mem;
    // The two deputy buttons need different values of `type`, so they never appear together.
    // Removing needs a member of lower rank, which is a greater `type`: a 2 can remove a 3 but not
    // another 2.
    this.showButtons({
      btn_exchange_leader: rights?.transferPresident === 1,
      btn_set_deputy_leader: rights?.appoint === 1 && type === MEMBER,
      btn_cancel_deputy_leader: rights?.appoint === 1 && type === VICE_PRESIDENT,
      btn_impeach: DI.ModelMgr.ModelGuild.judgeCanImpeachLeader(this.mem),
      btn_remove: rights?.fire === 1 && type > self,
    });
  }

  private showButtons(shown: Partial<Record<keyof typeof noKeys, boolean>>): void {
    // The later spread wins, so a button that `shown` leaves out gets `false` from `noKeys`.
    for (const [name, isShown] of Object.entries({ ...noKeys, ...shown })) this.keyOf(name).visible = isShown;
  }

  /** Closes the dialog if the server accepts the request. */
  private async carryOut(request: (guildId: number) => Promise<boolean>): Promise<void> {
    const guildId = DI.CacheMgr.getCmdPlayer()?.guildId;
    // Without a guild no request is sent. `isValid` is read after the answer, since the dialog may
    // have closed in the meantime.
    if (guildId && (await request(guildId)) && this.isValid) this.unload();
  }

  private impeach(): void {
    // The first entry is the price in the question. The request itself carries no amount.
    const [cost] = guildSetting('impeachConsume');
    const question = FW.G_W('是否消耗{0}{1}弹劾盟主？');
    // Impeaching takes no guild id, so the one from `carryOut` is dropped, but a player without a
    // guild still can't send it.
    askToConfirm(StringUtil.format(question, cost?.number ?? 0, diamondIcon), () =>
      this.carryOut(() => DI.ModelMgr.ModelGuild.CmdGuildImpeachReqMsg()),
    );
  }
}

/**
 * Its keys are also the names that `showButtons` accepts, so a new button has to be added here
 * first.
 */
const noKeys = {
  btn_exchange_leader: false,
  btn_set_deputy_leader: false,
  btn_cancel_deputy_leader: false,
  btn_impeach: false,
  btn_remove: false,
};
