/*
 * Keeps a history of goods for each player, with a separate list for each type. New records go in
 * front and the list is cut on writing, so readers get it in order and within its limit.
 */
import type { Goods } from '#app/ref/row-shapes';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';

interface LordRecord {
  nickname: string;
  /** Time in seconds. */
  time: number;
  reward: { tlCmdGoods: Goods[] };
}

const maxRecords = 50;
const recordsByType = playerState('lordRecords', () => ({}) as Record<number, LordRecord[]>);

/** The latest records of a `LordRecordType`, newest first. */
export function lordRecords(player: Player, type: number): readonly LordRecord[] {
  return recordsByType(player)[type] ?? [];
}

export function addLordRecord(player: Player, type: number, goods: readonly Goods[]): void {
  const { role, world } = player;
  const record = { nickname: role.nickname, time: world.seconds, reward: { tlCmdGoods: [...goods] } };
  // Builds a new array instead of changing the one that `lordRecords` may have handed out. The
  // 51st record pushes out the oldest.
  recordsByType(player)[type] = [record, ...lordRecords(player, type)].slice(0, maxRecords);
}
