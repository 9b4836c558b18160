/*
 * Plays three task events in one local game. The cases share the player and a clock that moves on
 * by days, so the level, the summons and the rewards left unclaimed in the first case still count
 * in the later ones. Screens are opened through their function buttons and checked by what they
 * display.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { shownRecord } from '#app/game/main-ui/entries/display-records';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { Component } from '#platform/ui/component';
import { day } from '#sandbox/core/durations';
import { mailsOf } from '#sandbox/mail/mails';
import { countAction } from '#sandbox/task/actions';
import { clock } from '#test/headless/clock';
import { openFunction, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const { ACT_SUPER_GOD, JINGYINGCESHI, SUMMON_HUNDRED } = eCARD_FUNCTION_TYPE;
const { caoCao } = HeroId;

let game: LocalGame;

beforeAll(async () => {
  const events = ['super-god', 'summon-hundred', 'elite-test'].map(event => `activity/${event}`);
  game = await LocalGame.enter({ features: [...events, 'summon', 'mail'] });
  await import('.');
});

async function open(button: number): Promise<Component> {
  await openFunction(button);
  const { activitySuperGod, activitySummonHundredMain, activityShanCe } = DI.CtrlMgr.CtrlActivity!;
  // Takes the first loaded screen in this order, so a super god screen that is still loaded would
  // be returned instead of the one just opened.
  return [activitySuperGod, activitySummonHundredMain, activityShanCe].find(({ isLoad }) => isLoad)!.ui!.com;
}

const stateOf = (row: Component) => row.tmc('状态').selectedPage;
const isLit = (badge: RedDotType) => DI.ModelMgr.ModelRedDot.getIsActive([badge]);

it('completing all three tasks unlocks the main reward, a hero', async () => {
  clock.now += day;
  game.change(player => {
    player.role.level = 30;
    // Eight tenfold summons are counted without being played.
    countAction(player, 'CmdSummonTenTimesReqMsg', 8);
  });
  await DI.ModelMgr.ModelTaskShow.CmdTaskListReqMsg([13]);
  const screen = await open(ACT_SUPER_GOD);
  // Two tasks are complete already; the first row, at 0 of 40, is the one still open.
  expect([screen.tm('btn_get').text, rowsOf(screen)[0].tm('lb_pro').text]).toEqual(['(2/3)领取', '(0/40)']);
  await tap(screen.tm('btn_get'));
  expect(game.tips).toEqual(['请先完成全部任务']);
  await tap(rowsOf(screen)[2].tm('btn_get'));
  // Claiming the third task changes that row alone. The second stays claimable, and its reward is
  // left unclaimed on purpose for the mail case below.
  expect(rowsOf(screen).map(stateOf)).toEqual(['不可领取', '可领取', '已领取']);

  // The layer requests the prize status in `initAsync`, so it has to be closed and opened again to
  // learn that all tasks are complete.
  DI.CtrlMgr.CtrlActivity!.activitySuperGod.unload();
  await screensSettled();
  game.change(({ records }) => {
    // Reaching this stage completes the task that was still open.
    records.CmdMainStageVO.get().currentStageId = 10_010_410;
  });
  const again = await open(ACT_SUPER_GOD);
  expect([again.tm('btn_get').text, isLit(RedDotType.RDTaskActSuperGod)]).toEqual(['(3/3)领取', true]);
  await tap(again.tm('btn_get'));
  // The second tap finds the status changed by the first and only shows the tip.
  await tap(again.tm('btn_get'));
  expect(game.tips).toEqual(['请先完成全部任务', '已领取']);
  expect(game.player.records.CmdMonsterVO.all().map(hero => hero.monsterRefId)).toContain(caoCao);
  // The button stays until the rewards of the tasks are claimed, too.
  expect(shownRecord(ACT_SUPER_GOD)).toBeDefined();
});

it('tasks of the first days give a hundred summons in total', async () => {
  const screen = await open(SUMMON_HUNDRED);
  const held = game.player.count(Item.commonVoucher);
  expect(stateOf(rowsOf(screen)[0])).toBe('可领取');
  await tap(rowsOf(screen)[0].tm('btn_get'));
  expect(game.player.count(Item.commonVoucher)).toBe(held + 5);
  // Adds up the first reward of each task row, the summon vouchers, without playing the tasks.
  const summons = DI.Ref.RefMgrtaskRef_12.getRefAll().map(({ reward }) => reward[0].number);
  expect(summons.reduce((sum, number) => sum + number)).toBe(100);
});

it('mails unclaimed rewards, and thanks for taking part in a test', async () => {
  // Goes day by day instead of jumping 28 days, so that the test event is seen on the days it is
  // shown, each time with four rows.
  for (let days = 0; days < 28; days++) {
    clock.now += day;
    await DI.ModelMgr.ModelTaskShow.CmdTaskListReqMsg([12]);
    if (shownRecord(JINGYINGCESHI)) expect(rowsOf(await open(JINGYINGCESHI))).toHaveLength(4);
  }
  const titles = mailsOf(game.player).map(({ title }) => title);
  // Exactly two thank-you mails in these 28 days, so neither a missing nor a repeated one passes.
  expect(titles.filter(title => title === '精英测试：谢礼')).toHaveLength(2);
  // Comes from the task rewards that the first case didn't claim.
  expect(titles).toContain('魏武大帝：未领奖励');
});
