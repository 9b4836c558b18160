/*
 * Plays through the draw sign-in with a client whose world has a movable clock, from the first
 * signing until the event disappears. It checks the welfare list, the refusal of a second signing
 * and the total of vouchers gained.
 */
import { expect, it } from 'vitest';
import { WelfareCenterDailySignType } from '#app/enum/daily-sign';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { rulesOf } from '../rules-of';
import { openingTime } from '../servers';
import { TestClient, testWorld } from '../test-client';

const day = 86_400_000;
const signType = WelfareCenterDailySignType.signSummom;
const [commonVoucher, rareVoucher] = [200001, 200002];

it('gives a thousand draws to who signs every day of a server that is a week old', async () => {
  let now = Date.UTC(2027, 0, 13, 4);
  // The world reads `now` through this closure, so adding a day below moves its calendar.
  const world = testWorld({ rules: await rulesOf('welfare-center'), now: () => now });
  const serverId = 2;
  now = openingTime(world, serverId) + 7 * day;
  const client = new TestClient(world).enterAsNewRole('玄德', { serverId });
  const drawsOwned = () => client.player.count(commonVoucher) + client.player.count(rareVoucher);
  // Vouchers of both kinds that a new role already owns are left out of the result.
  const before = drawsOwned();
  for (let signed = 0; signed < 20; signed++) {
    const { tlRefId } = client.ask('CmdWelfareInfoReqMsg');
    expect(tlRefId).toEqual([eCARD_FUNCTION_TYPE.QIAN_DAO_SONG_QIAN_CHONG]);
    const { currRefId: refId } = client.ask('CmdMonthSigninInfoReqMsg', { signType });
    client.ask('CmdMonthSigninReqMsg', { type: 1, refId, signType });
    // Has to come before the clock moves on, as the refusal holds for the same day only.
    expect(() => client.ask('CmdMonthSigninReqMsg', { type: 1, refId, signType })).toThrow('今日已签到');
    now += day;
  }
  // 20 signings bring 1000 vouchers, 50 on average.
  expect(drawsOwned() - before).toBe(1000);
  expect(client.ask('CmdWelfareInfoReqMsg').tlRefId).toEqual([]);
  expect(() => client.ask('CmdMonthSigninInfoReqMsg', { signType })).toThrow('活动已结束');
});
