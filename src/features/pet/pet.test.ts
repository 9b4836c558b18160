/*
 * Plays the beast features against a local game: real screens are opened and tapped, and the
 * results are read from the player's records, the tips and the shown texts. The game is created
 * once and shared, so records changed by one test are still there in the next, and some tests
 * build on that. Blocks that need a certain state set it up themselves. Time is driven by `clock`,
 * which has to be advanced before delayed redraws and automatic levelling take effect.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { Currency, Item } from '#app/enum/goods';
import { CmdMagicCubeStatus } from '#app/generated/enums';
import type { ProxyClass } from '#framework/ui/ui-base-proxy';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import type { Component } from '#platform/ui/component';
import { illusionStones, shapeJades, soulStones } from '#ref/shared/pet-goods';
import { day } from '#sandbox/core/durations';
import { countAction } from '#sandbox/task/actions';
import { clock } from '#test/headless/clock';
import { openScreen, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { holdAnswer } from '#test/net/hold-answer';
import { LocalGame } from '#test/net/local-game';
import type { CtrlPet } from './index';
import { PetSmeltPool } from './pet-smelt-pool';
import { PetSoul } from './pet-soul';
import { taskIdsOf } from './show-beast-task';

const [tiger, dragon, kirin] = [1100001, 1100002, 1100005];
const [white, qiongqi, ink] = [1100101, 1100102, 1100105];
const { gold, beastMana } = Currency;
const { beastPill } = Item;
const { locked, unlocked, activated } = CmdMagicCubeStatus;

let game: LocalGame;
let pets: CtrlPet;
/**
 * Stands in for the dialog that shows where to get an item, so that tests can check the request
 * without opening it.
 */
const showItemFrom = vi.fn();

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['pet'] });
  // The feature is loaded only after the game has been entered, and before its controller is read
  // from DI on the next line.
  await import('./index');
  pets = DI.CtrlMgr.CtrlPet as CtrlPet;
  vi.spyOn(DI.CtrlMgr.CtrlBag, 'showItemFrom').mockImplementation(showItemFrom);
  // The level matters below: raising is refused to beasts whose level has outgrown the player's
  // 40.
  game.change(({ role }) => (role.level = 40));
});

// The mock is shared by all tests; without clearing it, an earlier call would break the check that
// nothing was shown.
beforeEach(() => showItemFrom.mockClear());

const owned = (refId: number) => game.player.count(refId);
const growth = () => game.player.records.CmdMagicCubePlayerInfoVO.get();
const beast = (refId: number) => game.player.records.CmdMagicCubeInfoVO.get(refId);
const illusion = (refId: number) => game.player.records.CmdMagicCubeIllusionVO.get(refId);

const panel = (type: ProxyClass) => UIProxyMgr.instance.getUIProxy(type)!;

/**
 * Claiming or melting brings up a reward dialog, which is closed before the test taps on the
 * screen below.
 */
async function closeReward(): Promise<void> {
  DI.CtrlMgr.CtrlTip.rewardGet.unload();
  await screensSettled();
}

async function openBeasts(): Promise<Component> {
  pets.clickPet();
  await screensSettled();
  // Redraws of the screen are delayed, so the clock has to move on before its contents are read.
  await clock.pass(100);
  return pets.petMain.ui!.com;
}

it('a beast wakes when all its tasks are done, and joins the team', async () => {
  // Raising the heroes to 25 completes the second task in advance, which is why it alone reads 3/3
  // below.
  game.change(({ records }) => {
    for (const hero of records.CmdMonsterVO.all()) hero.level = 25;
  });
  const com = await openBeasts();
  const texts = rowsOf(com, 'list_task').map(row => row.tm('lb_task').text);
  expect(texts).toEqual([
    '通关主线关卡(0/36)',
    '拥有25级武将(3/3)',
    '累计招募武将(0/20)',
    '累计领取挂机收益(0/4)',
  ]);

  await tap(rowsOf(com, 'list_task')[1].tm('btn_get'));
  await clock.pass(100);
  expect(com.tm('bar.text').text).toBe('1/4');

  game.change(player => {
    // Index 35 is the 36th stage, matching the 36 that the first task asks for. The 20 draws reach
    // their goal exactly, while the 10 incomes exceed the 4 needed.
    player.records.CmdMainStageVO.get().currentStageId = DI.Ref.RefMgrstageRef_1.getRefAll()[35].stageRefId;
    countAction(player, 'CmdSummonOnceReqMsg', 20);
    countAction(player, 'CmdMainTakeRewardReqMsg', 10);
  });
  // The gap skips the second task, whose reward was already claimed by the tap above.
  const [stages, , draws, incomes] = taskIdsOf(DI.Ref.RefMgrmagicCubeRef.getRef('refId', tiger)!);
  for (const task of [stages, draws, incomes]) {
    // Checked before each of the three claims: the dragon must stay locked until the tiger's last
    // task has been claimed.
    expect(beast(dragon).status).toBe(locked);
    await DI.ModelMgr.ModelPet.CmdMagicCubeTaskRewardReqMsg(tiger, task);
  }
  await clock.pass(100);
  expect([beast(tiger).status, beast(dragon).status]).toEqual([activated, unlocked]);
  expect(com.tmc('状态').selectedIndex).toBe(1);

  await closeReward();
  const power = () => game.player.role.power;
  // Power is taken before the beast joins, so the comparison at the end shows what joining adds.
  const before = power();
  await tap(com.tm('btn_goAct'));
  await clock.pass(1000);
  expect(DI.CtrlMgr.CtrlHero.heroFormation.isLoad).toBe(true);
  expect(game.player.records.CmdFormationVO.get(FormationType.main).magicCubeRefId).toBe(tiger);
  expect(power()).toBeGreaterThan(before);
});

it('the first sleeping beast is shown, and those after it are locked', async () => {
  const com = await openBeasts();
  // This builds on the previous test: the tiger is awake by now, so the dragon is the first
  // sleeping beast.
  expect(com.tm('lb_skill').text).toBe('龙行云雨 Lv.1');
  await tap(com.tm('btn_right'));
  expect(game.tips).toEqual(['请先激活当前神兽']);
  const [wish] = taskIdsOf(DI.Ref.RefMgrmagicCubeRef.getRef('refId', kirin)!);
  game.change(({ records }) => (records.CmdMainStageVO.get().currentStageId = 10_010_199));
  // Even with the stage far advanced, the claim fails for the kirin, as the dragon before it still
  // sleeps.
  expect(await DI.ModelMgr.ModelPet.CmdMagicCubeTaskRewardReqMsg(kirin, wish)).toBe(false);
});

describe('when all beasts are awake', () => {
  let com: Component;

  beforeEach(async () => {
    // Both records are needed: each beast must be awake, and the player's growth record must be
    // active, before the raising page shows.
    game.change(({ records }) => {
      for (const each of records.CmdMagicCubeInfoVO.all()) each.status = activated;
      records.CmdMagicCubePlayerInfoVO.put({ level: 1, skillLevel: 1, active: activated });
    });
    game.setOwned(gold, 10_000_000);
    game.setOwned(beastPill, 1000);
    com = await openBeasts();
  });

  const isLevelling = () => com.tm('btn_upLvStop').visible;

  it.each([
    { end: 'a tap', stop: () => tap(com.tm('btn_upLvStop')) },
    { end: 'another beast', stop: () => tap(com.tm('btn_right')) },
  ])('automatic levelling runs until $end', async ({ stop }) => {
    // Stepping left first makes sure that another beast follows, since the second case stops by
    // turning right.
    await tap(com.tm('btn_left'));
    await tap(com.tm('btn_upLvOnce'));
    await clock.pass(350 * 10);
    // A step costs 4 pills, so the pills spent tell the number of steps. Ten intervals of 350 ms
    // should give about 10; 9 to 11 are accepted.
    const steps = (1000 - owned(beastPill)) / 4;
    expect([isLevelling(), steps > 8, steps < 12]).toEqual([true, true, true]);
    await stop();
    // The remaining pills are noted after stopping; five more seconds must not use up another one.
    const left = owned(beastPill);
    await clock.pass(5000);
    expect([isLevelling(), owned(beastPill)]).toEqual([false, left]);
  });

  it('two quick taps pay once', async () => {
    const key = com.tm('btn_upLv');
    await Promise.all([tap(key), tap(key)]);
    // One payment takes 4 of the 1000 pills; a second would leave 992.
    expect(owned(beastPill)).toBe(996);
  });

  it.each([
    ['btn_upLvOnce', 'btn_upLv'],
    ['btn_upLv', 'btn_upLvOnce'],
  ])('%s, and %s before the answer, pay once', async (...keys) => {
    // Four pills pay for exactly one step, so a second request would have nothing left to spend.
    game.setOwned(beastPill, 4);
    await clock.pass(100);
    // Holding back the answer keeps the first request open while the second button is tapped, in
    // both orders.
    const answer = holdAnswer('CmdMagicCubeLevelUpReqMsg');
    for (const key of keys) await tap(com.tm(key));
    await answer();
    await clock.pass(1000);
    expect([isLevelling(), game.tips]).toEqual([false, ['升级成功']]);
  });

  it('automatic levelling stops when the screen closes', async () => {
    await tap(com.tm('btn_upLvOnce'));
    pets.petMain.unload();
    await screensSettled();
    const left = owned(beastPill);
    await clock.pass(5000);
    expect(owned(beastPill)).toBe(left);
  });

  it('automatic levelling stops without materials; another tap shows where to get more', async () => {
    // Ten pills allow two steps of 4, which leaves 2 pills and gives 8 experience. The third step
    // can't be paid.
    game.setOwned(beastPill, 10);
    await clock.pass(100);
    await tap(com.tm('btn_upLvOnce'));
    await clock.pass(5000);
    expect([isLevelling(), owned(beastPill), growth().currExp]).toEqual([false, 2, 8]);
    // Running out during automatic levelling ends it quietly; only the player's next tap brings up
    // the tip and the item's sources.
    expect(showItemFrom).not.toHaveBeenCalled();
    await tap(com.tm('btn_upLvOnce'));
    expect([isLevelling(), game.tips.at(-1)]).toEqual([false, '升级所需资源不足']);
    expect(showItemFrom).toHaveBeenCalledExactlyOnceWith(beastPill);
  });

  it("the number of forged souls is limited by the beasts' level and the bag", async () => {
    game.setOwned(soulStones, 10);
    // Level 6 has room for 3 souls, so the level is the tighter limit although the bag holds 10.
    game.change(() => (growth().level = 6));
    await tap(com.tm('btn_soul'));
    const dialog = panel(PetSoul).ui!.com;
    // The dialog opens with the maximum already chosen, so one more has no effect: 3 are forged
    // and 7 remain.
    await tap(dialog.tm('按钮_加'));
    await tap(dialog.tm('btn_use'));
    expect([growth().soulLevel, owned(soulStones)]).toEqual([3, 7]);
    // No room is left now, so the slider stands at 0 although there are still souls in the bag.
    await tap(dialog.tm('btn_use'));
    expect(game.tips.at(-1)).toBe('使用数量须大于0');
  });
});

describe('illusions', () => {
  async function openIllusions(): Promise<Component> {
    return openScreen(pets.petMagicMain, tiger);
  }

  it('are activated with mana, worn, raised and taken off', async () => {
    // One short of the 500 that activation costs, so the first attempt has to fail.
    game.setOwned(beastMana, 499);
    game.setOwned(illusionStones, 3);
    game.setOwned(shapeJades, 100);
    const com = await openIllusions();
    await tap(com.tm('btn_right'));
    await tap(com.tm('btn_act'));
    expect(illusion(qiongqi).status).toBe(locked);

    await tap(com.tm('btn_merge'));
    const pool = panel(PetSmeltPool).ui!.com;
    await tap(pool.tm('btn_push'));
    // Three stones melt into 30 mana, and the pool shows the sum with the mana already owned: 499
    // + 30 = 529.
    expect(pool.tm('lb_num').text).toBe('529');
    await tap(pool.tm('btn_do'));
    expect([owned(beastMana), owned(illusionStones)]).toEqual([529, 0]);
    panel(PetSmeltPool).unload();
    await closeReward();

    await tap(com.tm('btn_act'));
    await clock.pass(100);
    // Activation takes 500 of the 529 mana, which leaves 29.
    expect([illusion(qiongqi).status, owned(beastMana)]).toEqual([activated, 29]);
    await tap(com.tm('btn_change'));
    await clock.pass(100);
    expect(beast(tiger).magicCubeIllusionRefId).toBe(qiongqi);
    await tap(com.tm('btn_upLv'));
    await clock.pass(100);
    expect([illusion(qiongqi).level, owned(shapeJades)]).toEqual([2, 94]);
    await tap(com.tm('btn_cancel'));
    // An illusion id of 0 means that the beast wears none.
    expect(beast(tiger).magicCubeIllusionRefId).toBe(0);
  });

  it('one with an unclaimed reward is marked as soon as the screen opens', async () => {
    game.change(player => countAction(player, 'CmdMainTakeRewardReqMsg', 50));
    // The screen may still be loaded from the test before; unloading it makes sure that the marks
    // are those of a fresh opening.
    pets.petMagicMain.unload();
    const com = await openIllusions();
    const marks = rowsOf(com, 'com.list').map(row => row.tmc('红点').selectedPage);
    expect(marks.indexOf('1')).toBe(2);
  });

  it('temporary illusions expire', async () => {
    game.setOwned(beastMana, 200);
    await DI.ModelMgr.ModelPet.CmdMagicCubeActiveReqMsg(ink);
    await DI.ModelMgr.ModelPet.CmdMagicCubeIllusionReplaceReqMsg(tiger, ink);
    const com = await openIllusions();
    await tap(com.tm('btn_left'));
    // Depending on how much time has passed since activation, the remaining time starts with 6 or
    // 7 days.
    expect(com.tm('lb_time').text).toMatch(/^[67]天\d\d:/);
    await clock.pass(100);
    clock.now += 7 * day;
    // After the clock has jumped, another request is made before checking, here one for a
    // different illusion. By then the expired one must be locked and taken off.
    await DI.ModelMgr.ModelPet.CmdMagicCubeIllusionTaskReqMsg(white);
    expect([illusion(ink).status, beast(tiger).magicCubeIllusionRefId]).toEqual([locked, 0]);
  });
});

describe('whether a beast can be raised', () => {
  type Check = 'getLevelUp' | 'getSkillLevelUp' | 'getRefineLevelUp' | 'getSoulLvUp';
  // A record that each case changes in a single respect, so that the tip can be traced to that one
  // value.
  const all = { level: 50, skillLevel: 1, refineLevel: 0, soulLevel: 0, active: activated };

  it.each<[string, Check, Partial<typeof all>, string]>([
    ['the player is too young', 'getLevelUp', { level: 41 }, '等级不足'],
    ['the skill waits for a level', 'getSkillLevelUp', { level: 7 }, ''],
    ['the skill is at its best', 'getSkillLevelUp', { skillLevel: 10 }, '已达到最大技能等级'],
    ['refining waits for a level', 'getRefineLevelUp', { level: 2 }, '已达到最大精炼等级'],
    ['there is no such refining', 'getRefineLevelUp', { refineLevel: 99 }, '无配置信息'],
    ['no more souls fit in', 'getSoulLvUp', { soulLevel: 25 }, '已达到最大铸魂等级'],
    ['there are no souls', 'getSoulLvUp', {}, '铸魂石不足'],
  ])('%s', (_name, check, change, tip) => {
    // No case has souls in the bag. The one with 25 forged souls still expects the tip about the
    // maximum, so that limit must be tested before the bag.
    game.setOwned(soulStones, 0);
    game.change(({ records }) => records.CmdMagicCubePlayerInfoVO.put({ ...all, ...change }));
    expect(DI.ModelMgr.ModelPet[check]()).toEqual({ num: 0, tip });
  });

  it("skills need all beasts awake, souls don't", async () => {
    game.setOwned(soulStones, 10);
    game.change(({ records }) => {
      records.CmdMagicCubePlayerInfoVO.put(all);
      // A single sleeping beast is enough to block the skill, while forging a soul still succeeds.
      records.CmdMagicCubeInfoVO.all()[0].status = locked;
    });
    const { ModelPet } = DI.ModelMgr;
    expect(ModelPet.getSkillLevelUp()).toEqual({ num: 0, tip: '请先激活所有神兽' });
    expect([ModelPet.getSoulLvUp().num, await ModelPet.CmdMagicCubeSoulLevelUpReqMsg(1)]).toEqual([1, true]);
  });
});
