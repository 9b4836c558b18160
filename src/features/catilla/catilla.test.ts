/*
 * Plays through the tally screens in a local game, from putting a tally on to upgrading,
 * rerolling, refunding and combining. The tests tap real buttons and then compare the screens with
 * the player's records. Each one starts from a fresh game, gets its tallies through `give`, and
 * calls `own` when it needs materials. `grow` writes straight into a record to skip levels that
 * would take many taps.
 */
import { beforeEach, expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { AttributeType } from '#app/enum/fight';
import { Currency } from '#app/enum/goods';
import { CtrlHero } from '#app/game/hero/ctrl-hero';
import { MonsterVO } from '#app/game/hero/monster-vo';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdCatillaVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { updateHero } from '#sandbox/hero/heroes';
import { clock } from '#test/headless/clock';
import { isOpen, rowsOf, screen } from '#test/headless/open';
import { screensSettled, tapAndWait as tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

/**
 * The tests rely on how these kinds differ: blue has no random attributes, red has three places
 * for them, and three blue ones combine into a purple one.
 */
const [blue, purple, red] = [2_400_001, 2_400_011, 2_400_031];
const { gold } = Currency;
const [bronze, jade] = [200_360, 200_361];

let game: LocalGame;

beforeEach(async () => {
  game = await LocalGame.enter({ features: ['catilla', 'shop'] });
  // Loading the module registers the tally controller, which `openInfo` later asks for.
  await import('./index');
  game.change(player => {
    player.role.level = 60;
    updateHero(Object.assign(player.records.CmdMonsterVO.all()[0], { star: 10 }), player);
  });
});

/**
 * Each argument gives a tally of its own, so `give(blue, blue)` adds two records.
 */
const give = (...refIds: number[]) => game.gain(refIds.map(refId => ({ refId, number: 1 })));
/**
 * Enough of all three materials that no upgrade or reroll in these tests runs short.
 */
const own = () => game.gain([gold, bronze, jade].map(refId => ({ refId, number: 1e8 })));
/** Changes the record of a tally. */
const grow = (refId: number, growth: Partial<CmdCatillaVO>) =>
  game.change(({ records }) =>
    Object.assign(records.CmdCatillaVO.all().find(tally => tally.refId === refId)!, growth),
  );
const hero = () => DI.CacheMgr.getTlCmdHero()[0];
const model = () => DI.ModelMgr.ModelCatilla;
/**
 * Finds the first tally of the kind, so it is exact only while the player owns just one of them.
 */
const tallyOf = (refId: number) => model().catillaList.find(tally => tally.refId === refId)!;

async function openInfo(refId: number): Promise<Component> {
  const tallies = await DI.CtrlMgr.getCtrlCatilla();
  tallies!.showCatillaInfo({ uid: tallyOf(refId).uniqueId, showBtn: true });
  await screensSettled();
  return screen('CatillaInfo');
}

test('a hero puts on a tally, replaces it and takes it off', async () => {
  give(blue, red);
  // A function, so that each check reads the present number.
  const badge = () => DI.ModelMgr.ModelRedDot.getRD(RedDotType.RDHeroCatilla)!.getNumber();
  expect(badge()).toBe(1);
  CtrlHero.instance.heroInfo.load({ vo: hero(), list: true });
  await screensSettled();
  const place = CtrlHero.instance.heroInfo.ui!.com.tm2('icon_catilla.btn_badge');
  await tap(place);
  const choices = () => rowsOf(screen('CatillaList'), 'list');
  // The red tally comes first, so `choices()[1]` is the blue one.
  expect(choices().map(row => row.tm('lb_name').text)).toEqual(['破军虎符', '征南虎符']);
  const power = hero().configInfo!.monsterPower;
  // Strips all but the digits from the label, to compare the promised gain with the real change in
  // power.
  const gain = Number(choices()[1].tm('lb_gain').text.replace(/\D/g, ''));
  await tap(choices()[1].tm('btn_put_on'));
  expect([isOpen('CatillaList'), hero().configInfo!.monsterPower - power]).toEqual([false, gain]);
  // The badge remains although a tally is worn, because the red one would be better. It goes out
  // below, once the red one is worn.
  expect(badge()).toBe(1);

  await tap(place);
  const info = screen('CatillaInfo');
  expect([info.tm('btn_up').text, info.tm('btn_split').text]).toEqual(['卸下', '替换']);
  await tap(info.tm('btn_split'));
  // The worn blue tally has moved to the front, so index 1 now means the red one.
  expect(choices().map(row => row.tmc('选中').selectedPage)).toEqual(['是', '否']);
  await tap(choices()[1].tm('btn_put_on'));
  expect([tallyOf(red).hadPutOn, tallyOf(blue).hadPutOn, badge()]).toEqual([true, false, 0]);
  await tap(place);
  await tap(screen('CatillaInfo').tm('btn_up'));
  expect([isOpen('CatillaInfo'), tallyOf(red).hadPutOn]).toEqual([false, false]);
  // Power returns to exactly its first value, so neither tally leaves a bonus behind.
  expect(hero().configInfo!.monsterPower).toBe(power);
});

test('the list leads to the shop that sells tallies', async () => {
  await import('#features/shop/index');
  CtrlHero.instance.heroInfo.load({ vo: hero(), list: true });
  await screensSettled();
  await tap(CtrlHero.instance.heroInfo.ui!.com.tm2('icon_catilla.btn_badge'));
  await tap(screen('CatillaList').tm('btn_more'));
  expect([isOpen('CatillaList'), isOpen('ShopMain')]).toEqual([false, true]);
});

test('levels strengthen a tally and its wearer, and unlock random attributes', async () => {
  give(purple);
  // The tally has to be worn, or its levels couldn't change the hero's power in the loop below.
  await model().reqCatillaUpOrDown(tallyOf(purple).uniqueId, hero().monsterUniqueId);
  const info = await openInfo(purple);
  expect(info.tm('btn_reset').grayed).toBe(true);
  expect(rowsOf(info, 'list_rand_pro')[0].tm('lb_unlock_condition').text).toBe('（强化+5解锁）');
  await tap(info.tm('btn_strength'));
  const page = screen('CatillaIntensity');
  await tap(page.tm('btn_strength'));
  // The materials are missing on purpose here; `own` follows only after the tip has been checked.
  expect(game.tips).toEqual(['青铜符胚不足']);
  own();
  for (let level = 1; level <= 5; level++) {
    expect(model().checkRedCatilla(tallyOf(purple).uniqueId, 10)).toBe(true);
    await tap(page.tm('btn_strength'));
    // The power computed from the hero's parts must match the one in the record after each level,
    // or the two calculations have drifted apart.
    expect(MonsterVO.of(hero()).getFightValue()).toBe(hero().configInfo!.monsterPower);
  }
  // Level 5 is the one named in the unlock condition above, so exactly one random attribute is
  // open now.
  expect([tallyOf(purple).data.intensify, tallyOf(purple).data.refine?.item.length]).toEqual([5, 1]);
  expect(game.tips.at(-1)).toMatch(/^解锁随机属性 /);
  // Jumps to the highest level while the screen is open. After the clock has moved on, the screen
  // must have followed the record by itself: no next values and no red dot.
  grow(purple, { intensify: 20 });
  await clock.pass(60);
  expect(page.tmc('满级').selectedPage).toBe('是');
  expect(rowsOf(page, 'list_pro').some(row => row.tm('lb_next').shown)).toBe(false);
  expect(model().checkRedCatilla(tallyOf(purple).uniqueId, 10)).toBe(false);
});

test('rerolled attributes can be accepted or discarded', async () => {
  give(blue, red);
  await tap((await openInfo(blue)).tm('btn_wash'));
  expect(game.tips).toEqual(['该品质虎符无法洗练']);
  own();
  const old = [3, 2].map(refId => ({ refId, value: 400 }));
  // Two of the three places are filled, so the last row of the current list must appear as locked.
  grow(red, { intensify: 12, refine: { item: old, times: 0, tempItem: [] } });
  await tap((await openInfo(red)).tm('btn_wash'));
  const page = screen('CatillaRefine');
  expect(rowsOf(page, 'list_now').map(row => row.tmc('类型').selectedPage)).toEqual([
    '已解锁',
    '已解锁',
    '未解锁',
  ]);
  const refine = () => tallyOf(red).data.refine!;
  await tap(page.tm('btn_wash'));
  // A roll leaves the attributes in force untouched until the player saves.
  expect([refine().item, page.tmc('状态').selectedPage]).toEqual([old, '保存']);
  await tap(page.tm('btn_drop'));
  expect([refine().item, page.tmc('状态').selectedPage]).toEqual([old, '洗练']);
  await tap(page.tm('btn_wash'));
  const rolled = refine().tempItem;
  await tap(page.tm('btn_save'));
  // After two rolls, `times` is 1: the discarded one left no trace in the count.
  expect([refine().item, refine().times, refine().tempItem]).toEqual([rolled, 1, []]);
});

test('rerolled attributes are kept when a new level unlocks another one', async () => {
  give(red);
  own();
  const rolled = [AttributeType.atk, AttributeType.def].map(refId => ({ refId, value: 400 }));
  // Level 19 is one short of unlocking the third attribute. The current attributes are in reverse
  // order, so that a mix-up with the waiting ones would show.
  grow(red, { intensify: 19, refine: { item: rolled.toReversed(), times: 0, tempItem: rolled } });
  await model().reqCatillaIntensify(tallyOf(red).uniqueId);
  const { item, tempItem } = tallyOf(red).data.refine!;
  // Both sets grow to three, and the first two waiting attributes stay as they were rolled.
  expect([item.length, tempItem.length, tempItem.slice(0, 2)]).toEqual([3, 3, rolled]);
});

test.each([
  ['reset', 'btn_reset', 1],
  ['dismantled', 'btn_split', 0],
])('a tally that is %s refunds the costs of its levels', async (_case, key, left) => {
  give(purple);
  own();
  const before = game.player.count(gold);
  // Three levels are enough for the reset button, which needs at least level 2.
  for (let level = 0; level < 3; level++) await model().reqCatillaIntensify(tallyOf(purple).uniqueId);
  await tap((await openInfo(purple)).tm(key));
  expect(rowsOf(screen('CatillaSplit'), 'list')).toHaveLength(2);
  await tap(screen('CatillaSplit').tm('btn_sure'));
  // All the gold comes back in both cases. Only the number of tallies left differs: 1 after a
  // reset, 0 after dismantling.
  expect([game.player.count(gold), model().catillaList.length]).toEqual([before, left]);
  expect(model().catillaList.every(({ data }) => !data.intensify)).toBe(true);
});

test('three tallies are combined into a better one, and worn ones are kept', async () => {
  give(blue, blue, blue);
  own();
  // Wearing one of the three leaves two for combining, which is one too few. The fourth makes it
  // possible, and the worn one remains beside the new purple one.
  const [worn] = model().catillaList;
  await model().reqCatillaUpOrDown(worn.uniqueId, hero().monsterUniqueId);
  await tap((await openInfo(blue)).tm('btn_comp'));
  await tap(screen('CatillaCompound').tm('btn_comp'));
  expect(game.tips).toEqual(['征南虎符不足']);
  give(blue);
  await tap(screen('CatillaCompound').tm('btn_comp'));
  expect(model().catillaList.map(({ refId }) => refId)).toEqual([blue, purple]);
  expect(worn.hadPutOn).toBe(true);
});

test('the tally of a consumed hero returns to the bag', async () => {
  give(blue);
  await model().reqCatillaUpOrDown(tallyOf(blue).uniqueId, hero().monsterUniqueId);
  game.change(player => {
    const [first] = player.records.CmdMonsterVO.all();
    // Runs the rules for removing gear directly on the hero, without consuming it through a
    // screen.
    for (const unequip of player.world.rules.unequip) unequip(player, first);
  });
  expect(tallyOf(blue).hadPutOn).toBe(false);
});
