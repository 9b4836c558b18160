import type { CmdBattleReportVO } from '#app/generated/messages';
import type { StageRow } from '#app/ref/rows/battle';
import { type TableName, tableNames } from '#app/ref/table-names';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { findRow } from '#sandbox/core/tables';
import { withDefaults } from '#sandbox/core/wire';
import { stageArmy } from './armies';
import type { Army } from './army';
import type { BattleKind, BattleRequest } from './battle-kinds';
import { challenge, isWon } from './challenge';
import { recordHpRatios } from './hp-ratios';

/**
 * Starts a player's battle against a stage. The result is known at once, but most kinds only apply it when the client
 * has played the replay and {@link endStageBattle} is called.
 */
export function startStageBattle(player: Player, asked: Partial<BattleRequest>): CmdBattleReportVO {
  const request = withDefaults('CmdStartBattleReqMsg', asked);
  const stage = getStage(request.stageRefId);
  const kind = kindOf(player, stage) ?? refuse('暂未开放');
  kind.check?.(player, stage, request);
  const report = challenge(player, {
    team: kind.team,
    fighters: kind.fighters?.(player),
    enemies: kind.enemies?.(player, stage, request) ?? stageArmy(stage),
    gains: kind.gains?.(player),
    hpRatios: kind.hpRatios?.(player),
    fightType: stage.fightType,
    stageRefId: stage.stageRefId,
    reward: kind.reward?.(player, stage),
    extend: kind.extend,
  });
  if (kind.endsAtOnce) {
    conclude(player, report);
    return report;
  }

  const running = player.records.CmdBattleReportVO;
  // Clients store one battle of each kind.
  for (const { fightType, battleId } of running.all()) {
    if (fightType === report.fightType) running.delete(battleId);
  }
  return running.put(report);
}

/** Applies the result of a battle when the replay is over. Does nothing if that has already happened. */
export function endStageBattle(player: Player, stageRefId: number, battleId: string): void {
  const running = player.records.CmdBattleReportVO;
  const report = battleId
    ? running.find(battleId)
    : running.all().find(battle => battle.stageRefId === stageRefId);
  if (!report) return;
  running.delete(report.battleId);
  conclude(player, report);
}

function conclude(player: Player, report: CmdBattleReportVO): void {
  const stage = getStage(report.stageRefId);
  const kind = kindOf(player, stage);
  if (kind?.hpRatios) recordHpRatios(report, kind.hpRatios(player));
  if (isWon(player, report)) {
    player.gain(report.cmdBattleReward?.reward?.tlCmdGoods ?? []);
    kind?.won?.(player, stage);
  }
  kind?.ended?.(player, report);
}

function kindOf({ world }: Player, { fightType }: StageRow): BattleKind | undefined {
  return world.rules.battles[fightType];
}

/**
 * Returns a stage's army for fights that take several battles. Each hero gets its location as unique id, so that its HP
 * ratio can be stored.
 */
export function persistentArmy(stageRefId: number): Army {
  const army = stageArmy(getStage(stageRefId));
  const heroes = army.heroes.map(({ hero, ...place }) => ({
    ...place,
    hero: { ...hero, monsterUniqueId: place.location },
  }));
  return { ...army, heroes };
}

/** In reverse order: if two tables contain the same stage, the later one has more columns. */
const stageTables = tableNames
  .filter((name): name is TableName & `stageRef_${number}` => name.startsWith('stageRef_'))
  .reverse();

/** Returns a stage from any of the stage tables. */
export function getStage(stageRefId: number): StageRow {
  for (const table of stageTables) {
    const stage = findRow(table, stageRefId, 'stageRefId');
    if (stage) return stage;
  }
  refuse('关卡不存在');
}
