/*
 * Plays through the wardrobe in a local game: the tests open tabs, tap rows and buttons, and check
 * both the screen and the player's record in the game. One game, entered in beforeAll, serves them
 * all, so the order of the tests can matter. The helpers open and choose cover the usual steps,
 * while wardrobe, page and list fetch the current screen at each call.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Item } from '#app/enum/goods';
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { UIMgr } from '#framework/ui/ui-mgr';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { day } from '#sandbox/core/durations';
import { clock } from '#test/headless/clock';
import { screen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const { titleStone } = Item;
const [firstTitle, lentTitle] = [340001, 340002];
const [bronze, redFrame] = [320001, 320005];

let game: LocalGame;

const wardrobe = () => UIMgr.instance.getProxyByName('PlayerExteriorMain');
const page = () => wardrobe()!.ui!.runingTab!.com;
const list = () => page().tm('list', List);
/** Finds the row of a look by its name. */
const rowOf = (name: string) =>
  list().children.find(row => (row as Component).find('lb_name')?.text === name) as Component;
const namesIn = (rows = list()) => rows.getItemDatas<{ name: string }>().map(({ name }) => name);

async function open(tab: number): Promise<void> {
  DI.CtrlMgr.CtrlPlayer.showLayerExteriorMain(tab);
  await screensSettled();
}

/**
 * Selects a look by its name and presses a button of the page. The result is the latest tip of the
 * whole game, not necessarily one raised by this tap: wearing a look successfully shows no tip in
 * LooksTab, so tests of that case check the record instead.
 */
async function choose(name: string, key = 'btn_use'): Promise<string | undefined> {
  await tap(rowOf(name));
  await tap(page().tm(key));
  return game.tips.at(-1);
}

beforeAll(async () => {
  game = await LocalGame.enter();
});

it('opens each tab from the profile, and returns there', async () => {
  const profile = DI.CtrlMgr.CtrlPlayer.playerMain();
  profile.load();
  await screensSettled();
  await tap(profile.ui!.com.tm('按钮_称号'));
  expect([profile.isLoad, wardrobe()!.ui!.runingTab!.className]).toEqual([false, 'TabPlayerTitle']);
  await tap(wardrobe()!.ui!.com.tm('按钮_头像框'));
  expect(wardrobe()!.ui!.runingTab!.className).toBe('TabPlayerHeadFrame');
  await tap(wardrobe()!.ui!.com.tm('btn_back'));
  expect([profile.isLoad, wardrobe()?.isLoad ?? false]).toEqual([true, false]);
});

describe('an avatar', () => {
  beforeEach(() => open(0));

  it('can be worn once it is owned', async () => {
    expect(await choose('少年君主')).toBe('已佩戴');
    expect(await choose('典韦')).toBe('未获得');
    expect(rowOf('典韦').grayed).toBe(true);
    await choose('诸葛亮');
    // The record holds the avatar as a string, unlike the ids of the frame, figure and title.
    expect(game.player.role.avatarId).toBe('311008');
    expect(rowOf('诸葛亮').tmc('使用中').selectedIndex).toBe(1);
    expect(rowOf('少年君主').tmc('使用中').selectedIndex).toBe(0);
  });
});

describe('a frame', () => {
  beforeEach(() => open(1));

  it('turns grey and moves to the end of the list when it expires', async () => {
    game.gain({ refId: redFrame, number: 1 });
    expect(namesIn().slice(0, 2)).toEqual(['青铜头像框', '赤焰头像框']);
    await choose('赤焰头像框');
    expect([game.player.role.avatarFrameId, page().tmc('激活').selectedPage]).toEqual([redFrame, '是']);
    // Moves past the end of the loan, then runs 6000 ms so that the tab's refresh timer of 5000 ms
    // fires and the list is sorted again.
    clock.now += 7 * day;
    await clock.pass(6000);
    expect([namesIn().at(-1), rowOf('赤焰头像框').grayed, page().tm('lb_time').text]).toEqual([
      '赤焰头像框',
      true,
      '未获得',
    ]);
    // An expired frame stays on until another is chosen: its record still exists and its id still
    // equals the worn one, so wear answers with this tip.
    expect(await choose('赤焰头像框')).toBe('已佩戴');
    await choose('青铜头像框');
    expect(game.player.role.avatarFrameId).toBe(bronze);
  });
});

describe('a figure', () => {
  beforeEach(() => open(2));

  it('is displayed with its attributes and its conditions', async () => {
    await tap(rowOf('诸葛亮'));
    const lines = (name: string) =>
      page()
        .tm(name, List)
        .children.map(line => (line as Component).tm('lb_text').text);
    expect([lines('list_buff'), lines('list_unlock')]).toEqual([['速度5'], ['获得武将诸葛亮']]);
    expect(page().tm('com_pos', Component).children).toHaveLength(1);
    await tap(page().tm('btn_ok'));
    expect(game.player.role.bodyRefId).toBe(331008);
  });

  it('ignores a late answer about a figure that was selected before', async () => {
    const answers: ((answer: unknown) => void)[] = [];
    const answerLater = () => new Promise(done => answers.push(done));
    // Each of the two requests leaves its resolver in answers instead of finishing, so the test
    // decides the order in which they are answered.
    vi.mocked(DI.Net.send).mockImplementationOnce(answerLater).mockImplementationOnce(answerLater);
    const raised = vi.spyOn(DI.DIEvent, 'dispatchEvent');
    const { ModelPlayerHead } = DI.ModelMgr;
    const asked = [331007, 331008].map(refId => ModelPlayerHead.CmdOrnamentInfoReqMsg(refId));
    const [first, second] = [{ CmdConditionVO: [] }, { CmdConditionVO: [] }];
    // The later request is answered first; the answer for 331007 then arrives when 331008 is
    // already the one asked for.
    answers[1](second);
    answers[0](first);
    await Promise.all(asked);
    expect(raised.mock.calls.map(([, answer]) => answer)).toEqual([second]);
    // Both answers have equal contents, so toEqual would accept either; only toBe proves which
    // object was passed on.
    expect(raised.mock.calls[0][1]).toBe(second);
    raised.mockRestore();
  });

  it('is created once for each selection, even if the list is refreshed', async () => {
    const make = vi.spyOn(SoldierAni, 'createHero2');
    await tap(rowOf('少年君主'));
    // Long enough for two refreshes of the list, at 5 and 10 seconds, neither of which may create
    // the figure again.
    await clock.pass(11_000);
    expect(make).toHaveBeenCalledTimes(1);
  });
});

describe('a title', () => {
  beforeEach(() => open(3));

  const titleRow = (refId: number) => list().tm(String(refId));

  it('opens its source, and can be worn and upgraded', async () => {
    // Keeps the jump from opening another screen; only its argument and the closing of the
    // wardrobe are checked.
    const jump = vi.spyOn(DI.ModelMgr.ModelTask, 'openFuncByJumpId').mockResolvedValue(undefined as never);
    await tap(titleRow(firstTitle));
    expect(page().tm('btn_ok1').text).toBe('前往获取');
    await tap(page().tm('btn_ok1'));
    expect([jump.mock.lastCall, wardrobe()?.isLoad ?? false]).toEqual([[101], false]);

    game.change(player =>
      player.gain([
        { refId: firstTitle, number: 1 },
        { refId: titleStone, number: 5 },
      ]),
    );
    await open(3);
    await tap(titleRow(firstTitle));
    await tap(page().tm('btn_ok'));
    expect(game.player.role.titleRefId).toBe(firstTitle);
    expect([page().tm('btn_ok').text, titleRow(firstTitle).tmc('状态').selectedPage]).toEqual([
      '激活中',
      '已激活',
    ]);
    // The five stones gained above just cover the first upgrade, which costs five.
    expect(page().tm('btn_up').tmc('红点').selectedPage).toBe('有');

    await tap(page().tm('btn_up'));
    const dialog = screen('PlayerTitleUp');
    expect(dialog.tm('lb_costNum').text).toBe('5/5');
    await tap(dialog.tm('btn_up'));
    expect(game.tips.at(-1)).toBe('升级成功');
    // Level 1 became 2, so the dialog now offers 3. The five stones are spent and the next step
    // costs ten.
    expect(['lb_cur', 'lb_next', 'lb_costNum'].map(name => dialog.tm(name).text)).toEqual([
      '升级前(Lv2)',
      '升级后(Lv3)',
      '0/10',
    ]);
    expect(titleRow(firstTitle).tm('lb_buff').text).toBe('生命:1000');
  });

  it('shows its remaining time if it is temporary', async () => {
    game.gain({ refId: lentTitle, number: 1 });
    await tap(titleRow(lentTitle));
    await tap(page().tm('btn_ok1'));
    expect(titleRow(lentTitle).tmc('状态').selectedPage).toBe('有时效');
    expect(titleRow(lentTitle).tm('lb_time').text).toMatch(/^\(\d天\d\d:\d\d:\d\d\)$/);
    expect(page().tmc('可升级').selectedPage).toBe('否');
  });
});

it('a chat bubble is previewed around a text', async () => {
  game.gain({ refId: 350005, number: 1 });
  await open(4);
  await tap(rowOf('赤焰'));
  expect(page().tm('com_temp_bubble1', Component).children[0].name).toBe('组件_赤焰');
  await tap(page().tm('btn_use'));
  expect(DI.ModelMgr.ModelPlayerHead.getWorn(ORNAMENT_TYPE.talk)).toBe(350005);
});
