import { enumBattleType } from '#app/game/enum/battle-type';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { armyOf, stageArmy } from '../../sandbox/battle/armies';
import { fight } from '../../sandbox/battle/battle';
import { findRow } from '../../sandbox/tables';

/** A battle of two full armies that shows most of what there is. */
export function sampleReport(seed = 1): CmdBattleReportVO {
  const left = armyOf([800201, 800205, 800104, 800203, 800305], {
    playerId: 1,
    name: '青衫客',
    level: 30,
    caste: 2,
  });
  const right = stageArmy(findRow('stageRef_8', 802510, 'stageRefId')!);
  const report = { stageRefId: 802510, battleId: `sample ${seed}` };
  return fight({ left, right, seed, fightType: enumBattleType.test, report });
}
