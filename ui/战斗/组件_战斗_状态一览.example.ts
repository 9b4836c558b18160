/*
 * Shows the list of status effects for a battle without any and for one where each fighter has
 * two. The fighters come from a sample report, wrapped in just enough of a battle for the dialog
 * to read.
 */
import type { BattleECS } from '#app/game/battle/replay/battle-ecs';
import { AllBattleBuff } from '#app/game/battle/results/all-battle-buff';
import { screenExample } from '#design/example';
import { sampleReport } from '#test/battle/sample-reports';
import { prepareVeteran } from '../武将/example-player';

const { leftBattleInfo, rightBattleInfo } = sampleReport();
const burning = { icon: '状态_灼烧_红', name: '灼烧', desc: '行动前损失生命', layer: 1 };
const stronger = { icon: '属性_攻击', name: '攻击提升', desc: '攻击提升20%', layer: 3 };

/** Creates a battle in which all fighters have status effects. */
function battleWith(buffs: readonly object[]): Pick<BattleECS, 'ecs'> {
  // `camp` is the index in the array: 0 for the left team, 1 for the right. The map's keys are the
  // positions in `buffs`.
  const fighters = [leftBattleInfo, rightBattleInfo].flatMap(({ monsterInfo }, camp) =>
    monsterInfo.map(record => ({ record, camp, getBuffs: () => new Map(buffs.entries()) })),
  );
  // The cast is needed because the object has getAllEntity and nothing else of the real entity
  // manager.
  return { ecs: { entityMgr: { getAllEntity: () => fighters } } } as never;
}

export default screenExample(AllBattleBuff, {
  prepare: prepareVeteran,
  typical: battleWith([]),
  fullest: battleWith([burning, stronger]),
});
