import type { CmdBattleAction } from '#app/generated/messages';
import type { HelpShowAction } from './action-queue';
import { BattleECSSystemBase } from './battle-ecs-system-base';
import { BattleHerosSystem } from './battle-heros-system';

/** Has one action after the other shown. */
export class BattleActionSystem extends BattleECSSystemBase {
  /** Begins to show an action. */
  playAction(action: CmdBattleAction): void {
    this.heros?.playAction(action);
  }

  playActionHelpShow(action: HelpShowAction): void {
    this.heros?.playActionHelpShow(action);
  }

  /** Whether the action that was begun last has been shown to its end. */
  get isFinish(): boolean {
    return this.heros?.isFinish ?? true;
  }

  private get heros(): BattleHerosSystem | undefined {
    return this.ecs.systemMgr.get(BattleHerosSystem);
  }
}
