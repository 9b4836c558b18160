import { DI } from '#app/controller/di';
import type {
  CmdBattleAction,
  CmdBuffAction,
  CmdMonsterBattleInfo,
  CmdSkyBookPloyInfo,
} from '#app/generated/messages';
import { ScriptObject } from '#framework/script-object';
import { BattleMonsterSource } from './battle-enum';

/** Layers of a battle, from bottom to top. */
export enum BattleLayerOrder {
  map = 1,
  skillArmyDown = 2,
  army = 3,
  skill = 4,
  ui = 5,
  result = 6,
  countdown = 7,
  tip = 8,
}

/** New state of a fighter, and the part of the action that caused it. */
export interface BattleHeroInfo {
  type: BattleMonsterSource;
  info: CmdMonsterBattleInfo;
}

/**
 * Helpers to read the actions of a battle report.
 *
 * ```ts
 * for (const { info } of BattleUtil.getHeroInfoLst(action)) this.showHp(info.id, info.curHp);
 * ```
 */
export class BattleUtil extends ScriptObject {
  static readonly instance = new BattleUtil();

  /** Size of the battlefield in pixels. */
  static readonly mapWidth = 720;
  static readonly mapHeight = 1280;

  /** Converts a duration at normal speed to the battle speed that the player has chosen. */
  getTimeByNormalAction(time: number): number {
    return time / DI.ModelMgr.Modelbattle.battleSpeed;
  }

  /**
   * States of all fighters that an action changes, in chronological order.
   *
   * @param withAffected - whether to include the targets of the attack
   */
  static getHeroInfoLst(action: Partial<CmdBattleAction>, withAffected = false): BattleHeroInfo[] {
    const {
      attackAction,
      buffAction = [],
      changeHpAction,
      reliveAction = [],
      removeBuffAction = [],
    } = action;
    const list: BattleHeroInfo[] = [];
    const add = (source: BattleMonsterSource, states: readonly (CmdMonsterBattleInfo | null)[]) =>
      BattleUtil.concatMonsterList(states, source, list);
    if (attackAction) {
      add(BattleMonsterSource.Attack_Action, [attackAction.actionMonster]);
      if (withAffected) add(BattleMonsterSource.Attack_Affected, attackAction.affectedMonster);
      add(BattleMonsterSource.Attack_ChangeHp, attackAction.changeHpMonster);
    }
    for (const { actionMonster, affectedMonster } of buffAction) {
      add(BattleMonsterSource.Buff_Action, [actionMonster]);
      add(BattleMonsterSource.Buff_Affected, [affectedMonster]);
    }
    if (changeHpAction) add(BattleMonsterSource.ChangeHp, changeHpAction.affectedMonster);
    for (const { monster } of reliveAction) add(BattleMonsterSource.Relive, [monster]);
    for (const { actionMonster, affectedMonster } of removeBuffAction) {
      add(BattleMonsterSource.RemoveBuff_Action, [actionMonster]);
      add(BattleMonsterSource.RemoveBuff_Affected, [affectedMonster]);
    }
    return list.sort((a, b) => (a.info.index ?? 0) - (b.info.index ?? 0));
  }

  /** Appends the states that aren't null. */
  static concatMonsterList(
    states: readonly (CmdMonsterBattleInfo | null)[],
    type: BattleMonsterSource,
    list: BattleHeroInfo[],
  ): void {
    for (const info of states) if (info) list.push({ type, info });
  }

  /** States of all fighters that show an effect of the attack's skill, by fighter id. */
  static getAfterMonster(action: CmdBattleAction): Map<number, CmdMonsterBattleInfo> {
    const { attackAction, buffAction, removeBuffAction } = action;
    const marked = new Map<number, CmdMonsterBattleInfo>();
    if (!attackAction) return marked;
    const { actionMonster, affectedMonster, skill } = attackAction;
    const add = (state: CmdMonsterBattleInfo, effectId?: number): void => {
      if (BattleUtil.canAddSkillAfter(state, skill.skillRefId, actionMonster.id, effectId)) {
        marked.set(state.id, state);
      }
    };
    for (const state of affectedMonster) add(state);
    for (const change of [...buffAction, ...removeBuffAction]) {
      if (BattleUtil.checkIsAfter(change)) add(change.affectedMonster, change.buff.skillEffectRefId);
    }
    return marked;
  }

  /** Whether an effect comes from the skill that was just used and is visible on the fighter. */
  static canAddSkillAfter(
    state: CmdMonsterBattleInfo,
    skillId: number,
    actorId: number,
    effectId = state.skillEffectRefId,
  ): boolean {
    // An effect's id is the id of its skill followed by two digits.
    if (Math.floor(effectId / 100) !== skillId) return false;
    return state.id !== actorId || !effectRow(effectId)?.hideActionEff;
  }

  /** Whether the buff's effect is shown together with the skill that caused it. */
  static checkIsAfter({ buff }: CmdBuffAction): boolean {
    return !!effectRow(buff.skillEffectRefId)?.joinToAfter;
  }

  /** Rounds until a ploy of the sky book is used next. 0 in the round in which it is used. */
  static getNextSky({ firstRound, releaseRound }: CmdSkyBookPloyInfo, round: number): number {
    if (firstRound >= round) return firstRound - round;
    if (releaseRound >= round) return releaseRound - round;
    return releaseRound + DI.Ref.setting('skyBookConfigRef', 'perRound') - round;
  }
}

function effectRow(id: number) {
  return DI.Ref.RefMgrskillEffectRef.getRef('id', id);
}
