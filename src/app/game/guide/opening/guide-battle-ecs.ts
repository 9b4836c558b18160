import { PlayerActionType } from '#app/enum/fight';
import { isHelpShow } from '#app/game/battle/replay/action-queue';
import { BattleData } from '#app/game/battle/replay/battle-data';
import { BattleECS } from '#app/game/battle/replay/battle-ecs';
import type { BattleHerosSystem } from '#app/game/battle/replay/battle-heros-system';
import { BattlerPlayStep } from '#app/game/battle/replay/battler-play-step';
import type { CmdBattleReportVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';

/** Of each report only so much is shown. */
const lastRound = 1;

/** A battle that goes on only when it is told to: somebody speaks in between. */
export class GuideBattleECS extends BattleECS {
  protected override async initAsync(container: Component): Promise<void> {
    await super.initAsync(container);
    this.battlerPlayStep = BattlerPlayStep.initScene;
  }

  override update(elapsed: number): void {
    if (this.battlerPlayStep === BattlerPlayStep.initScene) this.waitForAll();
    else if (this.battlerPlayStep === BattlerPlayStep.playReport) this.playRound();
    else if (this.battlerPlayStep === BattlerPlayStep.checkActionFinish) this.checkActionFinish();
    if (this.ecsRunning) this.ecs.update(elapsed);
  }

  /** Whether it waits to be told what comes next. */
  get isWaiting(): boolean {
    return this.battlerPlayStep === BattlerPlayStep.wait;
  }

  private waitForAll(): void {
    if (this.ecs.systemMgr.isLoadedAndRunningAll) this.battlerPlayStep = BattlerPlayStep.wait;
  }

  /** Plays the first round of the report, without its beauties: the player doesn't know of them yet. */
  playNextRound(): void {
    this.battlerPlayStep = BattlerPlayStep.playReport;
  }

  private playRound(): void {
    const [action] = this._allBattleActions;
    if (!action || isHelpShow(action) || action.round > lastRound) {
      this.battlerPlayStep = BattlerPlayStep.wait;
      return;
    }
    this._allBattleActions.shift();
    if (action.type !== PlayerActionType.maid) this.present(action);
  }

  /** Takes those on the right into another report, in which they meet a new army. */
  async switchToNextBattleData(report: CmdBattleReportVO): Promise<void> {
    this.battlerPlayStep = BattlerPlayStep.initBattleData;
    this.battleData?.destroy();
    this.battleData = new BattleData(report);
    this.changeReportForHelp();
    this.hud?.refreshGuideBattle();
    await this.heros?.guideReCreateHero();
    this.battlerPlayStep = BattlerPlayStep.wait;
  }

  getBattleHerosSystem(): BattleHerosSystem | undefined {
    return this.heros;
  }
}
