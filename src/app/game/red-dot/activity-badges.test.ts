import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { startServices } from '#test/net/in-process-server';
import { fromActivity, fromAllOf, fromEvent, sumOfAllOf } from './activity-badges';
import type { BadgeRule } from './badge-rules';
import { RedDotType } from './red-dot-type';

const { weekcard, wealthGod } = CmdActivityTypeEnum;
const points = (...numbers: [name: string, number: number][]) =>
  numbers.map(([jsonName, number]) => ({ jsonName, number }));
const numberOf = (rule: BadgeRule) => rule(RedDotType.RDWeekCardRecharge).getNumber();

beforeAll(startServices);

function list(...records: ReturnType<typeof points>[]): void {
  const activities = records.map(redPoint => ({ cmdActivityTypeEnum: weekcard, redPoint }));
  vi.spyOn(DI.CacheMgr, 'getTlCmdActivitySimpleVO').mockReturnValue(activities as never);
}

it('shows the number of a table, from the first record that has it', () => {
  const rule = fromActivity(weekcard, 'a');
  list();
  expect(numberOf(rule)).toBe(0);
  list(points(['b', 1]), points(['a', 3]));
  expect(numberOf(rule)).toBe(3);
  list(points(['a', 0]), points(['a', 3]));
  expect([rule, fromActivity(weekcard, 'a', 'b'), fromActivity(wealthGod, 'a')].map(numberOf)).toEqual([
    0, 3, 0,
  ]);
});

it('checks the tables of a record in the given order', () => {
  const redPoint = points(['c', 5], ['b', 2], ['a', 0]);
  const rule = fromEvent(() => ({ redPoint }), 'a', 'b', 'c');
  expect([rule, fromEvent(() => undefined, 'a')].map(numberOf)).toEqual([2, 0]);
});

it('sums up the numbers of all tables of an event', () => {
  list(points(['a', 2], ['b', 3]), points(['a', 9]));
  expect(numberOf(sumOfAllOf(weekcard))).toBe(5);
  const running = vi.spyOn(DI.ModelMgr.ModelAct, 'getCmdActivitySimpleVO');
  running
    .mockReturnValueOnce({ redPoint: points(['a', 0], ['b', 4]) } as never)
    .mockReturnValueOnce(undefined);
  expect([fromAllOf(weekcard), fromAllOf(weekcard)].map(numberOf)).toEqual([1, 0]);
});
