import { DI } from '#app/controller/di';
import type { enumBattleType } from '#app/enum/battle-type';
import type { BattleEnterParam } from './battle-enter-param';

/** What kind of battle it is: what its caller says, or else its stage, or else its report. */
export function fightTypeOf({ fightType, report }: BattleEnterParam): enumBattleType {
  return fightType || DI.Ref.getStageRefByRefId(report.stageRefId)?.fightType || report.fightType;
}
