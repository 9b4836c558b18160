/*
 * Tests the activity model against one local game that all tests share. They change server records
 * through `game.change`, or replace `DI.Net.send` where the answer itself matters, and then read
 * the result from `ModelAct`. Because the game is entered once in `beforeAll`, records that one
 * test adds are still there for the next.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { Currency } from '#app/enum/goods';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { openActivity } from '#sandbox/events/running-activities';
import { clock } from '#test/headless/clock';
import { LocalGame } from '#test/net/local-game';

const { newYear, luckyStar } = CmdActivityTypeEnum;

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['activity/banquet', 'activity/lucky-star'] });
});

/**
 * Times are in seconds, unlike `clock.now`, and the record has no `jsonNames`.
 */
function addActivity(id: string, type: CmdActivityTypeEnum, startTime: number, endTime: number): void {
  game.change(({ records }) => {
    records.CmdActivitySimpleVO.put({
      id,
      cmdActivityTypeEnum: type,
      cmdActivityTime: { startTime, endTime },
    });
  });
}

it('finds the running activity of a type and its end', () => {
  const { ModelAct } = DI.ModelMgr;
  const start = Math.floor(clock.now / 1000);
  addActivity('a', newYear, start, start + 100);
  addActivity('b', newYear, start, start + 200);
  const look = (second: number) => {
    clock.now = second * 1000;
    return [ModelAct.getCmdActivitySimpleVO(newYear)?.id, ModelAct.getActEndTime(newYear) - start];
  };
  // At second 0 both run: the first one is found, but the end is the later of the two, 200. The
  // end second itself no longer counts as running, so at 100 only `b` is left. Before the start
  // the end is 0, hence `-start`, while after the last end it stays 200.
  expect([-1, 0, 100, 200].map(second => look(start + second))).toEqual([
    [undefined, -start],
    ['a', 200],
    ['b', 200],
    [undefined, 200],
  ]);
  // The clock still stands at second 200, the moment `b` ended.
  expect(ModelAct.isOpenAct(newYear)).toBe(false);
});

it('loads the tables of an activity, and removes them when it ends', async () => {
  const { ModelAct } = DI.ModelMgr;
  const banquet = ModelAct.getCmdActivitySimpleVO(CmdActivityTypeEnum.summonFeast)!;
  await ModelAct.cmdActivityJsonReqMsg(banquet.id, banquet.jsonNames);
  expect(ModelAct.jsonMap.get('summonFeastRankSumonRef')?.actId).toBe(banquet.id);
  // Places 10 and 11 fall on two sides of a group border, and 101 is beyond the last group, hence
  // -1.
  expect([1, 10, 11, 101].map(place => ModelAct.getRankTypeIndex(place))).toEqual([1, 4, 5, -1]);
  game.change(({ records }) => records.CmdActivitySimpleVO.delete(banquet.id));
  expect([...ModelAct.jsonMap.keys()]).toEqual([]);
  expect(ModelAct.getRankTypeIndex(1)).toBe(-1);
});

it('skips tables that are not valid JSON', async () => {
  const { ModelAct } = DI.ModelMgr;
  vi.spyOn(DI.Net, 'send').mockResolvedValueOnce({
    cmdActivityJson: [
      { jsonName: 'broken', value: '{"refId": 1' },
      { jsonName: 'whole', value: '[{"refId": 1}]' },
    ],
  });
  await ModelAct.cmdActivityJsonReqMsg('a', ['broken', 'whole']);
  expect([...ModelAct.jsonMap]).toEqual([['whole', Object.assign([{ refId: 1 }], { actId: 'a' })]]);
});

it('returns the function that opens an activity', async () => {
  const { ModelAct } = DI.ModelMgr;
  game.change(({ world }) => openActivity(world, 'luckyStar'));
  addActivity('bare', CmdActivityTypeEnum.panda, 0, 0);
  // `panda` has a bare record and gives `undefined`; `kylin`, for which this test adds nothing,
  // gives `null`.
  expect(await ModelAct.getActRefIdByType(CmdActivityTypeEnum.panda)).toBeUndefined();
  expect(await ModelAct.getActRefIdByType(luckyStar)).toBe(8301);
  expect(await ModelAct.getActRefIdByType(CmdActivityTypeEnum.kylin)).toBeNull();
});

it('clears the cached purchases when another player logs in', async () => {
  const { ModelAct } = DI.ModelMgr;
  await ModelAct.requestCmdRechargeTypeInfo(201);
  // Leaving and entering as the same player keeps the cache; only the changed `playerId` below
  // clears it.
  await ModelAct.exit();
  await ModelAct.afterEnterGame();
  expect(ModelAct.getCacheCmdRechargeTypeInfo(201)?.info.type).toBe(201);
  vi.spyOn(DI.CacheMgr, 'getCmdPlayer').mockReturnValueOnce({ playerId: 7 } as never);
  await ModelAct.afterEnterGame();
  expect(ModelAct.getCacheCmdRechargeTypeInfo(201)).toBeNull();
});

it.each([
  ['pay_68', 68],
  ['gift_7', 7],
  ['gift', undefined],
])('%s costs %s', (goodsId, price) => {
  expect(DI.ModelMgr.ModelAct.getRechargeAmount(goodsId)).toBe(price);
});

it('opens the first charge at the first step that is not paid for', async () => {
  const { ModelAct } = DI.ModelMgr;
  const openFirstCharge = vi.fn();
  vi.spyOn(DI.CtrlMgr, 'getCtrlActivity').mockResolvedValue({ openFirstCharge } as never);
  vi.spyOn(DI.Ref.RefMgrrechargeTypeRef_201, 'getRefAll').mockReturnValue([
    { refId: 1, reward: [] },
    { refId: 2, reward: [] },
    { refId: 3, reward: [] },
  ]);
  // Step 1 counts as paid and step 2 does not. So step 3 is never asked for, and the screen gets
  // 1, the position of step 2 counted from 0.
  const ask = vi
    .spyOn(ModelAct.firstCharge, 'requestFirstChargeInfo')
    .mockImplementation(async refId => refId < 2);
  await ModelAct.checkOpenFirstCharge();
  expect([openFirstCharge.mock.calls, ask.mock.calls]).toEqual([[[1]], [[1], [2]]]);
});

it('notifies screens of a claimed gift before the reward is shown', async () => {
  const { ModelAct } = DI.ModelMgr;
  const steps: unknown[] = [];
  const reward = { tlCmdGoods: [{ refId: Currency.diamonds, number: 5 }] };
  vi.spyOn(DI.CtrlMgr.CtrlTip, 'showRewardGet').mockImplementation(goods => void steps.push(goods));
  // `steps` is both the log and the owner of the listeners. The reverse lookup of the enum logs
  // readable names.
  const listen = (type: DIEventType) =>
    DI.DIEvent.addEvent(type, steps, () => void steps.push(DIEventType[type]));
  listen(DIEventType.BACK_SERVER_GET_ACT_GIFT);
  listen(DIEventType.BACK_SERVER_GET_ACT_TASK);
  const send = vi.spyOn(DI.Net, 'send').mockResolvedValue({ reward });
  await ModelAct.cmdActivityRechargeTakeRewardReqMsg('a', 'table', 1);
  await ModelAct.cmdActivityTaskTakeRewardReqMsg('a', 'table', 1);
  expect(steps).toEqual(['BACK_SERVER_GET_ACT_GIFT', reward.tlCmdGoods, 'BACK_SERVER_GET_ACT_TASK']);
  expect(send.mock.lastCall![0].cmdReqMsg).toMatchObject({ highReward: false });

  // A request without an answer must neither notify nor show a reward, so the log stays at three
  // entries.
  send.mockResolvedValue(undefined);
  await ModelAct.cmdActivityRechargeTakeRewardReqMsg('a', 'table', 1);
  expect(steps).toHaveLength(3);
  send.mockRestore();
});
