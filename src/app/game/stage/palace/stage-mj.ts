/*
 * Shows the next palace floor and lets the player fight it, sweep the floor before it, or open
 * rewards, help, shop and ranking. `enter` subscribes to events first and then requests the palace
 * info, whose arrival as `MOJING_INFO_RETURN` draws the view. The click handlers read floor and
 * counts from the model at the moment of the tap, so they don't depend on what was last drawn.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskType } from '#app/enum/campaign';
import { heroFormationType } from '#app/enum/formation';
import { NormalInfoType } from '#app/enum/help-text';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { CmdRankType } from '#app/generated/enums';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { ChainedStage } from '../progress/stage-chain';

/** Screen of the underground palace, above the marching team. */
export class StageMJ extends GameLayerProxy {
  override getUIClass = () => LayerStageMJ;
  override getUrl = () => 'ui://摸金校尉/组件_摸金校尉_战斗';
  override getSortOrder = () => LayerOrder.Main;
  override getIsRedsident = () => true;
}

class LayerStageMJ extends GameLayer<StageMJ> {
  /** Whether the screen was just opened. A running battle is then shown again, but only once. */
  private isArriving = false;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    DI.CtrlMgr.CtrlMainUI.setTopUIVisible(true);
  }

  override init(): void {
    const { com } = this;
    const { CtrlMgr } = DI;
    com.tm('btn_challenge').setClick(this.onChallenge, this);
    com.tm('btn_swap').setClick(this.onSweep, this);
    com.tm('btn_reward').setClick(this.onReward, this);
    com.tm('btn_help').setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.mojinxiaowei));
    com.tm('btn_shop').setClick(() => {
      void CtrlMgr.getCtrlGameCopy(copies => copies.gameCopyExpeditionShop.load('ghoul'));
    });
    com.tm('btn_rank').setClick(() => {
      void CtrlMgr.getCtrlRank(rank => rank.showLayerRank(CmdRankType.GHOUL));
    });
  }

  override enter(): void {
    const { DIEvent } = DI;
    // Set before the info is requested, because the first `updateView` with a floor uses it up.
    this.isArriving = true;
    this.listen(DIEvent, DIEventType.MOJING_INFO_RETURN, this.updateView);
    this.listen(DIEvent, DIEventType.MOJIN_TASKTAKE_REWARDRSP, this.updateBtnReward);
    this.listen(DIEvent, DIEventType.GOTO_AUTOBATTLE, this.unload);
    this.listen(DIEvent, DIEventType.MAP_CHANGE_TO_GRASS, this.unload);
    this.listen(DIEvent, DIEventType.GOTO_CITY, this.unload);
    watchBadges(this, [RedDotType.RDGhoulTask0], this.updateBtnReward);
    this.listen(DIEvent, DIEventType.TASK_HAS_PAYIINFO_RETURN, this.updateBtnReward);
    // Draws the badge from what the model already knows; the events above correct it later.
    this.updateBtnReward();
    // Rewards of the pass have no badge of their own, so request the tasks.
    void DI.ModelMgr.ModelStage.requestCmdTaskList([TaskType.DG_1, TaskType.DG_2]);
    const ask = () => DI.ModelMgr.ModelStage.cmdCommonTrialInfoReqMsg();
    void ask();
    // The daily sweeps are renewed on the server, so a screen left open over the change of day has
    // to ask again.
    this.whenDayBegins(ask);
  }

  private get floor(): ChainedStage | undefined {
    return DI.ModelMgr.ModelStage.getCurrentFloor();
  }

  private updateView(): void {
    const { com, floor } = this;
    // Leaves `isArriving` set, so the check for a running battle waits until a floor is known.
    if (!floor) return;
    const { dg_times } = DI.ModelMgr.ModelStage;
    const { stageName, preStage, stageRefId } = floor.ref;
    const sweep = com.tm('btn_swap');
    // The first floor has no `preStage`, so there is nothing to sweep yet.
    sweep.visible = !!preStage;
    sweep.tm('title').text = `${FW.G_W('次数')}:${dg_times}`;
    sweep.setSelectedPage('红点', dg_times > 0 && !!preStage);
    const challenge = com.tm('btn_challenge');
    challenge.text = stageName;
    // Only the first floor puts a badge on this button. From the second floor on, the sweep button
    // carries it while sweeps are left.
    challenge.setSelectedIndex('红点', preStage ? 0 : 1);
    if (this.isArriving) DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(stageRefId, true);
    // Cleared even if no battle was found. Later info events would otherwise pull the player into
    // a battle while he is using this screen.
    this.isArriving = false;
  }

  private updateBtnReward(): void {
    const { ModelRedDot, ModelStage } = DI.ModelMgr;
    // The badge system covers only the free rewards, so those of the pass are checked separately.
    const isWaiting =
      ModelRedDot.getIsActive([RedDotType.RDGhoulTask0]) || ModelStage.hasPassReward(TaskType.DG_2);
    this.com.tm('btn_reward').setSelectedPage('红点', isWaiting);
  }

  // ---- Next floor

  private onChallenge(): void {
    const { floor } = this;
    if (!floor) return;
    // A floor without `playerLevel` demands no level. A missing player record counts as level 0
    // below and fails any higher demand.
    const { playerLevel = 0, stageRefId } = floor.ref;
    // `index` counts from 0. With three floors won, the next one has index 3, and 3 > 3 is false.
    // With all 240 won, the floor stays at index 239, and 240 > 239 gives the tip.
    if (DI.ModelMgr.ModelStage.passedFloors > floor.index) {
      DI.showTipFW('已通关地宫所有楼层');
    } else if ((DI.CacheMgr.getCmdPlayer()?.level ?? 0) < playerLevel) {
      DI.showTip(FW.G_W('需要玩家等级达到):') + playerLevel);
    } else if (!DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(stageRefId, true)) {
      // Reached only if no battle is running on this floor; the check above shows a running one
      // instead of starting a second. The new battle begins in the callback, once the team is
      // lined up.
      lineUpToFight(this, { refId: heroFormationType.dg, lockType: true }, () => {
        void DI.ModelMgr.ModelStage.startChallengeDG(stageRefId, true);
      });
    }
  }

  // ---- Sweeping, and rewards

  private onSweep(): void {
    const { ModelStage } = DI.ModelMgr;
    // Checks for a floor to sweep before the count, so a player without any victory gets the tip
    // that fits.
    if (!this.floor?.ref.preStage) DI.showTipFW('暂无通关信息');
    else if (ModelStage.dg_times <= 0) DI.showTipFW('扫荡次数不足');
    else void ModelStage.cmdCommonTrialSweepReqMsg();
  }

  private async onReward(): Promise<void> {
    const answer = await DI.ModelMgr.ModelStage.requestCmdTaskList([TaskType.DG_1]);
    // Opens the rewards only with a fresh list, and not if the player left this screen while
    // waiting. Without an answer nothing opens.
    if (answer && this.isEnter) DI.CtrlMgr.CtrlStage.showMJReward();
  }
}
