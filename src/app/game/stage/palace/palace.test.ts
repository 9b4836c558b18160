/*
 * Plays the palace through its real screens against a local game: tests tap buttons, then check
 * texts, badges, tips and rewards. `standBehind` jumps to a depth by changing the player's data
 * and requesting it again, while `challenge` wins one floor the way a player would. One game
 * serves all the tests here, so the player's floors carry over, and the first test, which expects
 * floor 1, has to run before the others.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskType } from '#app/enum/campaign';
import { heroFormationType } from '#app/enum/formation';
import { HeroId } from '#app/enum/hero-id';
import { RequestShopPurchase, RequestTaskTakeReward } from '#app/generated/requests';
import type { PassTask } from '#app/widgets/tasks/pass';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { day } from '#sandbox/core/durations';
import { createHero, updateHero } from '#sandbox/hero/heroes';
import { clock } from '#test/headless/clock';
import { screen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const { dianWei, zhangLiao, simaYi, zhenMi, yueJin } = HeroId;
const { HERO_FORMATION_CLOSE, HERO_FORMATION_NORMAL_CLOSE, MOJING_INFO_RETURN } = DIEventType;
const [charm, ghoulShop] = [201201, 450];
let game: LocalGame;
let com: Component;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['stage/palace', 'shop'] });
  game.change(player => {
    // Two levels below the 62 that the floor after 160 demands, which the level test relies on.
    player.role.level = 60;
    const monsters = [dianWei, zhangLiao, simaYi, zhenMi, yueJin].map((refId, place) => {
      const hero = createHero(player, refId);
      updateHero(Object.assign(hero, { level: 95, star: 12, caste: 10 }), player);
      const { monsterUniqueId } = hero;
      // Places in the formation count from 1, so the five heroes stand at 1 to 5.
      return { monsterUniqueId, location: place + 1, playerId: player.id, self: true };
    });
    player.records.CmdFormationVO.put({ teamRefId: heroFormationType.dg, monsters });
  });
  // Keeps the formation screen from loading. `challenge` raises its closing events instead.
  vi.spyOn(DI.CtrlMgr.CtrlHero.heroFormation, 'load').mockImplementation(() => {});
});

beforeEach(async () => {
  // Opens the screen for each test and waits until it has settled, since `com` must be the
  // component now on display.
  DI.CtrlMgr.CtrlStage.showMJ();
  await screensSettled();
  com = screen('StageMJ');
});

/** Sets the number of floors that the player has won. */
async function standBehind(passed: number): Promise<void> {
  game.change(player =>
    Object.assign(
      player.featureData.get('palace', () => ({})),
      { passed },
    ),
  );
  // The change above touches only the game's data. The model, and with it the screen, learns the
  // new depth from this request.
  await DI.ModelMgr.ModelStage.cmdCommonTrialInfoReqMsg();
}

/** Fights the next floor and closes the result. */
async function challenge(): Promise<void> {
  await tap(com.tm('btn_challenge'));
  // Stands in for the player closing the formation screen, whose loading is stubbed. The battle
  // starts only after that.
  DI.DIEvent.dispatchEvent(HERO_FORMATION_CLOSE, false);
  DI.DIEvent.dispatchEvent(HERO_FORMATION_NORMAL_CLOSE);
  await screensSettled();
  // The newest battle is the one just started. If the tap was refused and no battle exists, the
  // test fails here.
  const { stageRefId, battleId } = game.battles.at(-1)!.report;
  await DI.ModelMgr.Modelbattle.cmdBattleEndReqMsg(stageRefId, true, undefined, battleId);
  await screensSettled();
}

/**
 * Reads which page the badge controller shows. Pages are compared as strings, such as '0', '1' or
 * '有'.
 */
const pageOf = (name: string) => com.tm(name).tmc('红点').selectedPage;

it('unlocks floor after floor, and lets the player sweep the last one that he has won', async () => {
  const title = () => com.tm('btn_challenge').text;
  // Floor 1 has no floor before it, so sweeping is hidden and the badge sits on the challenge
  // button. After the first victory the badge moves to the sweep button.
  expect([title(), com.tm('btn_swap').visible, pageOf('btn_challenge')]).toEqual(['地宫第1层', false, '1']);
  await challenge();
  expect([title(), pageOf('btn_swap'), pageOf('btn_challenge')]).toEqual(['地宫第2层', '1', '0']);
  await challenge();
  await challenge();
  expect(title()).toBe('地宫第4层');

  // Three sweeps use up the day: the title reads 3, 2, 1 before the taps, and the fourth tap below
  // brings only a tip.
  for (let left = 3; left > 0; left--) {
    expect(com.tm('btn_swap.title').text).toBe(`次数:${left}`);
    await tap(com.tm('btn_swap'));
    expect(game.rewards.flat().map(({ refId }) => refId)).toContain(charm);
  }
  await tap(com.tm('btn_swap'));
  expect([com.tm('btn_swap.title').text, game.tips]).toEqual(['次数:0', ['扫荡次数不足']]);

  // The screen stays open over the change of day. It requests the palace info again by itself, so
  // the count returns to 3 without a tap.
  clock.now += day;
  await clock.pass(3000);
  expect(com.tm('btn_swap.title').text).toBe('次数:3');
});

it('requires a level, and ends with the last floor', async () => {
  // The next floor requires level 62 and the player has 60, so this tap gives the first of the
  // three tips.
  await standBehind(160);
  await tap(com.tm('btn_challenge'));
  await standBehind(240);
  await tap(com.tm('btn_challenge'));
  // After the last floor there is no next one.
  DI.ModelMgr.ModelStage.currentDG_StageId = -1;
  // Redraws from the id set above. Another request would let the server's answer replace it.
  DI.DIEvent.dispatchEvent(MOJING_INFO_RETURN);
  await tap(com.tm('btn_challenge'));
  expect(com.tm('btn_challenge').text).toBe('地宫第240层');
  expect(game.tips).toEqual(['需要玩家等级达到):62', '已通关地宫所有楼层', '已通关地宫所有楼层']);
  expect(game.battles).toEqual([]);
});

it('rewards every ten floors, and more with the pass', async () => {
  // The tab of the pass opens only if payment is possible; otherwise a tap shows a tip.
  vi.spyOn(DI.SDKMgr, 'getSDK').mockReturnValue({ isCanPay: () => true } as never);
  const open = async () => {
    await tap(com.tm('btn_reward'));
    return screen('StageMJReward');
  };
  // One floor short of the 200 at which the pass is for sale, so the first tap on `btn_buy` is
  // refused and the second, after floor 200, opens the offer.
  await standBehind(199);
  expect(pageOf('btn_reward')).toBe('有');
  const page = await open();
  const list = page.tm('list', List);
  const first = () => list.children[0] as Component;
  const title = () => list.getItemDatas<PassTask>()[0].row.name;
  const locks = () => [page.tmc('高级').selectedPage, first().tmc('高级').selectedPage];
  await tap(first().tm('btn_get'));
  // The reward for floor 10 has left the list once claimed, which moves floor 20 to the top.
  expect(title()).toContain('第20层');
  expect(game.rewards).toHaveLength(1);

  await tap(page.tm('btn_tpye1'));
  // The first '0' means that the pass isn't owned, the '1' that the row is locked. The tab has no
  // badge although its floors are reached, because nothing there can be claimed yet.
  expect([locks(), page.tm('btn_tpye1').tmc('红点').selectedPage]).toEqual([['0', '1'], '0']);
  expect(await DI.ModelMgr.ModelStage.requestCmdTaskTakeReward(8001)).toBeUndefined();
  await tap(page.tm('btn_buy'));
  await standBehind(200);
  await tap(page.tm('btn_buy'));
  expect(UIMgr.instance.getProxyByName('StageMJSuper')!.isLoad).toBe(true);
  expect(game.tips).toContain('地宫通关200层开启');
  UIMgr.instance.getProxyByName('StageMJSuper')!.unload();
  await screensSettled();

  // Records the purchase first and announces the payment afterwards, because the reward screen
  // reacts to `CmdPayBC` by requesting the tasks again and must then find the pass bought.
  game.change(player => {
    const refId = 1_201_001;
    const bought = [{ refId, count: 1, time: player.world.seconds }];
    Object.assign(
      player.featureData.get('offers', () => ({})),
      { 1201: bought },
    );
    player.push('CmdPayBC', { cmdPay: { orderId: '1', goodsId: 'pay_128' } });
  });
  await screensSettled();
  // Both flags have flipped: the pass is owned and the row is unlocked.
  expect(locks()).toEqual(['1', '0']);
  await tap(first().tm('btn_get'));
  expect(title()).toContain('第20层');

  // All free rewards are claimed, and the client hasn't requested the pass yet.
  await DI.Net.send(new RequestTaskTakeReward({ taskRefId: 0, taskType: TaskType.DG_1 }));
  // Leaves the model and reopens the screen, so the badge has to come from the tasks that `enter`
  // requests. With the free rewards gone, only a reward of the pass can light it.
  await DI.ModelMgr.ModelStage.exit();
  UIMgr.instance.getProxyByName('StageMJ')!.unload();
  DI.CtrlMgr.CtrlStage.showMJ();
  await screensSettled();
  com = screen('StageMJ');
  expect(pageOf('btn_reward')).toBe('有');
});

it('sells more items to players who have reached a deeper floor', async () => {
  game.gain({ refId: charm, number: 5000 });
  const buy = () => DI.Net.send(new RequestShopPurchase({ type: ghoulShop, shopRefId: 450_006, number: 1 }));
  // Nothing but the depth changes between the two purchases, so the refusal at 12 floors comes
  // from the depth and not from a lack of charms.
  await standBehind(12);
  expect(await buy()).toBeUndefined();
  await standBehind(45);
  expect(await buy()).toBeTruthy();
});

it("doesn't keep the auto battle switch for the next player on the device", async () => {
  const { ModelStage } = DI.ModelMgr;
  await ModelStage.sendStageDGAutoMark(true);
  expect(ModelStage.isAutoBattleNextDG).toBe(true);
  await ModelStage.exit();
  // Clears the mark in the game's data too, as `exit` affects only the client. The next request
  // must then leave the switch off.
  game.change(
    player => (player.featureData.get('trialAutoMarks', () => ({}) as Record<number, number>)[32] = 0),
  );
  await ModelStage.cmdCommonTrialInfoReqMsg();
  expect(ModelStage.isAutoBattleNextDG).toBe(false);
});
