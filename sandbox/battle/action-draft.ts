import type { CampType } from '#app/enum/fight';
import { ActionType, BuffActionType } from '#app/generated/enums';
import type {
  CmdAttackAction,
  CmdBattleAction,
  CmdBuffAction,
  CmdReliveAction,
} from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { type ActiveBuff, type Actor, buffMessage, Fighter, type FighterState } from './fighter';

/**
 * Builds one action of a battle report. Stores the state of fighters at the moment when something happens to them, in
 * that order.
 */
export class ActionDraft {
  private index = 0;
  private attack: Body<CmdAttackAction> | undefined;
  private readonly buffAction: Body<CmdBuffAction>[] = [];
  private readonly removeBuffAction: Body<CmdBuffAction>[] = [];
  private readonly reliveAction: Body<CmdReliveAction>[] = [];
  private readonly affectedMonster: FighterState[] = [];
  private readonly changeHpMonster: FighterState[] = [];

  constructor(
    readonly type = ActionType.monster,
    private readonly more: Body<CmdBattleAction> = {},
  ) {}

  get isEmpty(): boolean {
    return !this.attack && !this.buffAction.length && !this.removeBuffAction.length;
  }

  /** Records that the actor uses a skill. */
  begin(actor: Actor, skillRefId: number, level: number): void {
    const actionMonster = actor instanceof Fighter ? this.state(actor) : absentFighter(actor.camp);
    this.attack = { actionMonster, skill: { skillRefId, level, skillEffectRefId: 0 } };
  }

  /** Records the skill's effect on a target. */
  addTarget(fighter: Fighter, change: FighterState): void {
    this.affectedMonster.push(this.state(fighter, change));
  }

  /** Records a secondary result, such as a resisted buff. */
  addSideEffect(fighter: Fighter, change: FighterState): void {
    this.changeHpMonster.push(this.state(fighter, change));
  }

  buff(type: BuffActionType, fighter: Fighter, buff: ActiveBuff, change?: FighterState): void {
    const list = type === BuffActionType.removeBuff ? this.removeBuffAction : this.buffAction;
    const affectedMonster = this.state(fighter, { skillEffectRefId: buff.effect.id, ...change });
    list.push({ type, buff: buffMessage(buff), affectedMonster });
  }

  revive(fighter: Fighter, effectId: number, change: FighterState): void {
    this.reliveAction.push({
      effectId,
      monster: this.state(fighter, { skillEffectRefId: effectId, ...change }),
    });
  }

  get message(): Body<CmdBattleAction> {
    const { type, more, attack, affectedMonster, changeHpMonster } = this;
    const { buffAction, removeBuffAction, reliveAction } = this;
    const attackAction = attack && { ...attack, affectedMonster, changeHpMonster };
    return { type, ...more, attackAction, buffAction, removeBuffAction, reliveAction };
  }

  private state(fighter: Fighter, change?: FighterState): FighterState {
    this.index++;
    return fighter.state({ index: this.index, ...change });
  }
}

/** Placeholder for actors that aren't on the field. Clients only read its side. */
function absentFighter(camp: CampType): FighterState {
  return { camp, id: 0, monsterUniqueId: 0, monsterRefId: 0, maxHp: 0, curHp: 0 };
}
