import type { StageRow } from '#app/ref/rows/battle';
import { numbers } from './curves';

interface Floor extends Required<Pick<StageRow, 'stageName' | 'enemy' | 'pow' | 'firstReward' | 'reward'>> {
  /** Figure that the player sees before the battle. */
  figure: string;
}

/**
 * The floors of a tower and their stages, with consecutive ids. The highest floor leads to itself.
 *
 * @param fightType - `enumBattleType` of its battles, which is the first part of the ids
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
