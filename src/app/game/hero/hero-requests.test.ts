/*
 * Checks what the hero requests send, which tips they show and when the comparison screens open.
 * `DI.Net.send` is mocked, so requests land in `asked` and get whatever `answer` holds at that
 * moment. The tests share one game and one hero, set up once, while `asked` and `answer` start
 * afresh before each test.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { Currency } from '#app/enum/goods';
import type { RequestMsg } from '#framework/proto/request-msg';
import { screensSettled } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { ModelHero } from './model-hero';

const model = ModelHero.instance;
const gold = [{ refId: Currency.gold, number: 5 }];
const starUp = vi.fn();
const rankUp = vi.fn();
/** The server's next answer; `undefined` if it refuses. */
let answer: object | undefined;
let asked: [name: string, body: unknown][];
let heroId: number;

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ showsRewards: true });
  heroId = Number(model.getAllCmdHero()[0].monsterUniqueId);
  vi.spyOn(DI.Net, 'send').mockImplementation(async (request: RequestMsg) => {
    asked.push([request.getReqMsgProtoName(), request.cmdReqMsg]);
    return answer as never;
  });
  // `showGrowth` picks a screen by its name and calls `load` on it, so these keys have to match.
  const results = { UpStarStarUpTip: { load: starUp }, UpStarCasteUpTip: { load: rankUp } };
  vi.spyOn(DI.CtrlMgr, 'getCtrlUpStar').mockResolvedValue(results as never);
});

beforeEach(() => {
  asked = [];
  answer = {};
  // Clears the recorded calls only; the mocked implementations set once in `beforeAll` stay in
  // force.
  vi.clearAllMocks();
});

test('the comparison after a new star opens once the rewards are closed', async () => {
  const onStarUp = vi.fn();
  DI.DIEvent.addEvent(DIEventType.HERO_STAR_UP, onStarUp, onStarUp);
  const before = structuredClone(model.getCmdHeroByUid(heroId)!.level);
  answer = { reward: { tlCmdGoods: gold } };
  expect(await model.cmdMonsterStarUpReqMsg(heroId, [], [])).toBe(true);
  await screensSettled();
  // The event and the tip come at once, but the comparison waits until the rewards are closed.
  expect([onStarUp.mock.calls, game.tips, starUp.mock.calls]).toEqual([[[heroId]], ['升星成功'], []]);

  const { rewardGet } = DI.CtrlMgr.CtrlTip;
  // Further rewards shown before the final `unload` must not cause a second comparison.
  for (const _other of [1, 2]) {
    rewardGet.next();
    await screensSettled();
    DI.CtrlMgr.CtrlTip.showRewardGet(gold);
    await screensSettled();
  }
  rewardGet.unload();
  await screensSettled();
  expect(starUp.mock.calls).toMatchObject([[{ monsterUniqueId: heroId, level: before }]]);

  // Without goods there is nothing to wait for, so the comparison opens directly and the count
  // goes from 1 to 2.
  answer = {};
  await model.cmdMonsterStarUpReqMsg(heroId, [], []);
  expect(starUp).toHaveBeenCalledTimes(2);
});

test('refused requests show no success', async () => {
  answer = undefined;
  const results = [
    await model.cmdMonsterStarUpReqMsg(heroId, [], []),
    await model.cmdMonsterCasteUpReqMsg(heroId),
    await model.cmdMonsterTacticsOnReqMsg(heroId, 1, 2),
    await model.CmdMonsterSplitReqMsg([heroId]),
  ];
  expect([results.some(Boolean), game.tips, starUp.mock.calls, rankUp.mock.calls]).toEqual([
    false,
    [],
    [],
    [],
  ]);
});

test('requests for talents and resets have the right names and parameters', async () => {
  await model.cmdMonsterTalentUnlockReqMsg(heroId, 2);
  await model.CmdMonsterTalentLevelUpReqMsg(heroId, 2, 30);
  await model.CmdMonsterEquipmentCastingResetReqMsg(heroId, 2);
  await model.CmdMonsterEquipmentCastingResetReqMsg(heroId, 1, 4);
  // An answer that arrives without success still counts as a failure: a tip appears and the result
  // is `undefined`.
  answer = { success: false };
  expect(await model.requestEquipRefineLvUp(heroId, 1, 0)).toBeUndefined();
  // Leaves out the fifth request, for refining. `type` is expected only where the call passed it.
  expect(asked.slice(0, 4)).toEqual([
    ['CmdMonsterTalentLevelUpReqMsg', { monsterId: heroId, site: 2 }],
    ['CmdMonsterTalentUnlockReqMsg', { monsterId: heroId, site: 2, talentRefId: 30 }],
    ['CmdMonsterEquipmentCastingResetReqMsg', { monsterUniqueId: heroId, resetType: 2 }],
    ['CmdMonsterEquipmentCastingResetReqMsg', { monsterUniqueId: heroId, resetType: 1, type: 4 }],
  ]);
  expect(game.tips).toEqual(['操作成功', '天赋激活成功', '精炼失败']);
});
