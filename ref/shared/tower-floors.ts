import type { StageRow } from '#app/ref/rows/battle';
import { numbers } from './curves';

interface Floor extends Required<Pick<StageRow, 'stageName' | 'enemy' | 'pow' | 'firstReward' | 'reward'>> {
  /** Whom the player sees before he fights, in the dress of an enemy. */
  figure: string;
}

/**
 * The floors of a tower and the stages that are fought there. Their ids follow one another; the highest floor leads to
 * itself.
 *
 * @param fightType - the `enumBattleType` of its battles, with which the ids begin
 */
export function towerFloors(fightType: number, height: number, floorAt: (floor: number) => Floor) {
  const id = (floor: number): number => fightType * 10_000 + floor;
  const stageId = (floor: number): number => fightType * 1_000_000 + floor;
  const floors = numbers(1, height).map(floor => ({ floor, ...floorAt(floor) }));
  return {
    floors: floors.map(({ floor, figure }) => ({
      refId: id(floor),
      floor,
      stageRefId: stageId(floor),
      nextRefId: id(Math.min(floor + 1, height)),
      aniUrl: `soldierAni_${figure}_敌`,
    })),
    stages: floors.map(
      ({ floor, figure, ...stage }): StageRow => ({
        stageRefId: stageId(floor),
        fightType,
        scene: 1014,
        ...stage,
      }),
    ),
  };
}
