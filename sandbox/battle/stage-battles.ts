import type { CmdBattleReportVO } from '#app/generated/messages';
import type { StageRow } from '#app/ref/rows/battle';
import { stageTables } from '#app/ref/start-tables';
import type { Player } from '../player';
import { refuse } from '../refusal';
import { findRow } from '../tables';
import { completed } from '../wire';
import { playerArmy, stageArmy } from './armies';
import { fight } from './battle';
import { keepReport } from './battle-archive';

/**
 * Lets one of the player's teams fight a stage. The battle is decided at once, but it counts only from
 * {@link endStageBattle} on, when the player has seen it.
 */
export function startStageBattle(player: Player, stageRefId: number): CmdBattleReportVO {
  const stage = getStage(stageRefId);
  const kind = player.world.rules.battles[stage.fightType] ?? refuse('暂未开放');
  kind.check?.(player, stage);
  const report = fightStage(player, stage, kind.team);
  if (isWon(player, report)) {
    const tlCmdGoods = [kind.reward?.(player, stage) ?? []].flat();
    report.cmdBattleReward = completed('CmdBattleReward', { playerId: player.id, reward: { tlCmdGoods } });
  }
  keepReport(player.world, report);

  const running = player.records.CmdBattleReportVO;
  // Clients keep one battle of each kind.
  for (const { fightType, battleId } of running.all()) {
    if (fightType === report.fightType) running.delete(battleId);
  }
  return running.put(report);
}

/** The player has seen a battle to its end: a victory brings him what it brings. Nothing happens the second time. */
export function endStageBattle(player: Player, stageRefId: number, battleId: string): void {
  const running = player.records.CmdBattleReportVO;
  const report = battleId
    ? running.find(battleId)
    : running.all().find(battle => battle.stageRefId === stageRefId);
  if (!report) return;
  running.delete(report.battleId);
  if (!isWon(player, report)) return;
  player.gain(report.cmdBattleReward?.reward?.tlCmdGoods ?? []);
  const stage = getStage(report.stageRefId);
  player.world.rules.battles[stage.fightType]?.won?.(player, stage);
}

/** A battle of which nothing comes. */
export function fightStage(player: Player, stage: StageRow, team: number): CmdBattleReportVO {
  const { now, random } = player.world;
  return fight({
    left: playerArmy(player, team),
    right: stageArmy(stage),
    seed: random.below(2 ** 31),
    fightType: stage.fightType,
    report: {
      stageRefId: stage.stageRefId,
      battleId: String(player.world.newId()),
      battleStartTime: now,
    },
  });
}

/** A stage of any kind of battle. */
export function getStage(stageRefId: number): StageRow {
  for (const table of stageTables) {
    const stage = findRow(table, stageRefId, 'stageRefId');
    if (stage) return stage;
  }
  return refuse('关卡不存在');
}

function isWon({ id }: Player, { winPlayerId }: CmdBattleReportVO): boolean {
  return winPlayerId === id;
}
