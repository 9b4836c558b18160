import { PlayerActionType } from '#app/enum/fight';
import type { CmdBattleAction, CmdBattleReportVO, CmdMonsterInfo } from '#app/generated/messages';

/** Reinforcements appear. Reports have no such action: `queueActions` adds it. */
export interface HelpShowAction {
  type: PlayerActionType.helpShow;
  curTime: number;
  heros: CmdMonsterInfo[];
}

export type PlayedAction = CmdBattleAction | HelpShowAction;

export function isHelpShow(action: PlayedAction): action is HelpShowAction {
  return action.type === PlayerActionType.helpShow;
}

/** All actions of a report in order, with the reinforcements added before the first action of their round. */
export function queueActions(report: CmdBattleReportVO): PlayedAction[] {
  const { leftBattleInfo, rightBattleInfo, tlCmdBattleCombat } = report;
  const fighters = [...leftBattleInfo.monsterInfo, ...rightBattleInfo.monsterInfo];
  const begun = new Set([0]);
  return tlCmdBattleCombat
    .flatMap(({ tlCmdBattleAction }) => tlCmdBattleAction)
    .flatMap(action => {
      const { round, curTime } = action;
      const heros = begun.has(round) ? [] : fighters.filter(fighter => fighter.round === round);
      begun.add(round);
      return heros.length ? [{ type: PlayerActionType.helpShow, curTime, heros }, action] : action;
    });
}
