/*
 * Tests the feature with the real client against a local server. All tests share one player and
 * one run, so they depend on their order: the first one starts the run, later ones go on with its
 * heroes and floor, and the last one ends it. `run()` reads the server's state and `map()` the
 * client's screen, so a test can compare both. After a direct change on the server, tests reload
 * the run to bring the client up to date.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { HeroId } from '#app/enum/hero-id';
import type { CmdEventInfo } from '#app/generated/messages';
import { FW } from '#framework/fw';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { UIMgr } from '#framework/ui/ui-mgr';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { day, hour } from '#sandbox/core/durations';
import { getRow } from '#sandbox/core/tables';
import { withDefaults } from '#sandbox/core/wire';
import { createHero, updateHero } from '#sandbox/hero/heroes';
import { chosenHero } from '#sandbox/xu-zhou-battle/fights';
import { floorOf, stagesLeft, xuZhouOf } from '#sandbox/xu-zhou-battle/run';
import { clock } from '#test/headless/clock';
import { agree, isOpen, uiOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';
import { XZ_enent } from './event-kinds';
import type { CtrlXuZhouBattle } from './index';
import {
  drugRefId,
  enemyNumber,
  firstStageId,
  keyRefId,
  poisonRefId,
  requireVIPLevel,
  shopRefId,
} from './run-rules';

const { zhaoYun, zhugeLiang, guanYu, sunShangxiang, luBu } = HeroId;

let game: LocalGame;
let valley: CtrlXuZhouBattle;

const map = () => uiOf(valley.XuZhouMain);
/**
 * Reads the run anew on each call, so a result never outlives a change of floor.
 */
const run = () => xuZhouOf(game.player).run;
const heroesOnMap = () => map().tm('list_hero', List);

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['xu-zhou-battle', 'shop', 'rank', 'bounty'] });
  void FW.UIPackageMgr.addUIPackageProxyAsync('提示');
  // The package loads in the background, and screens with tips need it.
  await clock.until(() => FW.UIPackageMgr.getUIPackage('提示'));
  await import('./index');
  await import('#features/gameCopy/index');
  await import('#features/bounty/index');
  // Available only after the import above has registered the controller.
  valley = DI.CtrlMgr.CtrlXuZhouBattle!;
  // Ends battles at once, as if the player had watched them.
  const { battleMgr } = DI.CtrlMgr.CtrlBattle;
  // Adds the report first and then requests the end of the battle, so the rest of the client
  // reacts as after a real fight.
  vi.spyOn(DI.CtrlMgr.CtrlBattle, 'enterBattle').mockImplementation(async battle => {
    battleMgr.addReport(battle);
    await battleMgr.reqBattleEnd(battle);
  });
  game.change(player => {
    player.role.level = 50;
    player.role.diamond = 100_000;
    player.role.gold = 10_000_000;
    for (const refId of [zhaoYun, zhugeLiang, guanYu, sunShangxiang, luBu]) createHero(player, refId);
    // Strong enough to beat the first floors, which later tests build on.
    trainHeroes(player, { level: 180, star: 9 });
  });
});

beforeEach(async () => {
  void DI.ModelMgr.ModelTask.openFuncById(eCARD_FUNCTION_TYPE.xuzhouzhizhan);
  // Which screen opens depends on the run: the selection before it has heroes, the map afterwards.
  await clock.until(() => valley.XuZhouFormation.ui?.isEnter || valley.XuZhouMain.ui?.isEnter);
  await screensSettled();
});

// ---- Actions of the player

async function fight(stageRefId: number): Promise<void> {
  // Places on the map count from 1 on each floor. With a floor of 36,000,006, the stage 36,000,008
  // is `com_hero_3`.
  await tap(map().tm(`middle.com_hero_${stageRefId - run().floor + 1}`));
  await tap(uiOf(valley.XuZhouChooseLevel).tm('btn_fight'));
  // A defeat opens a screen with hints.
  UIMgr.instance
    .getAllRunning()
    .find(({ className }) => className === 'BattleFail')
    ?.unload();
  await screensSettled();
}

async function takeFloor(): Promise<void> {
  // Reads the remaining stages again after each fight, so a stage that is still listed after a
  // defeat is fought once more.
  for (let left = stagesLeft(run()); left.length; left = stagesLeft(run())) await fight(left[0]);
}

interface Lying {
  drop: Component;
  stageRefId: number;
  find: CmdEventInfo;
}

/** Events of the floor with their displays on the map. */
function lying(): Lying[] {
  const area = map().tm('middle.com_area_drop', Component);
  const finds = floorOf(run()).flatMap(stageRefId =>
    (run().finds[stageRefId] ?? []).filter(({ show }) => show).map(find => ({ stageRefId, find })),
  );
  return finds.flatMap(({ stageRefId, find }) => {
    // A coordinate holds column and line. For "5_5" the centre of the display must be 60 * 4 - 240
    // = 0 from the centre of the area across, and 180 - 60 * 4 = -60 from it down.
    const [column, line] = find.coordinate.split('_').map(Number);
    const drop = (area.children as Component[]).find(
      ({ x, y, width, height }) =>
        x + width / 2 - area.width / 2 === 60 * (column - 1) - 240 &&
        y + height / 2 - area.height / 2 === 180 - 60 * (line - 1),
    );
    // An event without a display at its place is left out, so tests can also use this to see that
    // the map is empty.
    return drop ? { drop, stageRefId, find } : [];
  });
}

async function answer(panel: AnyProxy, question: number): Promise<void> {
  // The first element of `answer` is the letter of the right choice, and its place in "ABCD" is
  // the number of the button: C belongs to `com_ans2`.
  const [right] = getRow('xuzhouBattleQuestionRef', question).answer;
  await tap(uiOf(panel).tm(`com_ans${'ABCD'.indexOf(right)}`));
  expect(
    uiOf(panel)
      .tm(`com_ans${'ABCD'.indexOf(right)}`)
      .tmc('对错').selectedPage,
  ).toBe('对');
  // The result stays visible for a while, so time has to pass before the next question can be
  // answered.
  await clock.pass(2600);
  await screensSettled();
}

const { baoxiang, xueshitiaozhan1, xueshitiaozhan2, changlefang, qiyushangdian, yaoshi, junzi } = XZ_enent;

/** What to tap in the panel of each event. */
const panels: Partial<Record<XZ_enent, (find: CmdEventInfo) => Promise<void>>> = {
  // These two need no tap in a panel; the tap on the map is enough.
  [yaoshi]: async () => {},
  [junzi]: async () => {},
  [baoxiang]: () => tap(uiOf(valley.XZgift).tm('btn_set')),
  [xueshitiaozhan1]: ({ refId }) => answer(valley.XZquestionsOne, refId[0]),
  async [xueshitiaozhan2]({ refId }) {
    // The questions come in the order of `refId`, one after another in the same panel.
    for (const question of refId) await answer(valley.XZquestionsMany, question);
  },
  async [changlefang]() {
    const house = uiOf(valley.XZroll);
    // A reward and a stake are set first. The pauses let the animations run, before and after the
    // choice of `com_z2`.
    await tap(house.tm('com_reward1'));
    await tap(house.tm('btn_set'));
    await clock.pass(2500);
    await tap(house.tm('com_z2'));
    await clock.pass(600);
    await screensSettled();
  },
  async [qiyushangdian]() {
    const cart = uiOf(valley.XZshop);
    await tap((cart.tm('list', List).getChildAt(0) as Component).tm('btn_buy'));
    expect((cart.tm('list', List).getChildAt(0) as Component).tmc('售完').selectedPage).toBe('是');
    // The shop stays open after a purchase, so it has to be closed by hand.
    await tap(cart.tm('btn_close'));
  },
};

async function dealWith({ drop, find }: Lying): Promise<void> {
  // Remembers the number of tips, so that the check below sees only those of this event.
  const before = game.tips.length;
  await tap(drop.tm('btn_drop'));
  // A kind without an entry in `panels` makes the test fail here.
  await panels[find.event as XZ_enent]!(find);
  // The server changes this same object, so it shows the new state. Only the shop stays on the map
  // after use.
  expect(find.show).toBe(find.event === qiyushangdian);
  if (find.event !== qiyushangdian) expect(game.tips.slice(before).join()).toContain('获得');
}

// ---- Tests

it('a run starts with five available heroes, not with fewer', async () => {
  // The player's strongest heroes are a soul and a linked hero, who can't be selected.
  game.change(player => {
    // The first hero holds the link, so it has to be read before the new ones are created.
    const [holder] = player.records.CmdMonsterVO.all();
    const [soul, bound] = [HeroId.baiQi, HeroId.zhaoYun].map(refId => createHero(player, refId));
    // Twelve stars put both ahead of the others, so a selection by strength alone would take them.
    for (const hero of [soul, bound]) updateHero(Object.assign(hero, { star: 12 }), player);
    holder.fetter = { star: [{ star: 5, monsterId: bound.monsterUniqueId }] };
  });
  const choice = uiOf(valley.XuZhouFormation);
  await tap(choice.tm('btn_one_formation'));
  // Takes one of the five selected heroes out, so the start is refused with a tip.
  await tap(choice.tm('btn_hero_3'));
  await tap(choice.tm('btn_go'));
  expect(game.tips).toEqual(['徐州之战布阵需要5个武将']);
  await tap(choice.tm('btn_one_formation'));
  await tap(choice.tm('btn_go'));
  expect(run().heroes).toHaveLength(5);
  expect(heroesOnMap().numItems).toBe(5);
  expect(valley.XuZhouFormation.isLoad).toBe(false);
});

it('heroes keep their wounds over floors with all kinds of events', async () => {
  const met = new Set<number>();
  // One for each entry of `panels`, so a new entry there makes this test look for that kind as
  // well.
  const kinds = Object.keys(panels).length;
  // Events differ from floor to floor, so the number of floors isn't fixed; the loop ends once
  // each kind has been met.
  for (let floor = 1; met.size < kinds; floor++) {
    expect(map().tm('lb_title').text).toBe(`徐州之战第${floor}层`);
    await takeFloor();
    if (floor === 1) expect(map().tm('btn_juDian.lb_juDian').text).toMatch(/^5\/\d+$/);
    await clock.pass(2500);
    game.gain({ refId: keyRefId, number: 3 });
    // Events left on the floor need a confirmation.
    await tap(map().tm('btn_next'));
    // The floor must not change before the player agrees. On the second floor the expected id is
    // `firstStageId` + 5.
    expect(run().floor).toBe(firstStageId + (floor - 1) * enemyNumber);
    DI.CtrlMgr.CtrlTip.closePanelTip();
    await screensSettled();
    for (const find of lying()) {
      await dealWith(find);
      met.add(find.find.event);
    }
    // Now the events are dealt with, and a shop that is still shown doesn't ask for a
    // confirmation.
    await tap(map().tm('btn_next'));
  }
  // A life of 1 is full, so at least one hero must still carry a wound after several floors.
  expect(Object.values(run().lives).some(life => life! < 1)).toBe(true);
});

it('each merchant costs a token and sells one item', async () => {
  game.change(({ records }) => {
    records.CmdSundriesVO.put({ refId: shopRefId, number: 4 });
  });
  const call = map().tm('btn_travel_shop');
  // Two taps at the same moment must cost one token, both for the call and for the next merchant:
  // 4 - 1 - 1 = 2.
  await Promise.all([tap(call), tap(call)]);
  const next = uiOf(valley.XZshop).tm('btn_next');
  await Promise.all([tap(next), tap(next)]);
  await screensSettled();
  expect(game.player.count(shopRefId)).toBe(2);
  // Uses up the last two tokens, so that the button can only show its tip after the purchase.
  game.change(player => player.pay({ refId: shopRefId, number: 2 }));
  const wares = uiOf(valley.XZshop).tm('list', List);
  expect(wares.numItems).toBe(3);
  await tap((wares.getChildAt(1) as Component).tm('btn_buy'));
  // This merchant leaves after one sale, unlike the shop on the map.
  expect(valley.XZshop.isLoad).toBe(false);
  await tap(map().tm('btn_travel_shop'));
  expect(game.tips).toEqual([expect.stringMatching(/^获得.+×/), '主公，现在没有云游商人，无法使用']);
});

it('medicine heals heroes, poison hurts enemies', async () => {
  const [first, second] = run().heroes;
  game.change(player => {
    // One hero is unhurt and one wounded, to get both the refusal and the healing.
    Object.assign(xuZhouOf(player).run.lives, { [first]: 1, [second]: 0.3 });
    player.gain([drugRefId, poisonRefId].map(refId => ({ refId, number: 2 })));
  });
  // The lives were changed on the server only, so the client needs a reload before the panel
  // opens.
  await DI.ModelMgr.ModelXuZhoubattle.CmdXuzhouBattleInfoReqMsg();
  await tap(map().tm('btn_medicine'));
  const bottle = uiOf(valley.XZmedicine);
  const heroes = bottle.tm('list_hero', List);
  // Finds the row by the hero's id, since the order in the list can differ from the order in the
  // run.
  const rowOf = (id: number) =>
    heroes.getChildAt(heroes.getItemDatas<{ key: number }>().findIndex(({ key }) => key === id))!;
  // The three taps on the button follow the three tips below: no target, a hero with full life,
  // and a success.
  await tap(bottle.tm('btn_ok'));
  await tap(rowOf(first));
  await tap(bottle.tm('btn_ok'));
  await tap(rowOf(second));
  await tap(bottle.tm('btn_ok'));
  expect(game.tips).toEqual(['请先选中目标', '主公，当前武将生命值达到上限，不需要使用金疮药', '使用成功']);
  // One dose adds half of the full life: 0.3 becomes 0.8.
  expect(run().lives[second]).toBeCloseTo(0.8);
  expect(bottle.tm('lb_num').text).toBe('9/10');
  await tap(bottle.tm('btn_close'));

  await tap(map().tm('btn_poison'));
  const poison = uiOf(valley.XZmedicine);
  // The floor's last enemy isn't listed.
  expect(poison.tm('list_hero', List).numItems).toBe(enemyNumber - 1);
  await tap(poison.tm('list_hero', List).getChildAt(0)!);
  // A double tap must use one dose only, which takes 0.3 and leaves 0.7.
  await Promise.all([tap(poison.tm('btn_ok')), tap(poison.tm('btn_ok'))]);
  expect(run().holders[run().floor]).toEqual({ 1: 0.7 });
});

it('the player selects who fights next, and removes heroes from the run', async () => {
  game.change(player => {
    // Removes the wounds of the earlier tests, so that each hero can be selected.
    xuZhouOf(player).run.lives = {};
  });
  await DI.ModelMgr.ModelXuZhoubattle.CmdXuzhouBattleInfoReqMsg();
  await screensSettled();
  const rowAt = (index: number) => heroesOnMap().getChildAt(index) as Component;
  await tap(rowAt(2).tm('com_hero'));
  expect([0, 1, 2, 3, 4].map(index => rowAt(index).tmc('选中').selectedPage)).toEqual([
    '否',
    '否',
    '是',
    '否',
    '否',
  ]);
  await tap(map().tm('middle.com_hero_1'));
  const duel = uiOf(valley.XuZhouChooseLevel);
  // Keeps the name before the screen closes, and compares it with the third row, which was tapped.
  const chosen = duel.tm('lb_name_left').text;
  expect(chosen).toBe(rowAt(2).tm('com_hero').tm('lb_name').text);
  await tap(duel.tm('btn_back'));

  await tap(rowAt(0).tm('btn_delete'));
  await agree();
  // The hero is gone for the following tests too, which go on with four.
  expect(run().heroes).toHaveLength(4);
  expect(game.tips).toEqual(['保存成功']);
});

it('when the selected hero dies, the next one is selected and saved', async () => {
  const heroes = () => heroesOnMap().getItemDatas<{ voInfo: { id: number }; voFormation?: object }>();
  const fall = async () => {
    game.change(player => {
      // Replaces all lives, so only the selected hero is dead and the one from an earlier call is
      // alive again.
      xuZhouOf(player).run.lives = { [chosenHero(player)]: 0 };
    });
    await DI.ModelMgr.ModelXuZhoubattle.CmdXuzhouBattleInfoReqMsg();
    await screensSettled();
    // The client marks the selected hero with `voFormation`; it must be the one that the server
    // has saved.
    expect(heroes().find(({ voFormation }) => voFormation)?.voInfo.id).toBe(chosenHero(game.player));
  };
  await fall();
  // Repeats the case with a hero that the player selected by hand.
  await tap((heroesOnMap().getChildAt(3) as Component).tm('com_hero'));
  await fall();
});

it('questions are answered automatically with the toggle on', async () => {
  // The object stays in a constant because the server changes it in place, and `show` is checked
  // on it later.
  const question = withDefaults('CmdEventInfo', {
    event: xueshitiaozhan1,
    coordinate: '5_5',
    show: true,
    refId: [1],
  });
  game.change(player => {
    // The VIP level alone unlocks the toggle, however many stages are beaten.
    player.role.vipLevel = requireVIPLevel;
    // Leaves a single question on the floor, so nothing else can bring a reward.
    run().finds = { [run().floor]: [question] };
  });
  await DI.ModelMgr.ModelXuZhoubattle.CmdXuzhouBattleInfoReqMsg();
  await screensSettled();
  const toggle = map().tm('tg_one_question');
  await tap(toggle);
  // The toggle is locked while the answers run and must be free again at the end.
  expect(toggle.touchable).toBe(false);
  await clock.pass(1200);
  expect(question.show).toBe(false);
  await screensSettled();
  expect(game.tips.join()).toContain('获得');
  expect(toggle.touchable).toBe(true);
  expect(lying()).toEqual([]);
});

it('the betting house shows the reward when the player leaves early', async () => {
  const house = withDefaults('CmdEventInfo', { event: changlefang, coordinate: '5_5', show: true });
  game.change(() => {
    run().finds = { [run().floor]: [house] };
  });
  await DI.ModelMgr.ModelXuZhoubattle.CmdXuzhouBattleInfoReqMsg();
  await tap(lying()[0].drop.tm('btn_drop'));
  await tap(uiOf(valley.XZroll).tm('com_reward0'));
  await tap(uiOf(valley.XZroll).tm('btn_set'));
  // Sent while the result is still on its way: the panel has to stay, and no reward may be shown
  // yet.
  DI.DIEvent.dispatchEvent(DIEventType.OPEN_FIRST_LAYER);
  await clock.pass(2500);
  expect([valley.XZroll.isLoad, game.tips]).toEqual([true, []]);
  // After the result the same event closes the panel, and the reward appears as a tip.
  DI.DIEvent.dispatchEvent(DIEventType.OPEN_FIRST_LAYER);
  await screensSettled();
  expect(game.tips.join()).toContain('获得');
});

it('strong heroes beat the last floor with one tap', async () => {
  // The 24th floor: 23 floors of five stages lie before it, so its first id is `firstStageId` +
  // 115.
  const last = firstStageId + 23 * enemyNumber;
  game.change(player => {
    const { run } = xuZhouOf(player);
    run.floor = last;
    // Without events on the floor, only the fights decide what the buttons show.
    run.finds = {};
    trainHeroes(player, { level: 300, star: 15, caste: 6 });
  });
  await DI.ModelMgr.ModelXuZhoubattle.CmdXuzhouBattleInfoReqMsg();
  await screensSettled();
  await tap(map().tm('btn_one_challenge'));
  expect(stagesLeft(run())).toEqual([]);
  // No floor follows and no enemy is left, so both buttons have to disappear.
  expect(map().tm('btn_next').visible).toBe(false);
  expect(map().tm('btn_one_challenge').visible).toBe(false);
});

it('beaten stages bring rewards, a rank and bonuses', async () => {
  await tap(map().tm('btn_juDian'));
  const rewards = uiOf(valley.XuZhouLevelReward).tm('list', List);
  const before = game.player.role.diamond;
  await tap((rewards.getChildAt(0) as Component).tm('btn_reward'));
  expect(game.player.role.diamond).toBeGreaterThan(before);
  DI.CtrlMgr.CtrlTip.hideRewardGet();
  await screensSettled();
  await tap(uiOf(valley.XuZhouLevelReward).tm('btn_back'));

  await tap(map().tm('btn_rank'));
  // Looked up on each call, because the tap on the rewards below changes the page.
  const page = () => uiOf(valley.XuZhouRankMain.tabProxy!);
  expect(page().tm('com_own.lb_score').text).toMatch(/^\d+座据点$/);
  await tap(uiOf(valley.XuZhouRankMain).tm('btn_rank_reward'));
  // The first three ranks have a row each, so the fourth row is the first one with a range.
  expect((page().tm('list', List).getChildAt(3) as Component).tm('text_rank').text).toBe('4-10');
  await tap(uiOf(valley.XuZhouRankMain).tm('btn_back'));
  await tap(map().tm('btn_prop'));
  expect(uiOf(valley.XuZhouAddPanel).tm('list', List).numItems).toBe(5);
});

it('the map opens the shop and the pass', async () => {
  await tap(map().tm('btn_xuZhou_shop'));
  // The controller of the shop is fetched asynchronously, so it may not exist right after the tap.
  await clock.until(() => DI.CtrlMgr.CtrlGameCopy?.gameCopyExpeditionShop.ui?.isEnter);
  const shop = uiOf(DI.CtrlMgr.CtrlGameCopy!.gameCopyExpeditionShop);
  expect(shop.tm('title').text).toBe('徐州商城');
  expect(shop.tm('list', List).numItems).toBeGreaterThan(0);
  // Closes the shop, so that the map can take the next tap.
  DI.CtrlMgr.CtrlGameCopy!.gameCopyExpeditionShop.unload();
  await screensSettled();
  await tap(map().tm('btn_bounty'));
  await clock.until(() =>
    UIMgr.instance.getAllRunning().some(({ className }) => className === 'BountyXuZhou'),
  );
});

it('all its screens close when the run ends', async () => {
  await tap(map().tm('btn_juDian'));
  // Adds an open question on top of the rewards, since it has to close together with the screens.
  DI.CtrlMgr.CtrlTip.showPanelTip({ tip: '是否继续？', isDouble: true });
  // Three days are the length of a run, `resetTimeDay`. The run is over afterwards, so this test
  // has to stay the last one.
  await clock.pass(3 * day, hour);
  await screensSettled();
  expect(isOpen('ProxyTip')).toBe(false);
  expect([valley.XuZhouMain.isLoad, valley.XuZhouLevelReward.isLoad]).toEqual([false, false]);
  expect(game.tips).toContain('活动已结束');
});
