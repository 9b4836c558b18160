/*
 * Checks how online rewards are sorted into claimable, next and finished, and how the list of
 * claimed ids changes with the server's answers. The model is real; the reward table, the online
 * time and the network are mocked.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { createServices } from '#test/headless/create-services';
import { ModelStage } from '../model-stage';

const model = ModelStage.instance;

beforeAll(() => {
  createServices();
  // Rewards 1, 2 and 3 need 3600, 600 and 1800 seconds, so the order of ids differs from the order
  // of times.
  const rows = [3600, 600, 1800].map((time, index) => ({ refId: index + 1, time, reward: [] }));
  vi.spyOn(DI.Ref.RefMgronlineRewardRef, 'getRefAll').mockReturnValue(rows);
  vi.spyOn(DI.CtrlMgr.CtrlTip, 'showRewardGet').mockImplementation(() => {});
});

// At 2000 seconds, rewards 2 (600) and 3 (1800) are claimable and 1 (3600) is next. At 700 with
// reward 2 taken, nothing is claimable, yet the day isn't finished.
it.each([
  { online: 100, taken: [], can: [], next: 1 },
  { online: 2000, taken: [], can: [2, 3], next: 1 },
  { online: 700, taken: [2], can: [], next: 1 },
  { online: 4000, taken: [1, 2], can: [3], next: undefined },
  { online: 4000, taken: [1, 2, 3], can: [], next: undefined },
])('returns the claimable rewards and the next one: %o', ({ online, taken, can, next }) => {
  vi.spyOn(DI.ModelMgr.ModelTime, 'onlineTimeToday', 'get').mockReturnValue(online);
  model.onlineReceivedId = taken;
  const info = model.getOnlineRewardInfo();
  expect(info.canReceivedRefs.map(({ refId }) => refId)).toEqual(can);
  expect(info.nextTargetRef?.refId).toBe(next);
  expect([info.canReceived, info.finished]).toEqual([can.length > 0, taken.length === 3]);
});

it('keeps the claimed rewards until the server sends them again', async () => {
  const send = vi.spyOn(DI.Net, 'send');
  const taken = async (answer: object) => {
    send.mockResolvedValueOnce(answer as never);
    await model.CmdOnlineRewardInfoReqMsg();
    return model.onlineReceivedId;
  };
  expect(await taken({ cmdOnlineInfo: { receivedId: [1] } })).toEqual([1]);
  // An answer without info changes nothing.
  expect(await taken({ cmdOnlineInfo: null })).toEqual([1]);
  send.mockResolvedValueOnce({ refId: [2], reward: null } as never);
  // Claiming adds the id to those known. The null reward shows no popup.
  await model.CmdOnlineRewardTakeReqMsg([2]);
  expect(model.onlineReceivedId).toEqual([1, 2]);
  // Unlike null, an empty list is a valid state and replaces the old ids.
  expect(await taken({ cmdOnlineInfo: { receivedId: [] } })).toEqual([]);
});
