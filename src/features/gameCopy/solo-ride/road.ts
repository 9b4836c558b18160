import { DI } from '#app/controller/di';
import type { ExpeditionDifficultyEnum } from '#app/enum/copies';
import type { Goods } from '#app/ref/row-shapes';
import type { ExpeditionInstanceInfoVO } from './expedition-instance-info-vo';

/** Stage of the ride, counted from 1. */
export interface Stage {
  stage: number;
  state: '不可挑战' | '可挑战' | '已通关';
}

/** Chest between the stages, counted from 1. */
export interface Box {
  box: number;
  state: '不可领取' | '可领取' | '已领取';
  reward: readonly Goods[];
}

export type Place = Stage | Box;

/** Every fourth place is a chest. */
const interval = 4;
const places = 20;

const stagesOf = (difficulty: ExpeditionDifficultyEnum) =>
  DI.Ref.RefMgrexpeditionRef.getRefAll().filter(({ refId }) => refId === difficulty);

const boxOf = (difficulty: ExpeditionDifficultyEnum, box: number) =>
  DI.Ref.RefMgrexpeditionRewardRef.getRef(['refId', 'boxId'], difficulty, box);

/** Returns all stages and chests of the ride, with their states. */
export function ridePlaces(info: ExpeditionInstanceInfoVO): Place[] {
  const passed = info.getIndex();
  const opened = info.getBoxIds();
  return Array.from({ length: places }, (_, at): Place => {
    const box = Math.floor((at + 1) / interval);
    if ((at + 1) % interval) {
      const stage = at + 1 - box;
      return { stage, state: stage > passed + 1 ? '不可挑战' : stage > passed ? '可挑战' : '已通关' };
    }
    const row = boxOf(info.getRefId(), box);
    const isInReach = !!row && row.preExpeditionStage <= passed;
    const state = opened.includes(box) ? '已领取' : isInReach ? '可领取' : '不可领取';
    return { box, state, reward: row?.reward ?? [] };
  });
}

/** Returns the `stageRef` row of a stage. */
export function stageOf(difficulty: ExpeditionDifficultyEnum, stage: number) {
  const row = DI.Ref.RefMgrexpeditionRef.getRef(['refId', 'expeditionStage'], difficulty, stage);
  return row && DI.Ref.getStageRefByRefId(row.stageRefId);
}

/** Returns the rewards of all completed stages and opened chests, summed up by item. */
export function totalReward(info: ExpeditionInstanceInfoVO): Goods[] {
  const difficulty = info.getRefId();
  const stages = stagesOf(difficulty).slice(0, info.getIndex());
  const found = [
    ...stages.flatMap(({ stageRefId }) => DI.Ref.getStageRefByRefId(stageRefId)?.reward ?? []),
    ...info.getBoxIds().flatMap(box => boxOf(difficulty, box)?.reward ?? []),
  ];
  const sums = new Map<number, number>();
  for (const { refId, number } of found) sums.set(refId, (sums.get(refId) ?? 0) + number);
  return [...sums].map(([refId, number]) => ({ refId, number }));
}
