/*
 * Plays through the hero screen and the windows above it against a local game, with taps at screen
 * positions and clocks that the tests turn by hand. beforeEach enters a game with plenty of means,
 * and afterEach closes the screen and leaves. open sets values of the first hero before showing
 * him. tap and pass then drive the interface, so a test has to let time pass before it compares
 * the screen, the game's records or its tips.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { AttributeType } from '#app/enum/fight';
import { JumpId } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import type { CmdMonsterVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { frames, timers } from '#platform/time/time';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { root } from '#platform/ui/ui-root';
import { middleOf, tapAt } from '#test/headless/display';
import { agree, openScreen } from '#test/headless/open';
import { screensSettled } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlHero } from '../ctrl-hero';
import { ModelHero } from '../model-hero';
import { MonsterVO } from '../monster-vo';
import { HeroPage } from './hero-tabs';

const { heroInfo } = CtrlHero.instance;
const { gold, heroExperience } = Currency;
const { ganNing, daQiao } = HeroId;

let game: LocalGame;

beforeEach(async () => {
  game = await LocalGame.enter();
  vi.spyOn(DI.CtrlMgr.CtrlAudio, 'playSound').mockImplementation(() => {});
  // Congratulations would cover the next window.
  vi.spyOn(DI.CtrlMgr, 'getCtrlUpStar').mockResolvedValue(undefined);
  // A hundred million of each, so costs don't get in the way unless a test wants them to.
  game.change(player =>
    player.gain([gold, heroExperience, Item.ascensionPill].map(refId => ({ refId, number: 1e8 }))),
  );
});

afterEach(async () => {
  // A test may have closed the screen already. The windows settle before the model is left.
  if (heroInfo.isLoad) heroInfo.unload();
  await screensSettled();
  await ModelHero.instance.exit();
});

/** Opens the screen with a hero whose record has these values. */
async function open(state: Partial<CmdMonsterVO> = {}, page?: HeroPage): Promise<Component> {
  // The first hero in the cache, the same one that shown reads from the game's records.
  const { monsterUniqueId } = DI.CacheMgr.getTlCmdHero()[0];
  game.change(({ records }) => Object.assign(records.CmdMonsterVO.get(monsterUniqueId), state));
  return openScreen(heroInfo, {
    vo: DI.CacheMgr.getCmdMonsterVO(monsterUniqueId)!,
    list: true,
    allType: true,
    page,
  });
}

const shown = () => game.player.records.CmdMonsterVO.all()[0];

/** Advances all clocks, and lets the server's answers arrive. */
async function pass(ms: number): Promise<void> {
  // In small steps, an answer that arrives in between can start new timers, which the next steps
  // then turn. One big step would leave them waiting.
  for (let passed = 0; passed < ms; passed += 10) {
    timers.turn(10);
    frames.turn(10);
    await new Promise(setImmediate);
  }
}

async function tap(object: UIObject): Promise<void> {
  // Opening windows move, so the position is read again before the tap.
  const middle = () => middleOf(object);
  // The root refuses taps that follow too soon at a place, so time passes until it would accept
  // one.
  while (root.isTooSoon(middle().x, middle().y)) await pass(100);
  tapAt(middle().x, middle().y);
  await pass(150);
}

/** Records the requests for levels. */
const asked = () => vi.spyOn(ModelHero.instance, 'cmdMonsterLevelUpReqMsg').mockClear();

test('the first hero on the screen shows his class and background', async () => {
  const com = await open();
  expect([com.tm('lb_job').text, com.tm('scene').icon]).toEqual([
    expect.stringMatching(/../),
    expect.stringMatching(/./),
  ]);
});

test('holding the button raises a hero by more and more levels, up to the limit of his rank', async () => {
  const levelUp = asked();
  const com = await open({ level: 60, star: 5, caste: 3 });
  const { x, y } = middleOf(com.tm('btn_up'));
  root.pointerDown(0, x, y);
  await pass(3000);
  root.pointerUp(0, x, y);
  // The steps add up to 20, from level 60 to 80. After 1, 1, 2, 5 and 10 the hero is at 79, so the
  // last step is cut to 1.
  expect(levelUp.mock.calls.map(([, levels]) => levels)).toEqual([1, 1, 2, 5, 10, 1]);
  expect(shown().level).toBe(80);
  await screensSettled();
  // Reaching the limit opens the window for the next rank. The test closes it itself, as afterEach
  // unloads just heroInfo.
  expect(CtrlHero.instance.heroUpRank.isLoad).toBe(true);
  CtrlHero.instance.heroUpRank.unload();
});

test('a new rank gives the announced attributes, including those of a new skill', async () => {
  const { heroUpRank } = CtrlHero.instance;
  // Pairs the window's children with attribute types. Both lists below follow this order, so they
  // can be compared by position.
  const names = { com_atk: AttributeType.atk, com_hp: AttributeType.maxHp, com_def: AttributeType.def };
  for (const { monsterUniqueId } of DI.CacheMgr.getTlCmdHero()) {
    game.change(({ records }) => Object.assign(records.CmdMonsterVO.get(monsterUniqueId), { level: 20 }));
    const hero = () => DI.CacheMgr.getCmdMonsterVO(monsterUniqueId)!;
    const com = await openScreen(heroUpRank, { data: hero() });
    // Read before the tap, while the window still announces the coming rank.
    const promised = Object.keys(names).map(name => Number(com.tm(`${name}.lb_grow_up`).text));
    await tap(com.tm('btn_up'));
    expect(hero().caste).toBe(1);
    const grown = MonsterVO.of(hero());
    expect(Object.values(names).map(type => Math.round(grown.getBaseProByType(type)))).toEqual(promised);
    await screensSettled();
  }
});

test('the gain in power is shown on the topmost screen', async () => {
  const told = vi.spyOn(DI.CtrlMgr.CtrlTip, 'showHeroPowerAddTips').mockImplementation(() => {});
  await open({ level: 20 });
  const power = () => Number(shown().configInfo?.monsterPower);
  const before = power();
  const { heroUpRank } = CtrlHero.instance;
  const com = await openScreen(heroUpRank, { data: DI.CacheMgr.getTlCmdHero()[0] });
  await tap(com.tm('btn_up'));
  expect(told.mock.calls).toEqual([[power() - before]]);
  heroUpRank.unload();
  told.mockRestore();
});

test('a tap raises a new hero by five levels once', async () => {
  const levelUp = asked();
  const com = await open();
  await tap(com.tm('btn_up'));
  await pass(1000);
  // A new hero goes from level 1 to 6 with one request, and the extra second brings no other.
  expect([levelUp.mock.calls.length, shown().level]).toEqual([1, 6]);
  expect(com.tm('lb_level').text).toContain('6');
});

test("holding the button ends when the costs can't be paid", async () => {
  const levelUp = asked();
  game.setOwned(gold, 0);
  const com = await open();
  const { x, y } = middleOf(com.tm('btn_up'));
  root.pointerDown(0, x, y);
  await pass(1000);
  root.pointerUp(0, x, y);
  // Holding for a second sends nothing and shows the tip once, not again and again.
  expect([levelUp.mock.calls.length, game.tips]).toEqual([0, ['铜钱不足，无法升级']]);
});

test('the heroes for a star are selected by lowest value, without locked ones', async () => {
  const { monsterRefId } = shown();
  game.gain({ refId: monsterRefId, number: 3 });
  // The copies just gained are the last three in the cache. One gets locked, one raised to level
  // 7, and one stays plain.
  const [precious, plain, grown] = DI.CacheMgr.getTlCmdHero().slice(-3);
  game.change(({ records }) => {
    records.CmdMonsterVO.get(precious.monsterUniqueId).isLock = true;
    records.CmdMonsterVO.get(grown.monsterUniqueId).level = 7;
  });
  const { star } = shown();
  const com = await open({}, HeroPage.stars);
  await tap(com.tm('btn_upStar'));
  expect(game.tips).toEqual(['材料不足']);
  await tap(com.tm('btn_select_all'));
  await tap(com.tm('btn_upStar'));
  await agree();
  const left = DI.CacheMgr.getTlCmdHero().map(({ monsterUniqueId }) => monsterUniqueId);
  // The plain copy is used up, while the locked one and the raised one are still there.
  expect([precious, plain, grown].map(hero => left.includes(hero.monsterUniqueId))).toEqual([
    true,
    false,
    true,
  ]);
  expect(shown().star).toBe(star + 1);
});

test('selected heroes are marked when the selection opens again, and can be replaced', async () => {
  game.gain({ refId: shown().monsterRefId, number: 2 });
  const com = await open({}, HeroPage.stars);
  const { heroUpStarRes } = CtrlHero.instance;
  const choices = async () => {
    await tap(com.tm('btn_comAdd0'));
    await screensSettled();
    return heroUpStarRes.ui!.com.tm('list', List).children;
  };
  const marks = (rows: readonly UIObject[]) => rows.map(row => row.tmc('选中').selectedPage);
  await tap((await choices())[0]);
  await tap(heroUpStarRes.ui!.com.tm('btn_sure'));
  const rows = await choices();
  // The confirmed hero is marked again. Tapping the other one moves the mark instead of adding a
  // second.
  expect(marks(rows)).toEqual(['是', '否']);
  await tap(rows[1]);
  expect(marks(rows)).toEqual(['否', '是']);
  heroUpStarRes.unload();
});

test('changes of attributes are shown on the hero’s own screen only', async () => {
  const told = vi.spyOn(DI.CtrlMgr.CtrlTip, 'showHeroPanelAddTip').mockReset();
  const com = await open();
  const raise = async () => {
    // Not awaited, because the answer arrives while pass turns the clocks.
    void ModelHero.instance.cmdMonsterLevelUpReqMsg(shown().monsterUniqueId, 1);
    await pass(100);
  };
  await tap(com.tm('btn_nature'));
  await screensSettled();
  await raise();
  expect(told).not.toHaveBeenCalled();
  CtrlHero.instance.HeroDetailsAttribute.unload();
  await screensSettled();
  await raise();
  // Drops the amounts and keeps names, signs and order.
  expect(told.mock.calls.map(([text]) => text.replace(/\d+/, ''))).toEqual([
    '攻击+',
    '防御+',
    '速度+',
    '生命+',
  ]);
});

test('the arrows browse all heroes, one every half second, and skip a removed hero', async () => {
  game.gain([ganNing, daQiao].map(refId => ({ refId, number: 1 })));
  const com = await open();
  const name = () => com.tm('title').text;
  const first = name();
  await tap(com.tm('btn_right'));
  const second = name();
  await tap(com.tm('btn_left'));
  // The tap on the left arrow came less than half a second after the one before, so it had no
  // effect.
  expect(name()).toBe(second);
  await pass(500);
  await tap(com.tm('btn_left'));
  expect([name(), second === first]).toEqual([first, false]);

  await pass(500);
  // Going left from the first hero wraps round to the last.
  await tap(com.tm('btn_left'));
  const last = name();
  const { CmdMonsterVO } = game.player.records;
  const gone = CmdMonsterVO.all().findLast(
    ({ monsterRefId }) => DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)?.name === last,
  );
  // Removes the hero while he is on the screen, which has to stay open and show a name.
  game.change(() => CmdMonsterVO.delete(gone!.monsterUniqueId));
  await pass(100);
  expect(name()).not.toBe('');
  expect(heroInfo.isLoad).toBe(true);
});

test('a link from a screen above opens the requested hero and tab', async () => {
  const com = await open();
  const [, other] = DI.CacheMgr.getTlCmdHero();
  await DI.ModelMgr.ModelTask.openFuncByJumpId(JumpId.heroStars, other);
  await screensSettled();
  const { name } = DI.Ref.RefMgrmonsterRef.getRef('refId', other.monsterRefId)!;
  expect([com.tm('title').text, com.tmc('标签').selectedPage]).toEqual([name, '升星']);
});

test('the tab for stars is closed for a hero with all stars', async () => {
  const com = await open({ star: ModelHero.instance.getMaxStarById(shown().monsterRefId) });
  const stars = com.tm('list_page', Component);
  await tap(stars.getChildAt(HeroPage.stars));
  // The tap brings the tip, and the tab stays on training.
  expect([game.tips, com.tmc('标签').selectedIndex]).toEqual([['已达星级上限'], HeroPage.training]);
});

test('a double tap on the lock changes it once', async () => {
  const com = await open();
  const lock = com.tm('btn_lock');
  // The taps run side by side. Two changes would leave the hero unlocked and show two tips.
  await Promise.all([tap(lock), tap(lock)]);
  expect([shown().isLock, game.tips]).toEqual([true, ['已锁定，不会被用作材料']]);
});

test.each([
  ['btn_lock', '已锁定，不会被用作材料'],
  ['btn_up', undefined],
])('a second tap on %s before the screen has changed is ignored', async (name, tip) => {
  // Level 79 is one below the limit of this rank, so the first tap on btn_up uses up the last
  // level.
  const com = await open({ level: 79, star: 5, caste: 3 });
  const send = vi.mocked(DI.Net.send);
  const answer = send.getMockImplementation()!;
  // Delays answers by 110 ms, so that the second tap can fall between the changed record and the
  // changed screen.
  send.mockImplementation(async request => {
    await FW.Task.delay(110);
    return answer(request);
  });
  // Taps directly, as the 150 ms that the helper waits after a tap would miss that moment.
  const { x, y } = middleOf(com.tm(name));
  while (root.isTooSoon(x, y)) await pass(100);
  // A copy, since a later change to the same record would otherwise show in both values.
  const before = structuredClone(shown());
  tapAt(x, y);
  await pass(110);
  const after = structuredClone(shown());
  expect(after).not.toEqual(before);
  tapAt(x, y);
  await pass(300);
  // The second tap has left the record as it was, with one tip for the lock and none for the
  // level.
  expect([shown(), game.tips]).toEqual([after, tip ? [tip] : []]);
});
