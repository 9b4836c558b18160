/*
 * Shows the player's standing in the season and a list of opponents, and starts fights against
 * them. `enter` registers its listeners and then asks for the arena info; `show` redraws from
 * `ModelPvp.arenaInfo` when it returns, and the end of a battle or of the countdown asks again. A
 * timer runs down `second`, which blocks quick refreshes. Fights start in `challenge`, reached
 * directly from the free button or through the checks of `challengeWithTicket`.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CardView } from '#app/enum/card-view';
import { FormationType } from '#app/enum/formation';
import type { CmdPlatformPlayerVO } from '#app/generated/messages';
import { Figures } from '#app/unit-ani/figures';
import { TimeUtil } from '#app/utils/time-util';
import { editTeam } from '#app/widgets/heroes/edit-team';
import { rankText } from '#app/widgets/players/show-rank';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';
import { ProgressBoxes } from './progress-boxes';
import { buyTickets, fightsUntilSkipping, ownedTickets, showTickets, ticketId } from './tickets';

/** The player's rank, and the opponents that he can challenge. */
export class ArenaChallenge extends GameTabProxy {
  override getUIClass = () => TabArenaChallenge;
  override getUrl = () => 'ui://擂台/组件_擂台_挑战子界面';
}

/** Seconds between two refreshes of the opponents. */
const refreshCooldown = 5;

class TabArenaChallenge extends GameTab<ArenaChallenge> {
  /** Seconds until the opponents can be refreshed again. */
  private second = 0;
  private boxes!: ProgressBoxes;
  private readonly figures = new Figures();

  override init(): void {
    const { com } = this;
    const { CtrlMgr, ModelMgr } = DI;
    this.boxes = new ProgressBoxes(com);
    com.tm('list', List).initVirtualList(this, this.showTarget);
    ModelMgr.ModelBag.setResIcon(com.tm('icon'), ticketId(), false);
    com.tm('btn_record').setClick(() => CtrlMgr.CtrlArena!.openRecord());
    com.tm('btn_refresh').setClick(this.refresh, this);
    com.tm('checkBox', Toggle).setOn('changed', this.changeSkipping, this);
    com.tm('btn_format').setClick(() => editTeam(FormationType.main));
  }

  override enter(): void {
    const { DIEvent, ModelMgr } = DI;
    const ask = () => void ModelMgr.ModelPvp.cmdPlatformInfoReqMsg();
    this.listen(DIEvent, DIEventType.ARENA_INFO_RETURN, this.show);
    this.listen(DIEvent, DIEventType.ARENA_BATTLE_END, ask);
    this.toolSet.addTimer(1000, this.tick, this);
    showTickets(this, 'lb_cost');
    ask();
  }

  override release(): void {
    this.figures.clear();
  }

  private show(): void {
    const { com } = this;
    // The event reports that the info has arrived, so it is taken as present here.
    const info = DI.ModelMgr.ModelPvp.arenaInfo!;
    // A rank of -1 stands for a player without a rank and selects the other page of 上榜.
    const { rank = -1, points = 0, challengeCount = 0, target, endTime = 0, skipBattle = false } = info;
    com.tm('lb_rank').text = rankText(rank);
    com.setSelectedPage('上榜', rank !== -1);
    com.tm('lb_score').text = String(points);
    com.tm('lb_tims', Label).setVar('times', challengeCount).flushVars();
    com.tm('checkBox', Toggle).selected = skipBattle;
    com.tm('list', List).update(target);
    this.boxes.show(info);
    showTimeLeft(this, com.tm('lb_endTime'), endTime / 1000, {
      write: TimeUtil.timeSec2HMSStr22,
      // Asking again at the end lets `show` run once more and start a countdown from the new end
      // time.
      onEnd: () => DI.ModelMgr.ModelPvp.cmdPlatformInfoReqMsg(),
    });
    this.tick();
  }

  private tick(): void {
    // Stops at 0, which `refresh` reads as permission to ask again.
    if (this.second > 0) this.second--;
  }

  private refresh(): void {
    // With `second` at 3 the tip names 3 seconds and nothing is requested.
    if (this.second > 0) {
      DI.showTip(`${FW.G_W('刷新过快,请')}${this.second}${FW.G_W('秒再试')}`);
      return;
    }
    // Set before the request goes out, so a second press is refused even if the answer is slow.
    this.second = refreshCooldown;
    void DI.ModelMgr.ModelPvp.cmdPlatformTargetRefreshReqMsg();
  }

  private changeSkipping(): void {
    const box = this.com.tm('checkBox', Toggle);
    const { ModelPvp } = DI.ModelMgr;
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    const needed = fightsUntilSkipping();
    // Reaching the needed number is enough: if it were 10, a total of 10 would pass and 9 would
    // not. Missing info counts as 0 fights.
    if ((ModelPvp.arenaInfo?.totalChallengeCount ?? 0) >= needed) {
      void ModelPvp.cmdPlatformChangeSkipSettingReqMsg(box.selected);
      return;
    }
    // The toggle has already switched when this handler runs, so a refused change has to be undone
    // by hand.
    box.selected = false;
    DI.showTip(`${FW.G_W('挑战场次不足')}${needed}${FW.G_W(',无法跳过战斗')}`);
  }

  // ---- Opponents

  private showTarget(_index: number, row: Component, target: CmdPlatformPlayerVO): void {
    // Free fights are counted for the player, not for an opponent, so the rows switch between free
    // and ticket together.
    const isFree = (DI.ModelMgr.ModelPvp.arenaInfo?.freeCount ?? 0) > 0;
    row.tm('lb_name').text = target.nickname;
    row.tm('lb_score').text = String(target.points);
    row.tm('lb_power').text = BigNum.shortNum(target.guardPower);
    row.setSelectedPage('免费', isFree);
    this.figures.show(row.tm('pos', Component), target.bodyRefId);
    row.tm('btn_free').setClick(() => this.challenge(target));
    row.tm('btn_challenge').setClick(() => this.challengeWithTicket(target));
    row.tm('com_head').setClick(() => {
      DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
      void DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(target.playerId, CardView.arena));
    });
  }

  private challengeWithTicket(target: CmdPlatformPlayerVO): void {
    const { ModelHero } = DI.ModelMgr;
    const [mainTeam] = ModelHero.getTypes();
    // The team is tested before the tickets, so that a player who has nobody to fight with is not
    // sent to buy some.
    if (!ModelHero.getBattleInfosByType(mainTeam.refId).length) {
      DI.showTipFW('出战阵容不能为空');
    } else if (ownedTickets() <= 0) {
      DI.showTip(FW.G_W(DI.Ref.getItemNameById(ticketId())) + FW.G_W('不足'));
      buyTickets();
    } else {
      this.challenge(target);
    }
  }

  private challenge(target: CmdPlatformPlayerVO): void {
    // Opponents are drawn from a received info, so it exists by the time one of them can be
    // pressed.
    const { points } = DI.ModelMgr.ModelPvp.arenaInfo!;
    // The copy puts the arena points over the cached player and leaves the cache unchanged.
    const left = { ...DI.CacheMgr.getCmdPlayer()!, points };
    void DI.ModelMgr.ModelPvp.challengeReqMsg(target.playerId, target.rank, { left, right: target });
  }
}
