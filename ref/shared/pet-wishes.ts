/*
 * Builds the tasks that unlock beasts and illusions. Small builders each make a `Wish` with one
 * reward and no id; `tasksOf` turns a list of wishes into rows, and `taskIds` joins the ids of the
 * same rows with commas. Both number the wishes by their place in the list, so they need the same
 * `refId` and the same order, or the ids point to other tasks.
 */
import { eCARD_FUNCTION_TYPE as Place } from '#app/enum/function-id';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { stageId } from './chapters';
import { taskGoals } from './task-goals';

/** A task that unlocks a beast or an illusion. */
export interface Wish {
  desc: string;
  finishCondition: RefRow<'magicCubeTaskRef'>['finishCondition'];
  getAwayId: Place;
  reward: Goods;
}

/**
 * The stage goes into the condition, so the target of 1 means this one stage and not a number of
 * stages.
 */
export const stages = (number: number, reward: Goods): Wish => ({
  desc: '通关主线关卡',
  finishCondition: { type: 'finishTargetStageCount', condition: stageId(number), target: 1 },
  getAwayId: Place.ZHENGZHAN,
  reward,
});
export const heroesOfLevel = (level: number, target: number, reward: Goods): Wish => ({
  desc: `拥有${level}级武将`,
  finishCondition: { type: 'heroesOfLevel', condition: level, target },
  getAwayId: Place.WUJIANGLIEBIAO,
  reward,
});
export const heroesOfStar = (star: number, target: number, reward: Goods): Wish => ({
  desc: `拥有${star}星武将`,
  finishCondition: { type: 'heroesOfStar', condition: star, target },
  getAwayId: Place.WUJIANGLIEBIAO,
  reward,
});
export const draws = (target: number, reward: Goods): Wish => ({
  desc: '累计招募武将',
  finishCondition: { type: taskGoals.drawHeroes.type, target },
  getAwayId: Place.ZHAOMU,
  reward,
});
export const incomes = (target: number, reward: Goods): Wish => ({
  desc: '累计领取挂机收益',
  finishCondition: { type: taskGoals.claimIncome.type, target },
  getAwayId: Place.ZHENGZHAN,
  reward,
});
export const quickFights = (target: number, reward: Goods): Wish => ({
  desc: '累计快速作战',
  finishCondition: { type: taskGoals.fightQuickly.type, target },
  getAwayId: Place.ZHENGZHAN,
  reward,
});

/**
 * Illusion 1100102 keeps 102, so its first wish gets 16001021 and its second 16001022. An eleventh
 * wish would take the first id of 1100103.
 */
const taskId = (refId: number, place: number) => (refId % 100_000) * 10 + 16_000_000 + place + 1;
/** Ids of tasks in the format of the tables. */
export const taskIds = (refId: number, wishes: readonly Wish[] = []) =>
  wishes.map((_, place) => taskId(refId, place)).join();
export const tasksOf = (refId: number, wishes: readonly Wish[] = []) =>
  wishes.map(({ reward, ...wish }, place) => ({ refId: taskId(refId, place), ...wish, reward: [reward] }));

/** Name of a beast's or illusion's portrait. */
export const beastHead = (name: string): string => `神兽_头像_${name}`;
