/*
 * Plays through the crafts of the workshop against a local game: goods are given, buttons are
 * tapped, and the tests compare texts, tips and the player's remaining goods. `beforeEach` enters
 * a new game for each test, so amounts and tips start afresh. `open` loads the workshop at a craft
 * and returns that craft's page, on which the helpers read controllers and list rows. The steps
 * within a test build on each other, since `game.tips` collects messages and each forging changes
 * the stock for the next one.
 */
import { beforeEach, expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency, Item } from '#app/enum/goods';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ornamentGoods } from '#ref/shared/hero-ornament-goods';
import { clock } from '#test/headless/clock';
import { agree, rowsOf, screen } from '#test/headless/open';
import { screensSettled, tapAndWait as tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { ComposeMainParams } from './compose-main';

const { gold } = Currency;
const { ironEssence } = Item;
const { whetstone } = ornamentGoods;
const [sword, betterSword] = [600_101, 600_201];
const purpleRune = 1_000_004;
const [redGem, blueGem] = [1_800_001, 1_800_101];
/** In ascending order of quality. */
const [pendant, goodPendant, bestPendant] = [1_901_211, 1_901_112, 1_901_015];

let game: LocalGame;

beforeEach(async () => {
  game = await LocalGame.enter({ features: ['equip', 'rune'] });
  await import('./index');
  game.change(({ role }) => {
    role.level = 80;
  });
});

const give = (refId: number, number = 1) => game.gain({ refId, number });
const count = (refId: number) => game.player.count(refId);

/** Opens the workshop and returns the page of the selected craft. */
async function open(params?: ComposeMainParams): Promise<Component> {
  const { ComposeMain } = DI.CtrlMgr.CtrlCompose!;
  ComposeMain.load(params);
  await screensSettled();
  // A workshop that was open already switches to the craft in the next frame.
  await screensSettled();
  return ComposeMain.ui!.runingTab!.com;
}

const seen = (page: Component, controller: string) => page.tmc(controller).selectedPage;
/**
 * Index of the first marked row, or -1 if none is marked.
 */
const chosen = (page: Component, list: string) =>
  rowsOf(page, list).findIndex(row => seen(row, '选中') === '是');

test('the workshop opens at the requested craft, with the requested piece selected', async () => {
  // Number 7 belongs to no craft and falls back to the first one, like undefined. Craft 5 is third
  // on the bar, which shows that numbers and positions differ. The workshop stays open between the
  // cases, so the later ones also cover switching an open workshop.
  const titles = new Map<ComposeMainParams, string>([
    [undefined, '装备锻造'],
    [3, '宝石合成'],
    [5, '宝珠合成'],
    [7, '装备锻造'],
    [[6, 3_000_002], '神兵锻造'],
  ]);
  for (const [params, title] of titles) {
    const page = await open(params);
    expect(page.tm('title').text).toBe(title);
    if (title === '神兵锻造') expect(chosen(page, 'list_arm')).toBe(1);
  }
  const bar = screen('ComposeMain').tm('com_tab.list_tab', List);
  // The second entry on the bar is the craft for runes.
  await tap(bar.children[1]);
  expect(DI.CtrlMgr.CtrlCompose!.ComposeMain.ui!.runingTab!.com.tm('title').text).toBe('天命合成');
});

test('equipment is forged in the selected number, or all at once after a confirmation', async () => {
  give(gold, 1e7);
  give(sword, 20);
  const page = await open(1);
  const amount = () => page.tm('lb_cp_num').text;
  const badges = [1, 2].map(type => seen(page.tm(`com_type.btn_type_${type}`, Component), '红点'));
  // Only the type of the given swords has something to forge.
  expect(badges).toEqual(['有', '无']);
  // 20 swords at 3 each allow 6 pieces, with 2 swords left over.
  expect([page.tm('lb_has_num').text, amount()]).toEqual(['20/3', '6']);
  await tap(page.tm('btn_add'));
  // The number was already at its maximum of 6, so the tap on plus changed nothing. Six taps bring
  // it to 0, and the seventh must not go below.
  for (let times = 0; times < 7; times++) await tap(page.tm('btn_sub'));
  expect(amount()).toBe('0');
  await tap(page.tm('btn_compose'));
  expect(game.tips).toEqual(['选择合成的数量为0']);
  await tap(page.tm('btn_add'));
  await tap(page.tm('btn_compose'));
  // One piece costs 3 of the 20 swords. The remaining 17 allow 5 more, which becomes the new
  // number.
  expect([count(sword), count(betterSword), amount()]).toEqual([17, 1, '5']);

  await tap(page.tm('btn_one_compose'));
  await tap(screen('EquipOneComposeDialog').tm('btn_ok'));
  // Forging everything also uses its own results: 15 of the 17 swords give 5 better ones, which
  // make 6 with the one from before, and these give 2 of the next kind.
  expect([count(sword), count(betterSword), count(600_301)]).toEqual([2, 0, 2]);
  expect(page.tm('btn_one_compose').grayed, 'nothing is left to be made').toBe(true);
});

test('the plainest runes are fused first, and precious ones only after a confirmation', async () => {
  give(gold, 1e7);
  give(purpleRune, 6);
  const page = await open(2);
  await tap(page.tm('btn_compose'));
  // Nothing has been selected yet, so this tap only gives a tip.
  expect(game.tips).toEqual(['最少两个同类型的天命才可合成']);
  await tap(page.tm('btn_one_add'));
  const { Runes } = DI.ModelMgr.ModelRune;
  // The first rune in the model's list, which the automatic selection is expected to spare.
  const best = Runes[0].runeUniqueId;
  expect([page.tm('lb_success_rate').text, seen(page, '显示中间')]).toEqual(['100%', '是']);

  await tap(page.tm('btn_pos_3'));
  const choice = rowsOf(screen('RuneChooseCompose'), 'list');
  // Five of the six runes are selected automatically; only the first row stays free.
  expect(choice.filter(row => seen(row, '选中') === '否')).toEqual([choice[0]]);
  // Takes one of the five out again, which lowers the chance from 100% to 80%.
  await tap(choice[5]);
  await tap(screen('RuneChooseCompose').tm('btn_sure'));
  expect(page.tm('lb_success_rate').text).toBe('80%');
  await tap(page.tm('btn_compose'));
  expect(screen('ProxyTip').tm('文本_内容').text).toContain('廉贞天命×4');
  // The runes must still be there while the question is open.
  expect(count(purpleRune)).toBe(6);
  await agree();
  // The four selected runes are gone: 6 - 4 = 2.
  expect(count(purpleRune)).toBe(2);
  expect(DI.ModelMgr.ModelRune.getRuneVo(best)).toBeDefined();
  expect(seen(page, '显示中间')).toBe('否');
});

test('gems of one quality are combined into a better one, or a single gem is refined', async () => {
  give(gold, 1e7);
  give(redGem, 3);
  give(blueGem, 2);
  give(redGem + 2);
  const page = await open(3);
  await tap(page.tm('btn_one_add'));
  await tap(page.tm('btn_icon1'));
  const choice = screen('ComposeChooseGem');
  // There are six rows: five gems of one quality and a better one. The automatic selection has
  // already given the first tip, as it found no four gems of one kind. The taps then select four
  // rows, and the last two are refused because of the limit.
  for (const row of rowsOf(choice, 'list')) await tap(row);
  expect(game.tips).toEqual(['没有足够的同种宝石', '最多选取4个宝石', '最多选取4个宝石']);
  await tap(rowsOf(choice, 'list')[0]);
  // With one place free again, the better gem is refused for its quality, no longer for the limit.
  // The fifth row, of the same quality as the others, then fills the place.
  await tap(rowsOf(choice, 'list')[5]);
  expect(game.tips.at(-1)).toBe('只能选取同品质宝石');
  await tap(rowsOf(choice, 'list')[4]);
  await tap(choice.tm('btn_choose'));
  expect(seen(page, '显示中间')).toBe('0');
  await tap(page.tm('btn_compose'));
  // Four of the five plain gems become one better gem. Red and blue are added up, because the
  // result may have either colour.
  expect([count(redGem) + count(blueGem), count(redGem + 1) + count(blueGem + 1)]).toEqual([1, 1]);

  await tap(page.tm('btn_fuse'));
  await tap(screen('GemOrderLevelUp').tm('btn_ok'));
  // Refining needs a gem first. After one is chosen, the next attempt fails for lack of essence
  // instead.
  expect(game.tips.at(-1)).toBe('请选择一个宝石');
  await tap(screen('GemOrderLevelUp').tm('btn_pos_before'));
  await tap(rowsOf(screen('ComposeChooseGem'), 'list')[0]);
  await tap(screen('ComposeChooseGem').tm('btn_choose'));
  await tap(screen('GemOrderLevelUp').tm('btn_ok'));
  expect(game.tips.at(-1)).toBe('所需资源宝石精华不足');
});

test('a weapon is forged from its fragments and iron', async () => {
  give(3_000_002, 50);
  // One less than needed, so that the fragments alone are not enough.
  give(ironEssence, 19);
  const page = await open(6);
  await tap(rowsOf(page, 'list_arm')[1]);
  await tap(page.tm('btn_compound'));
  // The refused attempt must leave the iron untouched.
  expect([game.tips.at(-1), count(ironEssence)]).toEqual(['材料不足', 19]);
  give(ironEssence);
  await tap(page.tm('btn_compound'));
  // One weapon is made and all materials are used up. As nothing is payable any more, the
  // selection returns to the first row.
  expect([count(2_900_002), count(3_000_002), count(ironEssence), chosen(page, 'list_arm')]).toEqual([
    1, 0, 0, 0,
  ]);
});

test('an ornament is upgraded with plain ones, but never with worn or better ones', async () => {
  const { ModelDecoration, ModelHero } = DI.ModelMgr;
  give(gold, 1e7);
  give(goodPendant);
  // Read before the other ornaments are given, so that the first entry is the one to be raised.
  const [raised] = ModelDecoration.Decorations;
  give(pendant, 12);
  give(bestPendant);
  const worn = ModelDecoration.Decorations.find(({ refId }) => refId === pendant)!;
  game.change(({ records }) => {
    // Assigning a hero to the record makes this pendant a worn one, which must not be used as
    // material.
    records.CmdDecorationVO.get(worn.uniqueId).monsterUniqueId = ModelHero.getAllCmdHero()[0].monsterUniqueId;
  });
  const page = await open([4, raised.uniqueId]);
  await tap(page.tm('btn_up'));
  await tap(page.tm('com_item_cost'));
  give(whetstone);
  await tap(page.tm('btn_up'));
  expect(game.tips).toEqual(['请选择升级材料!', '强化材料不足']);
  // Calls the request directly, past the checks of the page. Without material it must give no
  // result and leave the level and the whetstone as they are.
  expect(await ModelDecoration.CmdDecorationIntensifyReqMsg(raised.uniqueId, [], true)).toBeUndefined();
  expect([raised.data.intensify, count(whetstone)]).toEqual([0, 1]);

  await tap(page.tm('btn_quick'));
  const quick = screen('DecorationtSelect');
  for (const toggle of [1, 2, 4, 5]) await tap(quick.tm2(`tg${toggle}`));
  await tap(quick.tm('btn_sure'));
  const picked = rowsOf(page, 'list_up_cost').filter(row => seen(row, '选中') === '是');
  expect(picked.length).toBeGreaterThan(1);
  // The text has the form 10/10. `parseInt` stops at the slash and gives the level that the
  // selected material reaches.
  const reach = Number.parseInt(page.tm('lb_progress').text, 10);
  await tap(page.tm('btn_up'));
  // After a lost connection, the server sends all records again.
  game.change(player => player.pushAllRecords());
  await clock.pass(60);
  await agree();
  // `raised` was fetched before all records were sent again, so this also checks that the old
  // object still follows the current data.
  expect(raised.data.intensify).toBe(reach);
  const left = ModelDecoration.Decorations.map(({ refId }) => refId);
  // The plain pendant that remains covers the worn one. `arrayContaining` allows further ornaments
  // to be left over.
  expect(left).toEqual(expect.arrayContaining([pendant, goodPendant, bestPendant]));
  expect(worn.hadPutOn).toBe(true);
});

test('an ornament gets another star after its last level', async () => {
  give(gold, 1e7);
  give(whetstone, 1e5);
  give(pendant);
  const [piece] = DI.ModelMgr.ModelDecoration.Decorations;
  const page = await open([4, piece.uniqueId]);
  await tap(page.tm('com_item_cost'));
  // With this much whetstone, a single upgrade reaches the last level.
  expect(page.tm('lb_progress').text).toBe('10/10');
  await tap(page.tm('btn_up'));
  expect([piece.data.intensify, seen(page, 'cType')]).toEqual([10, '2']);
  await tap(page.tm('btn_grade'));
  // Another star turns the piece into the next `refId` and starts its levels again at 0; the page
  // returns to the view for upgrades.
  expect([piece.refId, piece.data.intensify, seen(page, 'cType')]).toEqual([pendant + 1, 0, '1']);
});

test('an item gives a rune with the attributes and skills that the player selects', async () => {
  const box = 200_354;
  give(box);
  DI.CtrlMgr.CtrlCompose!.openRuneSelect(box, 1_000_006);
  await screensSettled();
  const dialog = screen('RuneSelect');
  const choose = async (count: number) => {
    // Only the page in front is visible, so the same helper selects attributes first and skills
    // after the switch.
    const [page] = dialog.tm('tabPage', Component).children.filter(({ visible }) => visible) as Component[];
    for (const row of rowsOf(page.children[0] as Component, 'list').slice(0, count)) await tap(row);
  };
  await choose(4);
  await tap(dialog.tm('btn_sure'));
  // Four attributes without skills are not a complete selection.
  expect(game.tips).toEqual(['请选齐天命的属性与技能']);
  await tap(dialog.tm('btn_skill'));
  await choose(2);
  await tap(dialog.tm('btn_sure'));
  const [{ propRefs, skillRefs }] = DI.ModelMgr.ModelRune.Runes;
  // The item is used up only now, and the new rune has the four selected attributes in order and
  // both skills.
  expect([count(box), propRefs.map(row => row?.effect[0].type), skillRefs.length]).toEqual([
    0,
    [3, 2, 5, 22],
    2,
  ]);
});
