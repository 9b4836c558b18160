/*
 * Plays the city war through its real screens and requests against a local server, and checks both
 * what the screens show and what the server holds. One game is created for the whole file, so the
 * tests depend on their order: the second one sets up the first army, and later ones march and
 * fight with it. Tests prepare a situation by changing the server's data directly, then send a
 * request so that the client learns of it. Time moves only with the test clock.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { Currency } from '#app/enum/goods';
import { RequestMonsterFormation } from '#app/generated/requests';
import type { Component } from '#platform/ui/component';
import { root } from '#platform/ui/ui-root';
import { warGoods } from '#ref/shared/capture-city-goods';
import { placesFor } from '#sandbox/capture-city/land';
import { warAt } from '#sandbox/capture-city/war';
import { day, minute } from '#sandbox/core/durations';
import { getRow } from '#sandbox/core/tables';
import { mailsOf } from '#sandbox/mail/mails';
import { clock } from '#test/headless/clock';
import { agree, isOpen, rowsOf, screen, tabOn } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { strengthen } from '#test/net/strengthen';
import type { CtrlCaptureCity } from './index';

const { city1 } = FormationType;
const { stones, tea, merit } = warGoods;

let game: LocalGame;
let war: CtrlCaptureCity;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['capture-city', 'people', 'shop', 'sage'] });
  // Loaded after the game has been entered and before the controller is requested, because the
  // controller must be registered by then.
  await import('./index');
  war = (await DI.CtrlMgr.getCtrlCaptureCity())!;
  game.change(player => {
    Object.assign(player.role, { level: 60, diamond: 5000 });
    strengthen(player, 1e4);
  });
});

/**
 * These are functions because the objects behind them can change during a test. A constant could
 * keep pointing to an old season or army.
 */
const model = () => DI.ModelMgr.ModelCaptureCity;
const season = () => warAt(game.player.world).season;
const ownArmy = () => season().teams.find(({ player, type }) => player === game.player.id && type === city1)!;

async function openMap(): Promise<Component> {
  await war.openLayerCaptureCityMain();
  await screensSettled();
  return screen('CaptureCityMain');
}

/** Advances the clock. The server processes the time with the next request. */
async function pass(time: number): Promise<void> {
  // The three steps belong together: moving the clock alone changes nothing on the server, the
  // request makes it process the time, and the last step lets the client's one-second timers run.
  clock.now += time;
  await model().requestCaptureCityInfo();
  await clock.pass(1100, 100);
}

/** Returns a city within reach of the player's first army. */
function findCity(isWanted: (camp: number, isBesieged: boolean) => boolean): number {
  const { cities } = season();
  // Asserts that a match exists. If the map has no such city, the result is undefined and the test
  // fails at a later step.
  return placesFor(season(), ownArmy()).find(city => isWanted(cities[city].camp, !!cities[city].siege))!;
}

it("the map starts at the camp's base, can be dragged, and has a log", async () => {
  const map = await openMap();
  const land = map.tm('img_map');
  expect(model().camp).toBe(1);
  expect([land.x, land.y]).toEqual([-2140, -670]);
  root.pointerDown(0, 300, 600);
  for (const x of [320, 340, 400]) root.pointerMove(0, x, 500);
  root.pointerUp(0, 400, 500);
  // The finger went from (300, 600) to (400, 500), so the map moves by +100 and -100: -2140
  // becomes -2040 and -670 becomes -770. The layer `root` has to follow horizontally.
  expect([land.x, land.y, map.tm('root').x]).toEqual([-2040, -770, -2040]);
  root.pointerDown(0, 300, 600);
  root.pointerMove(0, 2900, 600);
  root.pointerUp(0, 2900, 600);
  // A drag by 2600 would put the map at -2040 + 2600 = 560. It stops at 0, so no gap opens at the
  // left edge.
  expect(land.x).toBe(0);
  await tap(map.tm('btn_log'));
  await tap(map.tm('btn_battleLog'));
  expect(rowsOf(map, 'list_log').length).toBeGreaterThan(3);
});

it('an army is set up, marches to a city and conquers it', async () => {
  const map = await openMap();
  // The city must belong to another camp and be free of a siege, so that the attack below starts a
  // siege of its own.
  const target = findCity((camp, isBesieged) => camp !== 1 && !isBesieged);
  war.openLayerCaptureCityOtherCity(target);
  await screensSettled();
  await tap(screen('CaptureCityOtherCity').tm('btn_attack'));
  // Without heroes in the army, the attack ends in a tip. This needs an army that hasn't been set
  // up yet, so it has to come before the formation is saved.
  expect(game.tips).toEqual(['请先前往布阵']);
  await tap(screen('CaptureCityOtherCity').tm('btn_close'));

  await tap(map.tm('com_group1'));
  const { heroFormation } = DI.CtrlMgr.CtrlHero;
  await tap(heroFormation.ui!.com.tm('btn_auto'));
  await tap(heroFormation.ui!.com.tm('btn_save'));
  heroFormation.unload();
  war.openLayerCaptureCityOtherCity(target);
  await screensSettled();
  await tap(screen('CaptureCityOtherCity').tm('btn_attack'));
  await tap(rowsOf(screen('CaptureCityAttack'))[0].tm('btn_attack'));
  // The army is in the target city as soon as the attack is accepted, and the window closes by
  // itself.
  expect([ownArmy().city, isOpen('CaptureCityAttack')]).toEqual([target, false]);
  expect(map.tm('com_group1.text_desc').text).toBe('交战');

  war.openLayerCaptureCityBattle(target);
  await screensSettled();
  const battle = screen('CaptureCityBattle');
  expect(rowsOf(battle, 'list_attack')[0].tm('text_name').text).toBe(game.player.role.nickname);
  // The countdown begins at 900 seconds. The pattern also accepts 890 to 899, since some time may
  // pass while the screens settle.
  expect(battle.tm('文本_倒计时').text).toMatch(/^(900|89\d)$/);
  await tap(battle.tm('按钮_支援'));
  await pass(5 * minute);
  expect(season().cities[target].camp).toBe(1);
  expect(game.player.count(merit)).toBeGreaterThanOrEqual(100);
  expect(season().own[game.player.id][0].text).toContain('攻下');
  // Armies keep their numbers in a new list, although the server puts the one that marched last at the end.
  model().formationInfo = undefined;
  // With the stored list gone, the client must build its numbering from this answer alone. The
  // first group still has to show the conquered city.
  await model().requestCaptureCityInfo();
  expect(map.tm('com_group1.text_countdown').text).toBe(getRow('cityRef', target).name);
});

it('a victory counts for the pass at once, even while its tasks are open', async () => {
  await openMap();
  war.openLayerCaptureCityBattlePass();
  await screensSettled();
  await tap(screen('CaptureCityBattlePass').tm('btn_task'));
  await tap(tabOn('CaptureCityBattlePass').tm('btn_week'));
  // Reads the row's text anew at each call, so the comparison below sees what the open tab shows
  // at that moment.
  const victories = () =>
    rowsOf(tabOn('CaptureCityBattlePass'))
      .map(row => row.tm('text_desc').text)
      .find(text => text.startsWith('战胜敌军'));
  const before = victories();
  game.change(({ world }) => {
    const { city } = season().teams.find(({ camp }) => camp !== 1)!;
    // Puts the army straight into a city that holds an enemy army, without a march, and opens a
    // siege there for camp 1. Both are needed for the two armies to meet.
    ownArmy().city = city;
    season().cities[city].siege = { camp: 1, begins: world.seconds, ends: world.seconds + 900 };
  });
  // 300 of the siege's 900 seconds pass, so its planned end isn't reached. The changed text has to
  // come from a fight, and without reopening the tab.
  await pass(5 * minute);
  await screensSettled();
  expect(victories()).not.toBe(before);
});

it('a retreat from a siege needs a confirmation and a rest, which medicine ends at once', async () => {
  await openMap();
  const target = findCity((camp, isBesieged) => camp !== 1 && !isBesieged);
  war.openLayerCaptureCityAttack(target);
  await screensSettled();
  await tap(rowsOf(screen('CaptureCityAttack'))[0].tm('btn_attack'));
  // The window has closed after the successful attack, so it is opened again to reach the button
  // for the retreat.
  war.openLayerCaptureCityAttack(target);
  await screensSettled();
  await tap(rowsOf(screen('CaptureCityAttack'))[0].tm('btn_back'));
  await agree();
  expect(model().getFormationInfoByType(city1)).toMatchObject({ die: true, cityRefId: 14 });
  // The army is still resting, and the plain request to revive it is refused. This shows that the
  // recovery below is due to the medicine.
  expect(await model().requestCityFormationRebirth([city1])).toBe(false);
  war.openLayerCaptureCityUseItem(city1);
  await screensSettled();
  const heal = () => tap(rowsOf(screen('CaptureCityUseItem'))[1].tm('btn_use'));
  // The first attempt is made without medicine and must fail with a tip. The second, after one
  // item was added, ends the rest.
  await heal();
  expect(game.tips.at(-1)).toBe('消耗道具不足');
  game.change(player => void player.gain({ refId: warGoods.medicine, number: 1 }));
  await heal();
  expect(model().getFormationInfoByType(city1)?.die).toBe(false);
});

it('pride keeps heroes in their army until tea resets it', async () => {
  game.change(player => {
    ownArmy().pride = 3;
    player.gain({ refId: tea, number: 1 });
  });
  await model().requestCityFormation();
  // A copy of the army's formation with an empty list of heroes, which amounts to taking them all
  // out. The spread leaves the model's own object unchanged.
  const info = { ...DI.ModelMgr.ModelHero.getBattleInfo(city1)!, monsters: [] };
  const leave = () => DI.Net.send(new RequestMonsterFormation({ info }));
  // Undefined means that the server has refused. The same request is sent again after the tea, so
  // pride is the one thing that differs.
  expect(await leave()).toBeUndefined();
  expect(await model().requestCityFormationCleanPride([city1])).toBe(true);
  expect([model().getFormationInfoByType(city1)?.pride, game.player.count(tea)]).toEqual([0, 0]);
  expect(await leave()).toBeDefined();
});

it('a wall grows with each stone, and without stones no request is sent', async () => {
  await openMap();
  const own = findCity((camp, isBesieged) => camp === 1 && !isBesieged);
  // Sets a known starting point, since the expected level and progress below depend on it. The
  // request that follows brings it to the client.
  game.change(() => Object.assign(season().cities[own], { wall: 1, wallValue: 0 }));
  await model().requestCaptureCityInfo();
  war.openLayerCaptureCityMyCity(own);
  await screensSettled();
  const com = screen('CaptureCityMyCity');
  await tap(com.tm('btn_build5'));
  expect(game.tips).toEqual(['消耗道具不足']);
  game.change(player => void player.gain({ refId: stones, number: 13 }));
  // 13 stones can't be split into three equal builds, so a tap must also accept a smaller rest.
  // Afterwards no stones are left, and the wall has gone from level 1 to 2.
  for (let build = 0; build < 3; build++) await tap(com.tm('btn_build5'));
  expect([com.tm('text_lv').text, com.tm('com_progress').title, com.tm('text_had').text]).toEqual([
    'Lv2',
    '30/150',
    '0',
  ]);
});

it('points raise the pass, one tap claims a whole level, and the next week starts again', async () => {
  game.payAtOnce();
  game.change(player => void player.gain({ refId: warGoods.points, number: 230 }));
  war.openLayerCaptureCityBattlePass();
  await screensSettled();
  const com = screen('CaptureCityBattlePass');
  // The text shows the progress within the level and not the total: 230 points read as level 2
  // with 20 of 120.
  expect([com.tm('text_lv').text, com.tm('text_progress').text]).toEqual(['2', '20/120']);
  await tap(com.tm('btn_unlock'));
  await tap(screen('CaptureCityBattlePassBuy').tm('btn_buy'));
  expect([isOpen('CaptureCityBattlePassBuy'), com.tmc('购买').selectedIndex]).toEqual([false, 1]);
  // Empties the list of shown rewards, so that the last entry can't stem from an earlier step.
  game.rewards.length = 0;
  await tap(rowsOf(tabOn('CaptureCityBattlePass'))[0]);
  expect(game.rewards.at(-1)).toHaveLength(4);
  expect(await model().requestCityPointLevelBuy(5)).toBe(true);
  await screensSettled();
  // Level 2 plus the five bought levels gives 7.
  expect(com.tm('text_lv').text).toBe('7');
  clock.now += 7 * day;
  await model().requestCaptureCityInfo();
  // After seven days the next request closes the week, and both the level and the points start
  // again from zero.
  expect([game.player.count(warGoods.passLevel), game.player.count(warGoods.points)]).toEqual([0, 0]);
  // Six levels had unclaimed free and paid rewards. Unclaimed tasks have raised the pass to the eighth level.
  const [letter] = mailsOf(game.player).filter(({ title }) => title.includes('战令'));
  // The three amounts must arrive as a single entry of 820 diamonds. Separate entries of 50, 630
  // and 140 wouldn't match.
  expect(letter.goods).toContainEqual(
    expect.objectContaining({ refId: Currency.diamonds, number: 50 + 630 + 140 }),
  );
});

it('rankings list camps and players, with the rewards of their ranks', async () => {
  await openMap();
  war.openLayerCaptureCityRank();
  await screensSettled();
  const com = screen('CaptureCityRank');
  expect(rowsOf(com, 'list_rank')).toHaveLength(4);
  await tap(com.tm('btn_killRank'));
  // The list of kills has no place for the player, and his own row says so instead of staying
  // empty.
  expect(com.tm('com_myRank.text_rank').text).toBe('暂无排名');
  await tap(com.tm('btn_typeReward'));
  expect(rowsOf(com, 'list_reward').length).toBeGreaterThan(3);
});
