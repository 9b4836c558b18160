/*
 * Plays through the grassland's screens against a local game. The tests share one player, one
 * clock and one main screen, which are set up once, and they build on each other in the order
 * written. The five stages won in the first test make a reward claimable later and are the score
 * in the ranking; the two valleys won are the raids that the other ranking and the weekly mail
 * count. Moving or skipping a test therefore changes what later ones find.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RequestBattleHorseSecretInfo } from '#app/generated/requests';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { mailsOf } from '#sandbox/mail/mails';
import { fightWithTeam, rowsOf, uiOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';
import type { CtrlGrassland } from '.';

const token = 202_550;
/**
 * Task of the paid list. It is claimed by a direct request to see that it is refused without the
 * pass.
 */
const guideTask = 48_001;

let game: LocalGame;
let ctrl: CtrlGrassland;
let main: Component;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['grassland', 'people', 'rank', 'recharge', 'shop', 'mail'] });
  // Importing a feature registers its controller. The test of the shop needs the one of gameCopy.
  await Promise.all([import('.'), import('#features/gameCopy/index')]);
  ctrl = (await DI.CtrlMgr.getCtrlGrassland()) as CtrlGrassland;
  // Together with payAtOnce below, this lets the pass be bought without a real payment.
  vi.spyOn(DI.SDKMgr.getSDK(), 'isCanPay').mockReturnValue(true);
  game.payAtOnce();
  // A Wednesday, so the fights fall well inside the week that a later test ends by moving on to
  // Monday.
  goTo('13T12:00');
  game.change(player => {
    player.role.level = 60;
  });
  // Heroes this strong win the battles, so the tests don't depend on luck.
  growAll({ level: 200, star: 13, caste: 6 });
  ctrl.openLayerGrasslandMain();
  await screensSettled();
  main = uiOf(ctrl.grasslandMain);
});

/** Returns the component of the open tab. */
const pageOf = (hall: AnyProxy): Component => hall.getRunningTab()!.ui!.com;

const growAll = (growth: { level: number; star: number; caste: number }): void =>
  game.change(player => {
    trainHeroes(player, growth);
  });

function goTo(moment: string): void {
  // The fixed offset makes the moment the same in whatever time zone the tests run.
  game.goTo(Date.parse(`2027-01-${moment}+08:00`));
}

/** Fights with the current team and reports the end of the battle. Returns the stage. */
async function fight(): Promise<number> {
  await fightWithTeam();
  // The battle just begun is the last in the list. Its own id and stage are sent back when its end
  // is reported.
  const { report } = game.battles.at(-1)!;
  await DI.ModelMgr.Modelbattle.cmdBattleEndReqMsg(report.stageRefId, true, undefined, report.battleId);
  await screensSettled();
  return report.stageRefId;
}

it('stages follow one another, and each gives tokens', async () => {
  expect(main.tm('按钮_挑战.title').text).toBe('1');
  for (const stage of [1, 2, 3, 4, 5]) {
    const before = game.player.count(token);
    await tap(main.tm('按钮_挑战'));
    expect(await fight()).toBe(57_000_000 + stage);
    expect(game.player.count(token)).toBeGreaterThan(before);
    // Dispatched by hand, after which the button has to show the next stage: 2 after stage 1, and
    // 6 after the last round.
    DI.DIEvent.dispatchEvent(DIEventType.GRASSLAND_INFO_RETURN);
    await screensSettled();
    expect(main.tm('按钮_挑战.title').text).toBe(String(stage + 1));
  }
  // Stage 6 is the next one, so stage 9 is still closed and only a tip appears.
  await DI.ModelMgr.ModelStage.startChallengeGrassLand(57_000_009);
  expect(game.tips.at(-1)).toBe('关卡未开启');
});

it('the setting for automatic battles is saved with the team', async () => {
  const { ModelStage } = DI.ModelMgr;
  await ModelStage.sendStageGrasslandAutoMark(true);
  expect(ModelStage.isAutoBattleNextGrassand).toBe(true);
  await ModelStage.sendStageGrasslandAutoMark(false);
  expect(ModelStage.isAutoBattleNextGrassand).toBe(false);
});

it('every five stages give a reward, and another one with the guide', async () => {
  await tap(main.tm('按钮_奖励'));
  const proxy = ctrl.grasslandReward;
  const hall = uiOf(proxy);
  // The open tab is looked up on each call, so the same function reads the paid list once that tab
  // has been tapped.
  const states = () => rowsOf(pageOf(proxy)).map(row => row.tmc('状态').selectedPage);
  const badges = () => ['btn_normal', 'btn_super'].map(key => hall.tm(key).tmc('红点').selectedPage);
  // The five stages already won make the first free reward claimable. The paid tab has no badge,
  // as the pass is missing.
  expect([states()[0], badges()]).toEqual(['可领取', ['有', '无']]);
  await tap(rowsOf(pageOf(proxy))[0].tm('btn_reward'));
  // The claimed reward has moved to the end of the list, so the first row is now one that can't be
  // claimed yet.
  expect([states()[0], badges()]).toEqual(['不可领取', ['无', '无']]);

  await tap(hall.tm('btn_super'));
  expect(states()[0]).toBe('不可领取');
  await DI.ModelMgr.ModelStage.requestCmdTaskTakeReward(guideTask);
  expect(game.tips).toEqual(['请先解锁战令']);
  await tap(rowsOf(pageOf(proxy))[0].tm('btn_goto'));
  const card = uiOf(ctrl.grasslandBuyCard);
  expect([card.tm('文本_通关层数').text, card.tm('list2', List).numItems]).toEqual(['5', 3]);
  const diamonds = game.player.role.diamond;
  await tap(card.tm('按钮_解锁'));
  // Buying the pass closes the card and adds 680 diamonds.
  expect([ctrl.grasslandBuyCard.isLoad, game.player.role.diamond - diamonds]).toEqual([false, 680]);
  // The same five stages now make the first paid reward claimable, and the button for the pass is
  // gone.
  expect([states()[0], badges(), hall.tm('btn_guide').shown]).toEqual(['可领取', ['无', '有'], false]);
  await tap(rowsOf(pageOf(proxy))[0].tm('btn_reward'));
  expect(badges()).toEqual(['无', '无']);
});

it('victories in valleys cost points and count as raids', async () => {
  await tap(main.tm('按钮_秘境探索'));
  const window = uiOf(ctrl.grasslandMiJing);
  const points = async () => {
    const answer = await DI.Net.send(new RequestBattleHorseSecretInfo());
    return answer?.cmdBattleHorsePlayerSecret.secretPoint;
  };
  const keyOf = (valley: number) => {
    const list = window.tm('list', List);
    // A virtual list has components only for the rows in view, so the row is scrolled to first,
    // and its item index is then turned into the index of a child.
    list.scrollToView(valley);
    return list.getChildAt(list.itemIndexToChildIndex(valley)).tm('按钮_挑战');
  };
  // A team this weak loses, and a defeat costs nothing: the player still has 10 points afterwards.
  growAll({ level: 1, star: 1, caste: 0 });
  await tap(keyOf(3));
  await fight();
  growAll({ level: 200, star: 13, caste: 6 });
  expect(await points()).toBe(10);
  // Valleys count from 0 here. Valley 3 costs 4 points, which leaves 10 - 4 = 6, and valley 2
  // costs 3, which leaves 6 - 3 = 3. That is too little for another fight in valley 3, so the last
  // tap only gives a tip.
  for (const [valley, left] of [
    [3, 6],
    [2, 3],
  ]) {
    await tap(keyOf(valley));
    expect(await fight()).toBe(56_000_001 + valley);
    expect(await points()).toBe(left);
  }
  await tap(keyOf(3));
  expect(game.tips.at(-1)).toBe('秘境挑战次数不足');
});

it('one ranking lists completed stages, the other one raids', async () => {
  await tap(main.tm('按钮_排行'));
  const best = pageOf(ctrl.grasslandRankMain);
  expect([rowsOf(best).length > 3, best.tm('com_own.lb_score').text]).toEqual([true, '5关']);
  ctrl.grasslandRankMain.unload();
  await screensSettled();
  await tap(main.tm('按钮_乱入劫掠'));
  const proxy = ctrl.grasslandRob;
  // The two victories count, the defeat before them doesn't.
  expect(pageOf(proxy).tm('com_own.lb_score').text).toBe('2次');
  await tap(uiOf(proxy).tm('btn_reward'));
  expect(rowsOf(pageOf(proxy)).length).toBeGreaterThan(4);
});

it('the raids of a week are rewarded by mail when the next week begins', async () => {
  // One minute into Monday, so the two raids belong to the week before.
  goTo('18T00:01');
  await DI.ModelMgr.ModelStage.requestGrasslandInfo();
  expect(mailsOf(game.player).map(({ title }) => title)).toContain('草原劫掠奖励');
});

it('completed stages unlock items in the shop', async () => {
  await tap(main.tm('按钮_商店'));
  const stall = uiOf(DI.CtrlMgr.CtrlGameCopy!.gameCopyExpeditionShop);
  // Only five stages are completed, so an item that needs 20 is still locked.
  expect(rowsOf(stall).map(row => row.tm('lb_lock').text)).toContain('20层解锁');
});

it('going back to the city closes all screens of the grassland', async () => {
  // Opens a second screen on top of the main one, which has been open since the setup, to see that
  // both are closed.
  ctrl.openLayerGrasslandRob();
  await screensSettled();
  ctrl.closeGrassland();
  await screensSettled();
  expect([ctrl.grasslandMain.isLoad, ctrl.grasslandRob.isLoad]).toEqual([false, false]);
});
