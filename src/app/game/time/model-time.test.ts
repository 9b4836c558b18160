/*
 * Checks the server clock, the change of day and the online time by driving a simulated device
 * clock. Each test enters the model ten seconds before midnight and exits it afterwards, because
 * all of them share one instance.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventCenter } from '#app/controller/di-event-center';
import type { CmdHeartBeatRspMsg, CmdPlayerVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { FWEventType } from '#framework/fw-event-type';
import { NetSocket } from '#framework/net-socket';
import { day } from '#sandbox/core/durations';
import { clock } from '#test/headless/clock';
import { ModelTime } from './model-time';

const model = ModelTime.instance;

beforeEach(async () => {
  // The device's clock is wrong.
  clock.now = Date.parse('2020-01-01');
  // The server time must be set before `enter`, which stores the current day and the start of the
  // online time.
  model.setServerTimeByPlayerEnter(at('2027-05-05T23:59:50'));
  DI.DIEvent = DIEventCenter.instance;
  const player = { openServerTime: at('2027-05-04T10:00') } as CmdPlayerVO;
  DI.CacheMgr = { getCmdPlayer: () => player } as typeof DI.CacheMgr;
  await model.enter();
});

afterEach(() => model.exit());

function at(text: string): number {
  // The fixed offset makes the dates independent of the time zone of the machine that runs the
  // tests.
  return Date.parse(`${text}+08:00`);
}

function pass(seconds: number): void {
  // Single seconds let the model's timer run as it does in play, instead of jumping over midnight
  // in one step.
  for (let second = 0; second < seconds; second++) clock.turn(1000);
}

test('the next day starts once, at midnight on the server', async () => {
  const onNextDay = vi.fn();
  FW.FWEvent.eventProxy.addListener(FWEventType.theNextDay, model, onNextDay);
  // The server opened on the 4th and it is the 5th, hence day 2. Midnight is 10 seconds away,
  // hence -10,000 ms.
  expect([model.openServerDay, model.getNowOffsetTime(24)]).toEqual([2, -10_000]);
  pass(9);
  expect(onNextDay).not.toHaveBeenCalled();
  // This ends at 00:00:19. The timer keeps checking after midnight, but the stored day has already
  // moved on, so the event isn't repeated.
  pass(20);
  expect(onNextDay).toHaveBeenCalledOnce();
  expect([model.openServerDay, model.getTimeStr()]).toEqual([3, '2027-05-06 00:00:19']);
  FW.FWEvent.eventProxy.removeCallerListener(model);
});

test('the online time grows and is reset at midnight', async () => {
  DI.Net = { send: async () => ({ onlineTimeToday: 3600 }) } as unknown as typeof DI.Net;
  await model.CmdOnlineRewardInfoReqMsg();
  pass(5);
  expect(model.onlineTimeToday).toBe(3605);
  pass(15);
  // 20 seconds after 23:59:50 it is 00:00:10. `checkDay` has moved the start of the online time to
  // midnight, which leaves 10 seconds.
  expect(model.onlineTimeToday).toBe(10);
});

test("the heartbeat of the player's own server corrects a changed clock", () => {
  const systemTime = model.serverTime;
  const heartbeat = (connection: string): void =>
    NetSocket.msgEventProxy.execute('CmdHeartBeatRspMsg', { systemTime } as CmdHeartBeatRspMsg, connection);
  clock.now += day;
  heartbeat('ladder');
  // The heartbeat of another connection is ignored, so the server time is still a day (86,400
  // seconds) ahead.
  expect(model.serverTime).toBe(systemTime + 86_400);
  heartbeat('main');
  expect(model.serverTime).toBe(systemTime);
});
