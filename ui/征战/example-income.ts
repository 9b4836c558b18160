import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import type { StageIncomeParams } from '#app/game/stage/income/stage-income';

const { gold, heroExperience, lordExperience, intelligence } = Currency;
const {
  ascensionPill,
  commonVoucher,
  goldChest,
  experienceChest,
  campaignChest,
  shardsOf4Stars,
  shardsOf5Stars,
} = Item;

const hour = 3_600_000;

const income = (hours: number, goods: readonly [refId: number, number: number][]): StageIncomeParams => ({
  currentTime: hours * hour,
  cmdGoodsList: { tlCmdGoods: goods.map(([refId, number]) => ({ refId, number, id: 0 })) },
});

export const typicalIncome = income(7.6, [
  [gold, 62_000],
  [heroExperience, 27_000],
  [lordExperience, 4100],
  [intelligence, 42],
  [ascensionPill, 42],
]);

export const fullestIncome = income(19, [
  [gold, 12_345_678],
  [heroExperience, 9_876_543],
  [lordExperience, 999_999],
  [intelligence, 240],
  [commonVoucher, 12],
  [ascensionPill, 1200],
  [goldChest, 12],
  [experienceChest, 12],
  [campaignChest, 12],
  [shardsOf4Stars, 12],
  [shardsOf5Stars, 12],
  [HeroId.yueJin, 1],
  [HeroId.xiangYu, 1],
  [600504, 1],
  [700602, 30],
  [2100002, 20],
]);
