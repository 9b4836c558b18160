/*
 * Plays through the ruins on screen in one local game that the tests share. Attempts, purchases,
 * cleared stages and the clock carry over, so the order of the tests matters: the first leaves 3
 * attempts, the third buys 2 more and spends all 5, the fourth starts from 0, and the fifth moves
 * on to the next day. The last one empties the model. Helpers reach the screens by tapping, and
 * the expectations read what the player would see, such as labels, tips and rewards.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { Currency } from '#app/enum/goods';
import { PrivilegeType } from '#app/enum/recharge';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { day, hour } from '#sandbox/core/durations';
import { clear, stagesIn } from '#sandbox/element-plane/sites';
import { mailsOf } from '#sandbox/mail/mails';
import { clock } from '#test/headless/clock';
import { agree, isOpen, rowsOf, uiOf } from '#test/headless/open';
import { playOn, screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';
import type { CtrlElementPlane } from './index';

const { WeiSite, ShuSite } = enumBattleType;

let game: LocalGame;
let ruins: CtrlElementPlane;

beforeAll(async () => {
  // A Monday, when the gates of 魏 and of the gods are open.
  clock.now = new Date('2027-03-01T12:00:00+08:00').getTime();
  game = await LocalGame.enter({ features: ['element-plane', 'rank', 'vip'] });
  // Loading the module registers the controller with `DI.CtrlMgr`, so this must come before
  // `getCtrlElementPlane`. The import at the top is only a type and loads nothing at run time.
  await import('./index');
  ruins = (await DI.CtrlMgr.getCtrlElementPlane())!;
  vi.spyOn(DI.SDKMgr.getSDK(), 'isCanPay').mockReturnValue(true);
  vi.spyOn(DI.CtrlMgr.CtrlBattle, 'addBattleWin').mockReturnValue();
  game.change(player => {
    // Level 44 stays below the 46 that the third stage asks for, and 1000 diamonds cover the two
    // purchases at 40 and 50.
    Object.assign(player.role, { level: 44, diamond: 1000 });
    trainHeroes(player, { level: 200, star: 12 });
  });
});

async function openMap(): Promise<Component> {
  DI.CtrlMgr.CtrlThreeWar.ThreeWarMain.load();
  await screensSettled();
  const fields = rowsOf(uiOf(DI.CtrlMgr.CtrlThreeWar.ThreeWarMain), 'list_mid');
  await tap(fields[0].tm('ld_bg'));
  return uiOf(ruins.ElementPlaneMap);
}

/**
 * Goes through the first gate, which is open on the Monday set in `beforeAll` but closed once the
 * fifth test has moved the clock.
 */
async function openSite(): Promise<Component> {
  await tap((await openMap()).tm('btn_1'));
  return uiOf(ruins.ElementPlannChallenge);
}

const stageRow = (site: Component, at: number) => site.tm('list', List).children[at] as Component;

it('gates open on certain weekdays; a stage can be swept after one victory', async () => {
  const map = await openMap();
  const names = [1, 2, 3, 4, 5].map(at => `lb_time_${at}`);
  // Counted from noon, the time left reads 12:00:00 or, after a moment, 11:59:59, so both hours
  // are accepted.
  const untilMidnight = expect.stringMatching(/^1[12]:\d\d:\d\d$/);
  expect(names.map(name => map.tm(name).text)).toEqual([
    untilMidnight,
    '周二、五、日开启',
    '周三、六、日开启',
    untilMidnight,
    '周二、四、六、日开启',
  ]);
  expect(['lb_count', 'lb_left_buy_count'].map(name => map.tm(name).text)).toEqual(['5/5', '2']);
  await tap(map.tm('btn_2'));
  expect([game.tips, ruins.ElementPlannChallenge.isLoad]).toEqual([['周二、五、日开启'], false]);

  await tap(map.tm('btn_1'));
  const site = uiOf(ruins.ElementPlannChallenge);
  // The second stage names the first as its predecessor, which is not cleared yet, so the tap
  // gives a tip and starts no battle.
  await tap(stageRow(site, 1).tm('btn_challenge'));
  expect(game.tips.at(-1)).toBe('通关前面的关卡后开启');
  await tap(stageRow(site, 0).tm('btn_challenge'));
  expect(DI.ModelMgr.ModelElementPlane.NowFightStageId.get(WeiSite)).toBe(stagesIn(WeiSite)[0].stageRefId);
  await game.endBattle();
  // After the victory the first stage leaves its first-reward page while the second is still on
  // it, and the battle has cost one of the 5 attempts.
  const pages = [0, 1].map(at => stageRow(site, at).tmc('首通').selectedPage);
  expect([pages, site.tm('lb_count').text]).toEqual([['否', '是'], '4/5']);

  const sweep = stageRow(site, 0).tm('btn_mop_up');
  // Otherwise `tap` would wait because the button has just appeared, and the second tap would come after the answer.
  await clock.pass(1000);
  // Both taps come before the answer, yet the count falls only from 4 to 3: the second tap costs
  // nothing.
  await Promise.all([tap(sweep), tap(sweep)]);
  const [{ refId, number }] = game.rewards.at(-1)!;
  expect([refId, number, site.tm('lb_count').text]).toEqual([Currency.relicStones, 23, '3/5']);
  // Sweeping the whole site needs at least the 5 daily attempts, and 3 are left.
  await tap(site.tm('btn_allBattle'));
  expect(game.tips.at(-1)).toBe('挑战次数不足，不可以一键挑战');
});

it('a stage says before the battle which level or power is missing, the level first', async () => {
  const site = await openSite();
  const { role } = game.player;
  const { level, power } = role;
  // Changing the role does not redraw the rows by itself. The request does: its answer raises the
  // count event, on which the site refreshes its list. The greyed button still takes the tap and
  // explains itself with a tip.
  const tell = async (change: object) => {
    game.change(player => void Object.assign(player.role, change));
    await DI.ModelMgr.ModelElementPlane.CmdElementPlaneChallengeInfoReqMsg();
    await tap(stageRow(site, 2).tm('btn_challenge'));
    const key = stageRow(site, 2).tm('btn_challenge');
    return [key.grayed, key.text, game.tips.at(-1)];
  };
  // Level and power are both too low here, and only the level is named. At level 50 the power is
  // the one thing missing.
  expect(await tell({ power: 10, level: 43 })).toEqual([true, '46级开启', '46级开启']);
  expect(await tell({ power: 10, level: 50 })).toEqual([true, '战力不足', '战力160万开启']);
  // The player is shared with the later tests, so the old values are put back.
  game.change(player => void Object.assign(player.role, { level, power }));
});

it('each extra attempt costs more; one button spends all attempts on the last cleared stage', async () => {
  game.change(player => {
    for (const { stageRefId } of stagesIn(WeiSite).slice(0, 3)) clear(player, stageRefId);
  });
  const site = await openSite();
  for (const price of [40, 50]) {
    await tap(site.tm('btn_add_count'));
    // `\D` keeps a price such as 140 from passing as 40, and the `s` flag lets the pattern run
    // across line breaks. The link is part of the text because the player has no privilege card
    // yet.
    expect(await agree()).toMatch(new RegExp(`\\D${price}元宝.*event:elementPlane`, 's'));
  }
  // Both purchases of the day are used up, so a tip appears instead of the dialog.
  await tap(site.tm('btn_add_count'));
  expect([game.tips.at(-1), isOpen('ProxyTip')]).toEqual(['已达最大购买次数', false]);

  await tap(site.tm('btn_allBattle'));
  // The 3 attempts left by the first test and the 2 bought here make 5, enough for the button.
  // Each one yields the 29 of the third stage, the last one cleared.
  expect([game.rewards.at(-1)![0].number, site.tm('lb_count').text]).toEqual([5 * 29, '0/5']);
  await tap(stageRow(site, 0).tm('btn_mop_up'));
  expect(game.tips.at(-1)).toBe('挑战次数不足');
});

it('the privilege card adds attempts as soon as the player comes back from buying it', async () => {
  await import('#features/activity/index');
  game.payAtOnce();
  const map = await openMap();
  // `parseInt` stops at the slash, so '0/5' gives 0.
  const counts = () => ['lb_count', 'lb_left_buy_count'].map(name => Number.parseInt(map.tm(name).text, 10));
  const [left, buyable] = counts();
  const { activityGloryPrivilege: cards } = DI.CtrlMgr.CtrlActivity!;
  DI.CtrlMgr.CtrlActivity!.showLayerActivityGloryPrivilege(PrivilegeType.ElementPlan);
  await screensSettled();
  await tap(uiOf(cards.getRunningTab()!).tm('btn_buy'));
  cards.unload();
  await screensSettled();
  // The map is not reopened: the payment message makes the model ask for the counts again, and the
  // labels follow.
  expect(counts()).toEqual([left + 2, buyable + 6]);
});

it('other gates open at midnight, and the ranking reward arrives by mail', async () => {
  const map = await openMap();
  await clock.pass(day, hour);
  await playOn(3000, 500);
  // The card's 2 attempts come on top of the 5 free ones, while the maximum after the slash counts
  // only the free ones.
  expect([map.tm('lb_time_1').text, map.tm('lb_count').text]).toEqual(['周一、四、日开启', '7/5']);
  await tap(map.tm('btn_2'));
  expect(ruins.ElementPlannChallenge.initParams).toBe(ShuSite);
  const letters = mailsOf(game.player).map(({ title }) => title);
  expect(letters).toContain('神魔遗址排名奖励');

  await tap(uiOf(ruins.ElementPlannChallenge).tm('btn_back'));
  await tap(map.tm('btn_rank'));
  const page = uiOf(ruins.ElementPlaneRankMain).tm('tabPage', Component);
  expect(page.numChildren).toBeGreaterThan(0);
  ruins.unload();
  await screensSettled();
  expect([ruins.ElementPlaneMap.isLoad, ruins.ElementPlaneRankMain.isLoad]).toEqual([false, false]);
});

it('logging out clears the known stages', async () => {
  const { ModelElementPlane } = DI.ModelMgr;
  expect(ModelElementPlane.CmdEPStageInfo.size).toBeGreaterThan(0);
  // Kept for last, since it drops the stages and counts that the tests above have built up.
  await ModelElementPlane.exit();
  expect([ModelElementPlane.CmdEPStageInfo.size, ModelElementPlane.challengeInfo]).toEqual([0, undefined]);
});
