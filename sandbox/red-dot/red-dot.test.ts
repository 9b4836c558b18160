/*
 * Drives a test client with an adjustable clock to show that a mute lasts through the day and ends
 * on the next.
 */
import { expect, it } from 'vitest';
import { CmdRedPointType } from '#app/generated/enums';
import { enterAsNewRole } from '#sandbox/core/test-client';

it('enables muted badges again after midnight, even without a new login', () => {
  let now = Date.parse('2027-01-01T23:59:00+08:00');
  const client = enterAsNewRole({ now: () => now });
  const badge = { module: CmdRedPointType.guild_skill, subType: 0 };
  const reminds = () => client.player.records.CmdRedPointVO.get(badge.module, badge.subType).todayTips;
  client.ask('CmdRedPointSaveReqMsg', { ...badge, todayTips: false });
  client.ask('CmdHeartBeatReqMsg');
  expect(reminds()).toBe(false);
  // Two minutes lead from 23:59 to 00:01 at UTC+8, so the next heartbeat begins a new day.
  now += 120_000;
  client.ask('CmdHeartBeatReqMsg');
  expect(reminds()).toBe(true);
});
