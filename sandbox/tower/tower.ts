import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import { playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { getRow, rows } from '#sandbox/core/tables';

/**
 * Kinds of towers. Towers of one kind share their sweeps: there is one climb tower, one trial tower and six for the
 * camps.
 */
export type TowerKind = 'climb' | 'trial' | 'camp';

type Floor = Pick<RefRow<'trialTowerRef'>, 'refId' | 'floor' | 'stageRefId'>;

export interface Tower {
  readonly kind: TowerKind;
  /** Type of its battles, which identifies the tower. */
  readonly fightType: enumBattleType;
  readonly team: FormationType;
  /** From the first floor. */
  readonly floors: readonly Floor[];
  /** The only camp whose heroes may fight there: 1 魏, 2 蜀, 3 吴, 4 神, 5 魔, 6 魂. */
  readonly camp?: number;
}

const functions = {
  climb: eCARD_FUNCTION_TYPE.SHILIANTA,
  trial: eCARD_FUNCTION_TYPE.SHI_LIAN_TA,
  camp: eCARD_FUNCTION_TYPE.zhenyingta,
};

export const climbTower: Tower = {
  kind: 'climb',
  fightType: enumBattleType.tower,
  team: FormationType.climbTower,
  floors: rows('climbTowerRef').rows.map(({ climbTowerRefId, ...floor }) => ({
    refId: climbTowerRefId,
    ...floor,
  })),
};

export const trialTower: Tower = {
  kind: 'trial',
  fightType: enumBattleType.towerS,
  team: FormationType.trialTower,
  floors: rows('trialTowerRef').rows,
};

export const campTowers = [1, 2, 3, 4, 5, 6].map(
  (camp): Tower => ({
    kind: 'camp',
    fightType: enumBattleType.campTower_1 + camp - 1,
    team: FormationType.campTower_1 + camp - 1,
    floors: rows(`campTowerRef_${camp}` as 'campTowerRef_1').rows,
    camp,
  }),
);

export const towers: readonly Tower[] = [climbTower, trialTower, ...campTowers];

/** The tower and floor of a request. Refuses invalid ids. */
export function findFloor(kind: TowerKind, refId: number): { tower: Tower; floor: Floor } {
  for (const tower of towers) {
    const floor = tower.kind === kind && tower.floors.find(floor => floor.refId === refId);
    if (floor) return { tower, floor };
  }
  refuse('楼层不存在');
}

// ---- Progress

const climbs = playerState('towers', () => ({
  /** The highest floor passed, by `fightType` of the tower. */
  passed: {} as Record<number, number | undefined>,
}));

export function passedFloors(player: Player, { fightType }: Tower): number {
  return climbs(player).passed[fightType] ?? 0;
}

/** Id of the highest floor passed, or 0. */
export function highestFloor(player: Player, tower: Tower): number {
  return tower.floors[passedFloors(player, tower) - 1]?.refId ?? 0;
}

export function passFloor(player: Player, tower: Tower, floor: number): void {
  climbs(player).passed[tower.fightType] = Math.max(passedFloors(player, tower), floor);
}

/** Returns whether the player has unlocked a tower. */
export function hasReached(player: Player, { kind }: Tower): boolean {
  return isFunctionOpen(player, functions[kind]);
}

/** Returns whether the player can enter a tower today. Those of the camps open on certain weekdays. */
export function isTowerOpen(player: Player, tower: Tower): boolean {
  const { camp } = tower;
  if (!hasReached(player, tower)) return false;
  const sunday = 7;
  const today = TimeUtil.time2Date(player.world.now).weekday || sunday;
  return !camp || getRow('campTowerTypeRef', camp, 'type').time.includes(today);
}

/** Refuses floors above the next one. */
export function checkFloor(player: Player, tower: Tower, { floor }: Floor): void {
  if (!isTowerOpen(player, tower)) refuse('未到开启时间');
  if (floor > passedFloors(player, tower) + 1) refuse('请先通关前一层');
}
