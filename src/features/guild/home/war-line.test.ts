/*
 * Checks the announcement of the next guild war on different weekdays, with a fixed server time
 * and a war table that names Wednesday and Saturday.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { day, hour } from '#sandbox/core/durations';
import { startServices } from '#test/net/in-process-server';
import { warLine } from './war-line';

/**
 * Midnight at the start of a Saturday, from which the cases count. Minus two days plus nine hours
 * is Thursday 09:00, minus one hour is Friday 23:00, and plus one day is Sunday, when Wednesday
 * the 20th comes next.
 */
const saturday = Date.parse('2027-01-16T00:00:00+08:00');

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await startServices();
  await DI.Ref.preload('guildwarStatusRef', 'serverGroupFunctionRef');
  const table = DI.Ref.RefMgrguildwarStatusRef;
  const wednesdayAndSaturday = { refId: 2, key: 'match', time: [{ week: 3 }, { week: 6 }] };
  vi.spyOn(table, 'getRef').mockImplementation((column, value) =>
    column === 'key' && value === 'match' ? wednesdayAndSaturday : undefined,
  );
});

it.each([
  ['on a Thursday', -2 * day + 9 * hour, /^下一场：.*1月16日/],
  ['on a Friday', -hour, /^下一场：.*明天/],
  ['on the day itself', 20 * hour, /^\[color=#00ff00\]等待开战/],
  ['on a Sunday', day, /^下一场：.*1月20日/],
])('announces the next guild war: %s', async (_when, since, words) => {
  vi.spyOn(DI.ModelMgr.ModelTime, 'millisecondServerTime', 'get').mockReturnValue(saturday + since);
  expect(await warLine()).toMatch(words);
});
