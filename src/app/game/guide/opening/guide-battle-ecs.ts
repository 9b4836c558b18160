import { PlayerActionType } from '#app/enum/fight';
import { isHelpShow } from '#app/game/battle/replay/action-queue';
import { BattleData } from '#app/game/battle/replay/battle-data';
import { BattleECS } from '#app/game/battle/replay/battle-ecs';
import type { BattleHerosSystem } from '#app/game/battle/replay/battle-heros-system';
import { BattlerPlayStep } from '#app/game/battle/replay/battler-play-step';
import type { CmdBattleReportVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';

/** Last round that is shown of each report. */
const lastRound = 1;

/** Replay of the opening battle. Pauses between the rounds for dialogs, until the next step is called. */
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

  /** Whether the replay is paused. */
  get isWaiting(): boolean {
    return this.battlerPlayStep === BattlerPlayStep.wait;
  }

  private waitForAll(): void {
    if (this.ecs.systemMgr.isLoadedAndRunningAll) this.battlerPlayStep = BattlerPlayStep.wait;
  }

  /** Plays the first round of the report. Skips the skills of beauties, whom the player doesn't know yet. */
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

  /** Loads the second report, in which a new army replaces the left side. */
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
