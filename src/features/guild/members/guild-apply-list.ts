/*
 * Lists the applicants and sends the player's decision on each. `updateView` loads the rows, once
 * on opening and again when the callback given to `whenCounted` runs for the applications. Both
 * buttons of a row go through `answer`, which reloads the list itself only if the request doesn't
 * succeed.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { whenCounted } from '#app/game/red-dot/show-badge';
import { CmdApplyAction, CmdRedPointType } from '#app/generated/enums';
import type { CmdGuildApplyRow } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showIdentity, showPresence } from './show-member';

/** List of the players who have applied to join the guild. */
export class GuildApplyList extends GameLayerProxy {
  override getUIClass = () => LayerGuildApplyList;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟成员_申请列表';
}

class LayerGuildApplyList extends GameLayer<GuildApplyList> {
  override readonly closesForOthers = true;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.updateRenderList);
    whenCounted(this, CmdRedPointType.guild_apply, this.updateView);
    void this.updateView();
  }

  private async updateView(): Promise<void> {
    const { ModelGuild } = DI.ModelMgr;
    const answer = await ModelGuild.CmdGuildApplyListReqMsg(this.guildId);
    // A failed request leaves the rows and the empty label as they were.
    if (!answer || !this.isValid) return;
    this.com.tm('list', List).update(answer.rows.sort(ModelGuild.sortTimeBasic));
    // Set only after an answer, so a failed request isn't mistaken for a list without applicants.
    this.com.tm('lb_empty').visible = !answer.rows.length;
  }

  private get guildId(): number {
    // Gives 0 while the player is unknown or has no guild id.
    return DI.CacheMgr.getCmdPlayer()?.guildId ?? 0;
  }

  private updateRenderList(
    _index: number,
    row: Component,
    { info, fightPower, time }: CmdGuildApplyRow,
  ): void {
    showIdentity(row, info);
    // `time` is read as the second when the applicant left: 0 shows as online, and a value 600
    // below the server time shows as 600 seconds away.
    showPresence(row, 'lb_player_state', time);
    row.tm('lb_power').text = String(fightPower);
    row.tm('btn_agree').setClick(() => this.answer(info.id, CmdApplyAction.ALLOW));
    row.tm('btn_reject').setClick(() => this.answer(info.id, CmdApplyAction.REJECT));
  }

  /** The next applicant moves up after the answer. */
  private answer(applicant: number, action: CmdApplyAction): void {
    void this.decideOnce(async () => {
      const { ModelGuild } = DI.ModelMgr;
      const isDone = await ModelGuild.CmdGuildProcessApplyReqMsg(this.guildId, action, applicant);
      // Another member may have answered the application before.
      if (!isDone && this.isValid) await this.updateView();
    });
  }
}
