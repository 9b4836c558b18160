/*
 * Simulates 70 days of a player who never pays, with a clock that the test moves, and checks which
 * of two offers is displayed on each day.
 */
import { expect, it } from 'vitest';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { day } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole } from '#sandbox/core/test-client';

it('players who never pay see either the first charge or the daily offer, never both', async () => {
  let now = Date.parse('2027-01-04T10:00:00+08:00');
  const client = enterAsNewRole({ rules: await rulesOf('activity', 'events'), now: () => now });
  const { role, records } = client.player;
  role.level = 30;
  const shownOn = [0, 0];
  for (let passed = 0; passed < 14 + 2 * 28; passed++, now += day) {
    // Any display changes are made while a request is handled, so each day needs one.
    client.ask('CmdHeartBeatReqMsg');
    const shown = (['FIRST_CHARGE', 'ACT_DayFirstCharge'] as const).map(
      name => !!records.CmdDisplayVO.find(eCARD_FUNCTION_TYPE[name])?.display,
    );
    expect(shown).not.toEqual([true, true]);
    for (const at of [0, 1]) shownOn[at] += Number(shown[at]);
  }
  // The first charge fills its 14 days, and the daily offer appears on 14 of the 56 days after
  // them.
  expect(shownOn).toEqual([14, 2 * 7]);
});
