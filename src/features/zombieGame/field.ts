import { DI } from '#app/controller/di';

export enum ZombieGameObjTypeEnum {
  item = 0,
  buff = 1,
  monster = 2,
  endPoint = 3,
}

export const ZombieGameUtil = {
  getObjType(id: number): ZombieGameObjTypeEnum {
    if (DI.Ref.RefMgrzombieGameItemRef.getRef('id', id)) return ZombieGameObjTypeEnum.item;
    if (DI.Ref.RefMgrzombieGameBuffRef.getRef('id', id)) return ZombieGameObjTypeEnum.buff;
    return ZombieGameObjTypeEnum.monster;
  },
};

/** Centres of the two lanes, and half their width. */
const middles = [235, 485] as const;
export const halfLane = 117;

export function middleOf(lane: number): number {
  return middles[lane === 1 ? 0 : 1];
}

export function laneAt(x: number): number {
  return x < (middles[0] + middles[1]) / 2 ? 1 : 2;
}

/** Distance of the player from the field's lower edge. */
export const playerMargin = 230;
