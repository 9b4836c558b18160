import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { campTowers } from '../battle-enum';

/** Battles against the army of a stage, which is called like the stage. */
const againstStages: ReadonlySet<enumBattleType> = new Set([
  enumBattleType.dg,
  enumBattleType.stage,
  enumBattleType.wargod,
  enumBattleType.endlessTrail,
  enumBattleType.towerS,
  enumBattleType.tower,
  ...campTowers,
  enumBattleType.gameCopyGold,
  enumBattleType.gameCopyExp,
  enumBattleType.gameCopyHero,
  enumBattleType.gameCopyPet,
  enumBattleType.gameCopyRune,
  enumBattleType.qiqinqizongBoss,
  enumBattleType.qiqinqizongElite,
]);

/** What the two sides of a battle are called. */
export function sideTitles(report: CmdBattleReportVO, type: enumBattleType): [left: string, right: string] {
  return [report.leftBattleInfo.playerInfo.name, rightTitle(report, type)];
}

function rightTitle({ stageRefId, rightBattleInfo }: CmdBattleReportVO, type: enumBattleType): string {
  const stageName = DI.Ref.getStageRefByRefId(stageRefId)?.stageName ?? '';
  const { name } = rightBattleInfo.playerInfo;
  if (againstStages.has(type)) return stageName;
  if (type === enumBattleType.silkBoss) return FW.G_W('黄金骆驼');
  if (type === enumBattleType.guildBoss) {
    return FW.G_W(DI.Ref.RefMgrguildBossRef.getRef('stageRefId', stageRefId)?.name ?? '');
  }
  if (type === enumBattleType.expedition) return name || FW.G_W(stageName);
  return name;
}
