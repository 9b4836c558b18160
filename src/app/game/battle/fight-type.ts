import { DI } from '#app/controller/di';
import type { enumBattleType } from '#app/enum/battle-type';
import type { BattleEnterParam } from './battle-enter-param';

/** Type of a battle: as given by the caller, or else by the stage, or else by the report. */
export function fightTypeOf({ fightType, report }: BattleEnterParam): enumBattleType {
  return fightType || DI.Ref.getStageRefByRefId(report.stageRefId)?.fightType || report.fightType;
}
