/*
 * Moves a clock through the life of an offer and compares the time left after each check.
 */
import { expect, test } from 'vitest';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { day } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole } from '#sandbox/core/test-client';

const { SUPER_GIFT, Silk_Boss } = eCARD_FUNCTION_TYPE;

test('offers new packs when the last ones have expired, and not before', async () => {
  let now = 1_800_000_000_000;
  const client = enterAsNewRole({ rules: await rulesOf('activity/super-gift'), now: () => now });
  const check = (actFunctionOpenRefId: number) => {
    client.ask('CmdDisplayCheckReqMsg', { actFunctionOpenRefId });
    // `endTime` is in seconds and the clock in milliseconds. The result is the time left, with 0
    // at the very end.
    return client.player.records.CmdDisplayVO.all().map(record => [
      record.actFunctionOpenRefId,
      record.endTime * 1000 - now,
    ]);
  };
  now += day;
  expect(check(SUPER_GIFT)).toEqual([[SUPER_GIFT, 2 * day]]);
  now += 2 * day;
  // Checking another function leaves the expired offer as it is. Only its own check renews it.
  expect(check(Silk_Boss)).toEqual([[SUPER_GIFT, 0]]);
  expect(check(SUPER_GIFT)).toEqual([[SUPER_GIFT, 3 * day]]);
});
