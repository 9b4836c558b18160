/*
 * Plays the feature through its screens against a local game: beating stages, sweeping, buying
 * attempts, opening chests and a refused battle. The game is entered once and its progress carries
 * over, so the tests need their order: the first leaves 3 + 8 × 2 + 3 = 22 stars in chapter 1, on
 * which the sweep and chest tests rely. The helpers open screens by tapping as a player would, and
 * the map's state is read from its texts and pages.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { day, hour } from '#sandbox/core/durations';
import { campsOf, takeCamp } from '#sandbox/yi-ling-war/camps';
import { clock } from '#test/headless/clock';
import { agree, fightWithTeam, rowsOf, uiOf } from '#test/headless/open';
import { playOn, screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';
import type { CtrlYiLingWar } from './index';

let game: LocalGame;
let war: CtrlYiLingWar;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['yi-ling-war', 'rank'] });
  // Loaded only after the game is entered; the import at the top is for the type alone and runs
  // nothing.
  await import('./index');
  war = (await DI.CtrlMgr.getYiLingWar())!;
  vi.spyOn(DI.SDKMgr.getSDK(), 'isCanPay').mockReturnValue(true);
  game.change(player => {
    Object.assign(player.role, { level: 60, diamond: 1000 });
    trainHeroes(player, { level: 200, star: 15, caste: 6 });
  });
});

async function openChapter(chapter: number): Promise<Component> {
  if (!war.yiLingWarChapter.isLoad) await openWar();
  await tap(rowsOf(uiOf(war.yiLingWarChapter))[chapter - 1].tm('bg'));
  return uiOf(war.yiLingWarMain);
}

async function openWar(): Promise<void> {
  DI.CtrlMgr.CtrlThreeWar.ThreeWarMain.load();
  await screensSettled();
  const fields = rowsOf(uiOf(DI.CtrlMgr.CtrlThreeWar.ThreeWarMain), 'list_mid');
  await tap(fields.find(field => field.tm('lb_name').text === '夷陵之战')!.tm('ld_bg'));
  expect(DI.CtrlMgr.CtrlThreeWar.ThreeWarMain.isLoad).toBe(false);
}

/** Starts the battle from the team editor. */
async function march(): Promise<void> {
  await screensSettled();
  await fightWithTeam();
}

const victory = () => uiOf(DI.CtrlMgr.CtrlBattle._battleTowerWin);

async function goOn(): Promise<void> {
  await tap(victory().tm('btn_confirm2'));
  // The model waits 200 ms before the next battle or the return to the map, so 400 ms is enough to
  // see either.
  await playOn(400);
}

const starsOn = (map: Component) =>
  campsOf(1).map((_camp, at) => map.tm(`node${at + 1}`).tmc('星级').selectedIndex);
const words = (map: Component, ...names: string[]) => names.map(name => map.tm(name).text);

it('stages unlock one after another; the last one needs two battles', async () => {
  let map = await openChapter(1);
  expect(words(map, 'lb_chapter', 'lb_node', 'btnFight', 'lb_count', 'lb_sub')).toEqual([
    '火烧连营',
    '江岸前营',
    '挑战',
    '10/10',
    '5',
  ]);
  await tap(map.tm('node3'));
  // The first tap only selects the stage; the second asks to fight and is refused, because
  // position 2 lies beyond 0 beaten stages.
  await tap(map.tm('node3'));
  expect(game.tips).toEqual(['通关前面的关卡后开启']);

  await tap(map.tm('node1'));
  await tap(map.tm('btnFight'));
  await march();
  expect(war.yiLingWarMain.isVisible).toBe(false);
  DI.ModelMgr.ModelTower.isAutoBattleNext = true;
  await game.endBattle();
  expect(words(victory(), 'title', 'btn_confirm2')).toEqual(['攻破敌营', '退出']);
  expect(victory().tmc('接着').selectedPage, 'what follows in the tower does not follow here').toBe('返回');
  expect(victory().tm('list_reward', List).numItems).toBe(3);
  await goOn();
  expect(war.yiLingWarMain.isVisible).toBe(true);
  // One beaten stage puts the selection on position 1, the second stage, and has used one of 10
  // attempts.
  expect([starsOn(map), ...words(map, 'lb_node', 'lb_count')]).toEqual([
    [3, ...Array(9).fill(0)],
    '江岸左营',
    '9/10',
  ]);

  game.change(player => {
    for (const camp of campsOf(1).slice(1, 9)) takeCamp(player, camp, [1, 2]);
  });
  // Opening the map again makes it load the stages that were changed behind its back.
  await tap(map.tm('btn_close'));
  map = await openChapter(1);
  // With nine stages beaten the last is already selected, so a single tap opens the team editor.
  await tap(map.tm('node10'));
  await march();
  const first = game.battles.pop()!;
  // Taken out before going on: the model hands over the array itself and later removes this report
  // from its front.
  const [second] = first.extraReport!;
  expect([second.battleStartTime, second.stageRefId]).toEqual([
    first.report.battleEndTime,
    first.report.stageRefId,
  ]);
  // Ends the battle as if the player had skipped it.
  await game.endBattle(first);
  // The first of two victories gives no goods and leads on; the reward comes with the second.
  expect([victory().tm('btn_confirm2').text, victory().tm('list_reward', List).numItems]).toEqual([
    '继续',
    0,
  ]);
  await goOn();
  expect([game.battles.at(-1)!.report, DI.ModelMgr.ModelYiLingWar.currStageRefId]).toEqual([
    second,
    second.stageRefId,
  ]);
  await game.endBattle();
  expect(victory().tm('list_reward', List).numItems).toBe(5);
  await goOn();
  expect(starsOn(map)).toEqual([3, ...Array(8).fill(2), 3]);
  expect(rowsOf(uiOf(war.yiLingWarChapter))).toHaveLength(3);
});

it('stages with all stars are swept without a battle; more attempts cost diamonds', async () => {
  const map = await openChapter(1);
  await tap(map.tm('node1'));
  await tap(map.tm('node1'));
  expect([game.tips, map.tm('btnFight').text]).toEqual([['本关卡已完美通过'], '扫荡']);
  const left = Number(map.tm('lb_count').text.split('/')[0]);
  for (let time = 0; time < left; time++) await tap(map.tm('btnFight'));
  expect([game.rewards.length, map.tm('lb_count').text]).toEqual([left, '0/10']);

  const { diamond } = game.player.role;
  for (let time = 0; time < 5; time++) {
    // With no attempts left, the fight key leads to the purchase too, even for a stage that would
    // be swept.
    await tap(map.tm(time ? 'btn_add' : 'btnFight'));
    expect(await agree()).toContain('是否花费50元宝');
  }
  expect([diamond - game.player.role.diamond, ...words(map, 'lb_count', 'lb_sub')]).toEqual([
    250,
    '5/10',
    '0',
  ]);
  await tap(map.tm('btn_add'));
  expect(game.tips.at(-1)).toBe('今日购买次数已用完！');

  // The map stays open over the change of day, and must show the full numbers without being opened
  // again.
  await clock.pass(day, hour);
  await playOn(2000);
  expect(words(map, 'lb_count', 'lb_sub')).toEqual(['10/10', '5']);
});

it('chests open with enough stars, and stay closed if the server refuses', async () => {
  const map = await openChapter(1);
  const pages = (name: string) => ['状态', '红点'].map(page => map.tm(name).tmc(page).selectedPage);
  // 22 stars reach the chests for 10 and 20, but not the one for 30.
  expect(['box1', 'box2', 'box3'].map(name => pages(`com_reward.${name}`)[1])).toEqual(['是', '是', '否']);

  await tap(map.tm('com_reward.box1'));
  const send = vi.mocked(DI.Net.send);
  const answer = send.getMockImplementation()!;
  // This one request gets no answer, which the model takes as a refusal.
  send.mockResolvedValueOnce(undefined);
  await tap(uiOf(war.yiLingWarChapterReward).tm('btn_sure'));
  expect([uiOf(war.yiLingWarChapterReward).tm('btn_sure').text, game.rewards]).toEqual(['领取', []]);
  send.mockImplementation(answer);
  await tap(uiOf(war.yiLingWarChapterReward).tm('btn_sure'));
  expect([war.yiLingWarChapterReward.isLoad, game.rewards.length]).toEqual([false, 1]);
  expect(pages('com_reward.box1')).toEqual(['开', '否']);

  war.yiLingWarMain.unload();
  await screensSettled();
  await tap(rowsOf(uiOf(war.yiLingWarChapter))[0].tm('btn_reward'));
  const chests = rowsOf(uiOf(war.yiLingWarTargetReward));
  const states = () => chests.map(chest => chest.tmc('state').selectedPage);
  expect(states()).toEqual(['已领取', '可领取', '未达成']);
  await tap(chests[1].tm('btn_get'));
  expect(states()).toEqual(['已领取', '已领取', '未达成']);
  await tap(chests[2].tm('btn_go'));
  expect([war.yiLingWarTargetReward.isLoad, war.yiLingWarMain.isLoad]).toEqual([false, true]);
});

it('the map is shown again when no battle starts', async () => {
  const map = await openChapter(2);
  await tap(map.tm('btnFight'));
  // Lowered only after the map is open, so that the battle request is what fails. The level is
  // restored before the checks.
  game.change(player => void (player.role.level = 1));
  await march();
  game.change(player => void (player.role.level = 60));
  expect([game.battles, war.yiLingWarMain.isVisible, game.tips.at(-1)]).toEqual([[], true, '功能未开启']);
});

// With a number, the text is cut at the first comma and N is replaced; type 4 counts in
// hundredths, so 500 gives 5 and 70 gives 0.7. Without a number the text stays whole, and the
// unknown type 9 gives an empty one.
it.each([
  [4, 500, '全队剩余生命不低于5成'],
  [4, 70, '全队剩余生命不低于0.7成'],
  [2, 1, '阵亡武将不超过1名'],
  [1, undefined, '战胜守军'],
  [9, 1, ''],
])('description of condition %i with number %s is "%s"', (type, number, text) => {
  expect(DI.ModelMgr.ModelYiLingWar.getConditionDesc({ type, number })).toBe(text);
});
