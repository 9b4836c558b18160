import type { CmdBattleAction } from '#app/generated/messages';
import type { HelpShowAction } from './action-queue';
import { BattleECSSystemBase } from './battle-ecs-system-base';
import { BattleHerosSystem } from './battle-heros-system';

/** Passes actions on to the fighters. */
export class BattleActionSystem extends BattleECSSystemBase {
  playAction(action: CmdBattleAction): void {
    this.heros?.playAction(action);
  }

  playActionHelpShow(action: HelpShowAction): void {
    this.heros?.playActionHelpShow(action);
  }

  /** Whether the last action has been played to its end. */
  get isFinish(): boolean {
    return this.heros?.isFinish ?? true;
  }

  private get heros(): BattleHerosSystem | undefined {
    return this.ecs.systemMgr.get(BattleHerosSystem);
  }
}
