/*
 * Runs the ornament screens and requests against a local game and checks both what is displayed
 * and what ends up in the records. Every test starts with a fresh game, a role of level 80 and
 * heroes trained to six stars, which is enough to wear ornaments. Tests then add the ornaments and
 * goods they need, and leave goods out where a refusal is expected. The records returned by the
 * helper are live: requests change them in place, so tests read the outcome from the same object.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import type { CmdDecorationVO } from '#app/generated/messages';
import { List } from '#platform/ui/list';
import { ornamentGoods } from '#ref/shared/hero-ornament-goods';
import { useUpHeroes } from '#sandbox/hero/heroes';
import { isOpen, openScreen, refuse, rowsOf } from '#test/headless/open';
import { screensSettled, tapAndWait as tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';
import { unlocks } from '../gear/unlocks';
import { MonsterVO } from '../monster-vo';

const { gold } = Currency;
const { whetstone, jade, charm, coin } = ornamentGoods;
/** Ornaments of the suits of attack, defence and flames, with three and five stars, and one of the lowest quality. */
const [jadeOfAttack, chainOfAttack, jadeOfDefence] = [1_901_013, 1_901_025, 1_902_013];
const [plainJade, ringOfFlames] = [1_901_211, 1_907_033];

let game: LocalGame;

beforeEach(async () => {
  game = await LocalGame.enter({ features: ['shop'] });
  game.change(player => {
    player.role.level = 80;
    trainHeroes(player, { star: 6 });
  });
});

/**
 * These are functions because each test enters a new game; a value read once would belong to an
 * earlier one.
 */
const hero = () => DI.CacheMgr.getTlCmdHero()[0];
const model = () => DI.ModelMgr.ModelDecoration;
const power = () => hero().configInfo!.monsterPower;

/**
 * Returns just the records added by this call. It relies on new ornaments being appended to the
 * cached list, in the order of the ids.
 */
function give(...refIds: number[]): CmdDecorationVO[] {
  const known = DI.CacheMgr.getTlCmdDecorationVO().length;
  game.gain(refIds.map(refId => ({ refId, number: 1 })));
  return DI.CacheMgr.getTlCmdDecorationVO().slice(known);
}

/**
 * Ten million of each, so that costs don't matter in the rest of the test.
 */
const enrich = (...refIds: number[]) => game.gain(refIds.map(refId => ({ refId, number: 1e7 })));

const wear = ({ id }: CmdDecorationVO) => model().CmdDecorationUpOrDownReqMsg(hero().monsterUniqueId, id);

test('an empty slot opens the selection, a filled one the details', async () => {
  const [jadePiece] = give(jadeOfAttack, chainOfAttack);
  const { HeroDecorationMain, HeroDecorationListPutOn } = DI.CtrlMgr.CtrlHero;
  const com = await openScreen(HeroDecorationMain, hero().monsterUniqueId);
  const badges = () => [1, 2, 3].map(slot => com.tm(`btn_pos${slot}`).tmc('红点').selectedPage);
  // A jade and a chain are in the bag, so the first two slots have a badge and the third has none.
  expect([com.tmc('状态').selectedPage, badges()]).toEqual(['无灵饰', ['有', '有', '无']]);
  await tap(com.tm('btn_pos1'));
  const [row, ...others] = rowsOf(HeroDecorationListPutOn.ui!.com);
  expect([row.tm('lb_name').text, row.tm('lb_base').text, others]).toEqual([
    '3星攻击玉佩',
    '基础: 攻击+900',
    [],
  ]);
  const before = power();
  // Strips everything but the digits from the displayed gain, to compare it with the real change
  // in power.
  const gain = Number(row.tm('lb_gain').text.replace(/\D/g, ''));
  await tap(row.tm('btn_put_on'));
  expect([HeroDecorationListPutOn.isLoad, power() - before, badges()]).toEqual([
    false,
    gain,
    ['无', '有', '无'],
  ]);
  // The slot shows the star of the ornament, 3 for this jade, not its level.
  expect([com.tm('com_icon1').visible, com.tm('com_icon1.lb_lv').text]).toEqual([true, '3']);

  await tap(com.tm('btn_pos1'));
  const { BagDecorationInfo } = DI.CtrlMgr.CtrlBag;
  expect(BagDecorationInfo.initParams).toMatchObject({ id: jadePiece.id, btnType: '已穿戴' });
  await tap(BagDecorationInfo.ui!.com.tm('btn_put_off'));
  expect([BagDecorationInfo.isLoad, com.tmc('状态').selectedPage, power()]).toEqual([
    false,
    '无灵饰',
    before,
  ]);
});

test('client and server calculate the same power with any ornaments', async () => {
  enrich(gold, whetstone, jade);
  // Three suits with four pieces each make 12 ornaments; the first is 1901 * 1000 + 11 = 1901011.
  const pieces = give(
    ...[1_901, 1_903, 1_909].flatMap(suit => [11, 22, 33, 44].map(piece => suit * 1000 + piece)),
  );
  for (let step = 0; step < 50; step++) {
    // 7 and 12 have no common divisor, so 12 steps in a row visit every ornament once: 0, 7, 2, 9
    // and so on. The remainders below mix the actions: step 0 puts a piece on, step 1 refines and
    // step 2 raises a level.
    const { id, monsterUniqueId } = pieces[(step * 7) % pieces.length];
    const record = DI.CacheMgr.getCmdDecorationVO(id)!;
    if (step % 3 === 1) {
      await model().CmdDecorationRefineReqMsg(id, []);
    } else if (step % 5 === 2) {
      await model().CmdDecorationIntensifyReqMsg(id, [], true);
    } else {
      // A worn piece is taken off, and one from the bag is put on.
      await model().CmdDecorationUpOrDownReqMsg(
        record.monsterUniqueId ? 0 : monsterUniqueId || hero().monsterUniqueId,
        id,
      );
    }
    expect(MonsterVO.of(hero()).getFightValue()).toBe(power());
  }
  // Makes sure that ornaments were really worn; with none, the comparison above would prove
  // little.
  expect(hero().decoration.length).toBeGreaterThan(1);
});

test('two pieces of a suit give a bonus according to their lowest star', async () => {
  // The two attack pieces have three and five stars, so the suit counts with three. The ring
  // belongs to another suit and must not appear in the result.
  const [first, second, other] = give(jadeOfAttack, chainOfAttack, ringOfFlames);
  for (const piece of [first, second, other]) await wear(piece);
  const suit = 1_901_000;
  expect(model().getSuitInfoByMonUid(hero().monsterUniqueId)).toMatchObject({
    suitRefIds: [suit],
    suitNum: { [suit]: 2 },
    suitStar: { [suit]: 3 },
  });
  const { CtrlHero } = DI.CtrlMgr;
  CtrlHero.HeroDecorationMain.load(hero().monsterUniqueId);
  await screensSettled();
  const panel = CtrlHero.HeroDecorationMain.ui!.com.tm('com_suit_skill');
  const lines = ['lb_title1', 'lb_prop1_1', 'lb_prop1_2'].map(name => panel.tm(name).text);
  expect(lines).toEqual(['攻击套装(2 / 4)', '攻击+600', '技能: 攻无不克']);
  const both = power();
  await model().CmdDecorationUpOrDownReqMsg(0, second.id);
  const withFirst = power();
  await model().CmdDecorationUpOrDownReqMsg(0, first.id);
  // The ring is still worn here, so it is part of all the values compared and cancels out.
  const bare = power();
  await wear(second);
  // The current power is that with the second piece alone. Both pieces together must gain more
  // than the sum of their single gains, and the difference is the bonus of the suit.
  expect(both - bare).toBeGreaterThan(withFirst - bare + power() - bare);
});

// The first two rows use the same attribute: 10 times give 474 of at most 1420, and 60 times stay
// at 1420. The last two cover a fractional value and one stored in addValue instead of incValue.
test.each([
  ['grows with each time', 1101, 10, { 3: { incValue: 474, maxIncValue: 1420 } }],
  ['stops at its limit', 1101, 60, { 3: { incValue: 1420 } }],
  ['grows by parts', 1103, 4, { 22: { incValue: 3.5 } }],
  ['can be a percentage', 1104, 2, { 3: { addValue: 30, incValue: 0 } }],
])('a refined attribute %s', (_case, refId, times, effects) => {
  const [piece] = give(1_901_011);
  // The refine record is made by hand and put into a copy of the piece, which sets the number of
  // times directly without sending that many requests.
  const refine = { status: 0, times, item: [{ refId, tempRefId: 0, lock: false }] };
  expect(model().getRandomProps({ ...piece, refine })).toMatchObject(effects);
});

test('rerolled attributes have to be accepted, and locking one costs more', async () => {
  const [piece] = give(jadeOfAttack);
  enrich(gold, jade);
  const { HeroDecorationRefine } = DI.CtrlMgr.CtrlHero;
  const com = await openScreen(HeroDecorationRefine, piece.id);
  // Looks the record up again at each call, to see the accepted attributes as they are at that
  // moment.
  const attributes = () => DI.CacheMgr.getCmdDecorationVO(piece.id)!.refine!.item.map(({ refId }) => refId);
  const before = attributes();
  await tap(com.tm('tg0'));
  expect(com.tm('comLock0').shown).toBe(true);
  await tap(com.tm('btn_xl0'));
  // Gold and jade suffice here, so the tip shows that the lock's own cost is checked as well.
  // Nothing was rerolled, and the page stays at 0.
  expect([game.tips, com.tmc('type').selectedIndex]).toEqual([['锁灵符不足'], 0]);
  enrich(charm);
  await tap(com.tm('btn_xl0'));
  // The page switches to the pending result, while the accepted attributes are still the old ones.
  expect([attributes(), com.tmc('type').selectedIndex]).toEqual([before, 1]);

  await tap(com.tm('btn_close'));
  expect([isOpen('ProxyTip'), HeroDecorationRefine.isLoad]).toEqual([true, true]);
  // Declining the question keeps the screen open, so the result can still be saved.
  await refuse();
  await tap(com.tm('btn_save'));
  expect(com.tmc('type').selectedIndex).toBe(0);
  // The locked first attribute is unchanged, and the second one has been replaced.
  expect([attributes()[0], attributes()[1] === before[1]]).toEqual([before[0], false]);
  // After saving nothing is pending, and the screen closes without a question.
  await tap(com.tm('btn_close'));
  expect(HeroDecorationRefine.isLoad).toBe(false);
});

test("ornaments of the lowest quality can't be refined or converted", async () => {
  const [piece] = give(plainJade);
  const { HeroDecorationRefine, HeroDecorationConvert } = DI.CtrlMgr.CtrlHero;
  HeroDecorationRefine.load(piece.id);
  // Waits before loading the next screen, so that the tips arrive in a known order.
  await screensSettled();
  HeroDecorationConvert.load(piece.id);
  await screensSettled();
  expect(game.tips).toEqual(['该灵饰不能洗练', '该灵饰不能转换']);
  expect([HeroDecorationRefine.isLoad, HeroDecorationConvert.isLoad]).toEqual([false, false]);
});

test('an ornament can be converted, and returns to the bag if it no longer fits its slot', async () => {
  const [piece] = give(jadeOfDefence);
  await wear(piece);
  const { HeroDecorationConvert, HeroDecorationListConvert } = DI.CtrlMgr.CtrlHero;
  const com = await openScreen(HeroDecorationConvert, piece.id);
  // Nothing is chosen yet, so this tap only adds the first of the three tips checked below.
  await tap(com.tm('btn_sure'));
  // Picks a conversion target as a player would: opens the list, switches to the tab of the slot
  // and taps the row with this name.
  const choose = async (slot: number, name: string) => {
    await tap(com.tm('btn_icon2'));
    const list = HeroDecorationListConvert.ui!.com;
    await tap(list.tm('com_tab.list_tab', List).children[slot]);
    const rows = rowsOf(list);
    await tap(rows.find(row => row.tm('lb_name').text === name)!.tm('btn_choose'));
  };
  await choose(0, '3星攻击玉佩');
  expect([com.tmc('目标').selectedIndex, com.tmc('cost').selectedIndex]).toEqual([1, 1]);
  // The target is chosen but the goods are missing. The same tap succeeds once they have been
  // added.
  await tap(com.tm('btn_sure'));
  enrich(gold, jade);
  await tap(com.tm('btn_sure'));
  expect(game.tips).toEqual(['请先选择转换目标', '洗炼灵玉不足', '转换成功']);
  // A jade converted to another jade still fits its slot and stays on the hero.
  expect([piece.refId, piece.monsterUniqueId]).toEqual([jadeOfAttack, hero().monsterUniqueId]);
  await choose(1, '3星攻击项链');
  await tap(com.tm('btn_sure'));
  // A chain doesn't fit the slot of the jade, so the piece has no owner and the hero wears
  // nothing.
  expect([piece.refId, piece.monsterUniqueId, hero().decoration]).toEqual([1_901_023, 0, []]);
});

test('levels cost whetstones or other ornaments, and the maximum level allows the next star', async () => {
  const [piece, used, worn] = give(jadeOfAttack, chainOfAttack, ringOfFlames);
  await wear(worn);
  // Three refusals in the order of the tips: the level is too low for the next star, no material
  // is given, and the ornament given as material is worn.
  await model().CmdDecorationStarUpReqMsg(piece.id);
  await model().CmdDecorationIntensifyReqMsg(piece.id);
  await model().CmdDecorationIntensifyReqMsg(piece.id, [worn.id]);
  expect(game.tips).toEqual(['强化等级不足', '强化材料不足', '该灵饰已被佩戴']);
  const worth = (await model().CmdDecorationSpiltViewReqMsg([used.id]))!.reward!.tlCmdGoods;
  expect(worth.map(({ refId }) => refId)).toEqual([whetstone, coin]);
  await model().CmdDecorationIntensifyReqMsg(piece.id, [used.id]);
  // The five-star chain is used up and raises the jade to level 2.
  expect([piece.intensify, model().getDecorationVo(used.id)]).toEqual([2, undefined]);
  // The two levels add 54 to the base value of 900, which makes 954.
  expect(model().getBaseProps(piece.id)![3].incValue).toBe(900 + 54);
  enrich(gold, whetstone);
  // With plenty of whetstones a single request goes up to the maximum level, which the next star
  // requires.
  await model().CmdDecorationIntensifyReqMsg(piece.id, [], true);
  const before = model().getBaseProps(piece.id)![3].incValue;
  await model().CmdDecorationStarUpReqMsg(piece.id);
  // The next star is the next id, 1901013 to 1901014, and the level starts again at 0.
  expect([piece.refId, piece.intensify]).toEqual([jadeOfAttack + 1, 0]);
  // Even at level 0 the new star is worth more than the old one at its maximum level.
  expect(model().getBaseProps(piece.id)![3].incValue).toBeGreaterThan(before);
});

test('the shop sells ornaments for their currency, grouped by slot', async () => {
  game.gain({ refId: coin, number: 500 });
  const sold = vi.fn();
  // Replaces the controller that opens the purchase dialog, so that the test just records whether
  // the dialog would be loaded.
  vi.spyOn(DI.CtrlMgr, 'getCtrlSage').mockImplementation(async then => {
    then?.({ SageShopPurchase: { load: sold } } as never);
    return undefined as never;
  });
  const { HeroDecorationShop } = DI.CtrlMgr.CtrlHero;
  const com = await openScreen(HeroDecorationShop);
  const tabs = rowsOf(com, 'listTab');
  // The first tab holds the goods that aren't ornaments; the others are named after the slots.
  expect(tabs.map(tab => tab.tm('title').text)).toEqual(['其它道具', '玉佩', '项链', '戒指', '腰带']);
  await tap(tabs[1]);
  const [ware] = rowsOf(com);
  expect([com.tm('lb_money').text, ware.tm('com_price.lb_name').text]).toEqual(['500', '1星攻击玉佩']);
  await tap(ware.tm('com_icon'));
  expect(DI.CtrlMgr.CtrlBag.BagDecorationInfo.initParams.refId).toBe(1_901_011);
  // Closes the details again before going on to tap the price in the shop.
  DI.CtrlMgr.CtrlBag.BagDecorationInfo.unload();
  await screensSettled();
  // The click handler belongs to com_price, so a tap on the label inside it has to reach the
  // parent.
  await tap(ware.tm('com_price.lb_price'));
  expect(sold).toHaveBeenCalledTimes(1);
});

test("a consumed hero's ornaments return to the bag", async () => {
  const [piece] = give(jadeOfAttack);
  await wear(piece);
  const used = hero().monsterUniqueId;
  // The hero is removed on the server's side, without a request from the client, so the ornament
  // has to be released by the update that follows.
  game.change(player => useUpHeroes(player, [player.records.CmdMonsterVO.get(used)]));
  expect([DI.CacheMgr.getCmdMonsterVO(used), piece.monsterUniqueId]).toEqual([undefined, 0]);
});

test("heroes with few stars can't wear ornaments", async () => {
  const [piece] = give(jadeOfAttack);
  game.change(({ records }) => {
    // One star below the requirement, the highest value that must still be refused. This overrides
    // the six stars from the setup.
    for (const each of records.CmdMonsterVO.all()) each.star = unlocks.ornaments().star! - 1;
  });
  await wear(piece);
  expect(game.tips).toEqual(['灵饰尚未解锁']);
});
