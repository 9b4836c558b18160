import type { StageIncomeParams } from '#app/game/stage/stage-income';

const hour = 3_600_000;

const income = (hours: number, goods: readonly [refId: number, number: number][]): StageIncomeParams => ({
  currentTime: hours * hour,
  cmdGoodsList: { tlCmdGoods: goods.map(([refId, number]) => ({ refId, number, id: 0 })) },
});

export const typicalIncome = income(7.6, [
  [100001, 62_000],
  [100012, 27_000],
  [100005, 4100],
  [100016, 42],
  [200003, 42],
]);

export const fullestIncome = income(19, [
  [100001, 12_345_678],
  [100012, 9_876_543],
  [100005, 999_999],
  [100016, 240],
  [200001, 12],
  [200003, 1200],
  [200004, 12],
  [200005, 12],
  [200006, 12],
  [200007, 12],
  [200008, 12],
  [800105, 1],
  [800402, 1],
  [600504, 1],
  [700602, 30],
  [2100002, 20],
]);
