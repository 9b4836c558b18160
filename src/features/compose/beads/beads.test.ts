/*
 * Tests combining beads on the compose screen, by automatic selection, all at once and by hand.
 * Each test enters a fresh game, so beads don't carry over. Beads are given through the game's
 * records, and the results are read from the page and from the cached bead list.
 */
import { beforeEach, expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { agree, rowsOf, screen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const [attack, life] = [1, 2];
/**
 * Builds a bead's refId from its order and type: kind(2, life) is 2_300_000 + 20_000 + 2000 =
 * 2_322_000.
 */
const kind = (order: number, type: number) => 2_300_000 + order * 10_000 + type * 1000;

let game: LocalGame;
let page: Component;

beforeEach(async () => {
  game = await LocalGame.enter({ features: ['jewel'] });
  await import('../index');
  game.change(player => {
    player.role.level = 80;
    player.gain({ refId: Currency.gold, number: 10_000_000 });
  });
  DI.CtrlMgr.CtrlCompose!.ComposeMain.load(5);
  await screensSettled();
  await screensSettled();
  page = DI.CtrlMgr.CtrlCompose!.ComposeMain.ui!.runingTab!.com;
});

const beads = () => DI.CacheMgr.getTlCmdPreciousBeadVO();
const kinds = () => beads().map(({ beadRefId }) => beadRefId);
/** Gives beads that are not excellent. */
const give = (order: number, type: number, number: number) =>
  game.change(player => {
    player.gain({ refId: kind(order, type), number });
    // Clears the mark on all beads, including those given earlier. A test that needs an excellent
    // bead must set it after the last call.
    for (const bead of player.records.CmdPreciousBeadVO.all()) bead.excellent = false;
  });
const result = () => page.tm('com_icon4', ViewGoods).refId;
/**
 * Counts the places 1 to 3 whose controller isn't on its first page, 0 being the empty state.
 */
const filled = () => ['1', '2', '3'].filter(place => page.tmc(place).selectedIndex).length;

test('three beads of a kind are combined, and locked or excellent ones are kept', async () => {
  await tap(page.tm('按钮_合成'));
  give(1, attack, 3);
  game.change(({ records }) => {
    records.CmdPreciousBeadVO.all()[0].lock = true;
  });
  await tap(page.tm('按钮_一键添加'));
  // The first tip comes from combining with empty slots, the second from the automatic selection:
  // one of three beads is locked, and two aren't enough.
  expect([game.tips, filled()]).toEqual([['未选择三个合成宝珠', '宝珠数量不足'], 0]);
  give(1, life, 4);
  await tap(page.tm('按钮_一键添加'));
  expect([filled(), result()]).toEqual([3, kind(2, life)]);
  await tap(page.tm('按钮_合成'));
  // Three of the four life beads became one of order 2. The attack beads, one of them locked, are
  // untouched.
  expect([kinds(), filled()]).toEqual([[...Array(3).fill(kind(1, attack)), kind(1, life), kind(2, life)], 0]);

  give(1, life, 2);
  game.change(({ records }) => {
    // Leaves two ordinary life beads of order 1 and an excellent one, so there is no set of three.
    records.CmdPreciousBeadVO.all().at(-1)!.excellent = true;
  });
  await tap(page.tm('按钮_一键合成'));
  expect(screen('OneKeyCompoundJewel').tm('lb_desc').text).toBe('没有三颗同种的宝珠可以合成');
  expect(screen('OneKeyCompoundJewel').tm('btn_sure').enabled).toBe(false);
  await tap(screen('OneKeyCompoundJewel').tm('btn_cancel'));
  // This also makes the excellent bead ordinary again. Four life beads are now free, enough for
  // one set of three.
  give(1, life, 1);
  await tap(page.tm('按钮_一键合成'));
  expect(screen('OneKeyCompoundJewel').tm('lb_desc').text).toBe(
    '将消耗微光青木珠×3与10000铜钱，是否全部合成？',
  );
  await tap(screen('OneKeyCompoundJewel').tm('btn_sure'));
  expect(kinds().filter(refId => refId === kind(2, life))).toHaveLength(2);
  expect(beads().some(({ lock }) => lock)).toBe(true);
});

test('the player selects beads of one order, and the first one decides the result', async () => {
  give(3, attack, 2);
  give(3, life, 1);
  give(1, life, 1);
  await tap(page.tm('按钮_宝珠2'));
  const rows = screen('ComposeChooseJewel').tm('list', List).children;
  // Rows are sorted by refId, so the bead of order 1 comes first, then the two attack beads and
  // the life bead of order 3.
  const [low, red, otherRed, green] = rows;
  // Green goes first and fixes order 3. The low bead is refused with the one tip, and the two red
  // ones fill the selection.
  for (const row of [green, low, red, otherRed]) await tap(row);
  expect([game.tips, screen('ComposeChooseJewel').tm('lb_choose').text]).toEqual([
    ['请选择同阶宝珠'],
    '(已选择:3/3)',
  ]);
  await tap(screen('ComposeChooseJewel').tm('btn_choose'));
  expect(result()).toBe(kind(4, life));
  const [fixed, ...extras] = rowsOf(page);
  expect([fixed.tm('文本_描述').text, extras.length]).toEqual(['【生命】', 40]);
  await tap(page.tm('按钮_合成'));
  // Nothing is consumed until the player agrees. Then three beads turn into one of order 4, with
  // the type of the first.
  expect(beads()).toHaveLength(4);
  await agree();
  expect(kinds()).toEqual([kind(1, life), kind(4, life)]);
});
