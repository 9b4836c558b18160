import { DI } from '#app/controller/di';
import type { enumBattleType } from '#app/enum/battle-type';
import type { BattleEnterParam } from './battle-enter-param';
import { BattleTypeBossServer } from './battle-enum';

/** What kind of battle it is: what its caller says, or else its stage, or else its report. */
export function fightTypeOf({ fightType, report }: BattleEnterParam): enumBattleType {
  return fightType || DI.Ref.getStageRefByRefId(report.stageRefId)?.fightType || report.fightType;
}

/** The kinds of battles of which the player sees only one at a time. */
export function countingAsOne(type: enumBattleType): ReadonlySet<enumBattleType> {
  return BattleTypeBossServer.has(type) ? BattleTypeBossServer : new Set([type]);
}
