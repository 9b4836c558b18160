/*
 * Plays through the rune features against a local game, partly by tapping on screens and partly by
 * calling the model directly. Each test starts from a new game with a hero raised to level 100,
 * receives runes and goods through `give` and `own`, then compares screens, client records and the
 * server's player. Some tests edit server records with `game.change` to reach a state quickly. The
 * steps within a test build on one another, so their order matters.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { Currency } from '#app/enum/goods';
import { BagPageName } from '#app/game/bag/main/bag-page-name';
import { CmdLeftOrRightVO } from '#app/generated/enums';
import { RequestMonsterReset } from '#app/generated/requests';
import { Button } from '#platform/ui/button';
import { runeGoods } from '#ref/shared/rune-goods';
import { updateHero } from '#sandbox/hero/heroes';
import { clock } from '#test/headless/clock';
import { agree, isOpen, openScreen, rowsOf, screen } from '#test/headless/open';
import { screensSettled, tapAndWait as tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlHero } from '../hero/ctrl-hero';
import { MonsterVO } from '../hero/monster-vo';
import { CtrlRune } from './ctrl-rune';
import { RuneChooseComposeType } from './rune-operations';

const { left, right } = CmdLeftOrRightVO;
const [white, purple, orange, red, gold] = [1_000_001, 1_000_004, 1_000_005, 1_000_006, 1_000_007];
const { dust, chain, pearl } = runeGoods;

let game: LocalGame;

beforeEach(async () => {
  game = await LocalGame.enter({ features: ['rune'] });
  // Runes can't be put on at level 1, as the reset test shows with its tip. `updateHero` runs on
  // the record after the new level and star are assigned.
  game.change(player =>
    updateHero(Object.assign(player.records.CmdMonsterVO.all()[0], { level: 100, star: 7 }), player),
  );
});

/**
 * Adds one of each id; repeating an id adds another separate rune.
 */
const give = (...refIds: number[]) => game.gain(refIds.map(refId => ({ refId, number: 1 })));
/**
 * The stock is large enough that costs don't get in the way of what a test checks.
 */
const own = (...refIds: number[]) => game.gain(refIds.map(refId => ({ refId, number: 1e7 })));
/**
 * This and the next helpers are functions so that each use reads the current state, not a snapshot
 * from before a request.
 */
const hero = () => DI.CacheMgr.getTlCmdHero()[0];
const model = () => DI.ModelMgr.ModelRune;
/**
 * Finds the first match, so with several runes of one id it doesn't tell them apart. The rune must
 * exist.
 */
const runeOf = (refId: number) => model().Runes.find(({ runeRefId }) => runeRefId === refId)!;
/**
 * Equips without opening a screen; the leading 1 is the operation for putting on.
 */
const wear = (refId: number, side: number) =>
  model().CmdRunePutOnOrTakeOffReqMsg(1, runeOf(refId).runeUniqueId, side, hero().monsterUniqueId);

test('a hero can equip, swap and take off runes', async () => {
  give(white, purple, orange);
  const page = await openScreen(CtrlHero.instance.heroInfo, { vo: hero(), list: true });
  await tap(page.tm(`btn_rune_${left}`));
  const choices = () => rowsOf(screen('RunePutOnDown'), 'list_mid');
  const [best] = choices();
  // Has to be read before the rune is put on, to serve as the base for the promised gain.
  const power = hero().configInfo!.monsterPower;
  // Strips everything but digits, so "+120" becomes 120.
  const gain = Number(best.tm('lb_gain').text.replace(/\D/g, ''));
  await tap(best.tm('btn_put_on'));
  expect([isOpen('RunePutOnDown'), hero().rune.map(({ runeRefId }) => runeRefId)]).toEqual([false, [orange]]);
  expect(hero().configInfo!.monsterPower - power).toBe(gain);

  // The slot is filled now, so the same button opens the rune's details instead of the choice.
  await tap(page.tm(`btn_rune_${left}`));
  expect(screen('RuneInfo').tm('lb_name').text).toBe('破军天命');
  await tap(screen('RuneInfo').tm('btn_change'));
  // The worn rune is listed first and is the one marked as selected.
  expect(choices().map(row => row.tmc('选中').selectedPage)).toEqual(['是', '否', '否']);
  await tap(choices()[0].tm('btn_put_down'));
  // The choice stays open after taking off, unlike after putting on, and lists all three runes as
  // free.
  expect([hero().rune, choices().length]).toEqual([[], 3]);
});

test("after the hero's levels were reset, a rune can be taken off, but not exchanged", async () => {
  give(white, orange);
  await wear(orange, left);
  // The reset leaves the rune on the hero, which is what makes a worn rune at level 1 possible.
  await DI.Net.send(new RequestMonsterReset({ monsterUniqueId: hero().monsterUniqueId }));
  expect(hero().level).toBe(1);
  CtrlHero.instance.heroInfo.load({ vo: hero(), list: true });
  await screensSettled();
  const { com } = CtrlHero.instance.heroInfo.ui!;
  await tap(com.tm(`btn_rune_${left}`));
  await tap(screen('RuneInfo').tm('btn_change'));
  const [worn, free] = rowsOf(screen('RunePutOnDown'), 'list_mid');
  await tap(free.tm('btn_put_on'));
  // The refused exchange leaves the worn rune in place, so it can still be taken off in the next
  // step.
  expect(game.tips).toEqual(['100级解锁']);
  await tap(worn.tm('btn_put_down'));
  expect(hero().rune).toEqual([]);
});

test('client and server calculate the same power with any runes', async () => {
  give(white, purple, orange, red, red, gold);
  own(Currency.gold, pearl);
  game.change(({ records }) => {
    // Puts both red runes at a step between two refinements, so that the comparison covers their
    // bonus as well.
    for (const each of records.CmdRuneVO.all()) if (each.runeRefId === red) each.levelUpTimes = 3;
  });
  for (let step = 0; step < 12; step++) {
    // Six runes and at most two worn leave at least four free, so an index from 0 to 3 exists at
    // each step.
    const rune = model().Runes.filter(({ hadPutOn }) => !hadPutOn)[step % 4];
    // Sides alternate, so from the third step on each rune replaces one that is already worn.
    const side = step % 2 ? left : right;
    await model().CmdRunePutOnOrTakeOffReqMsg(1, rune.runeUniqueId, side, hero().monsterUniqueId);
    // The left side is calculated by the client, the right side is the power in the hero's record.
    expect(MonsterVO.of(hero()).getFightValue()).toBe(hero().configInfo!.monsterPower);
  }
  expect(hero().rune).toHaveLength(2);
});

test('recasting keeps locked attributes, and changes nothing until the player saves', async () => {
  give(red);
  await wear(red, left);
  CtrlRune.instance.RuneWash.load(runeOf(red));
  await screensSettled();
  const page = screen('RuneWash');
  const texts = (column: string) => rowsOf(page, `${column}.list_add`).map(row => row.tm('lb_value').text);
  await tap(page.tm('btn_refine'));
  // Nothing is locked yet, so the tip concerns the price of recasting itself.
  expect(game.tips).toEqual(['天命星砂不足，无法重铸']);
  own(Currency.gold, dust);
  await tap(rowsOf(page, 'com_left.list_add')[1].tm('btn_lock'));
  // The locked attribute at index 1 isn't marked as a preview, while the other three are.
  expect(rowsOf(page, 'com_right.list_add').map(row => row.tmc('预览').selectedPage)).toEqual([
    '是',
    '否',
    '是',
    '是',
  ]);
  await tap(page.tm('btn_refine'));
  // Dust and gold suffice now, but one lock has to be paid for and there is no chain yet.
  expect(game.tips.at(-1)).toBe('锁命丝不足，无法重铸');
  own(chain);
  await tap(page.tm('btn_refine'));
  const before = texts('com_left');
  const rolled = texts('com_right');
  // The page switches to saving, and the locked attribute has the same text in both columns.
  expect([page.tmc('状态').selectedPage, rolled[1]]).toEqual(['保存', before[1]]);
  expect([rolled, page.tm('lb_lucky_time').text]).not.toEqual([before, '']);
  // The hero's copy of the rune has to agree with the rune's own record, here before saving and
  // again below after it.
  expect(hero().rune[0].propertyRefId).toEqual(runeOf(red).data.propertyRefId);

  await tap(page.tm('btn_save'));
  await tap(screen('RuneWashConfirm').tm('btn_sure'));
  expect([texts('com_left'), page.tmc('状态').selectedPage]).toEqual([rolled, '重铸']);
  const locks = rowsOf(page, 'com_left.list_add').map(row => row.tm('btn_lock', Button).selected);
  // Saving clears the locks, so the next recast starts with none.
  expect(locks).toEqual([false, false, false, false]);
  expect(hero().rune[0].propertyRefId).toEqual(runeOf(red).data.propertyRefId);
  expect(MonsterVO.of(hero()).getFightValue()).toBe(hero().configInfo!.monsterPower);
});

test('with everything locked nothing is recast or paid', async () => {
  give(white);
  // All costs are covered on purpose: the price is checked before the locks, and a shortage would
  // show a different tip.
  own(Currency.gold, dust, chain);
  CtrlRune.instance.RuneWash.load(runeOf(white));
  await screensSettled();
  // This single lock covers everything, as the white rune has one attribute and no skill.
  await tap(rowsOf(screen('RuneWash'), 'com_left.list_add')[0].tm('btn_lock'));
  await tap(screen('RuneWash').tm('btn_refine'));
  // The dust is still the full 1e7, so nothing was paid.
  expect([game.tips, game.player.count(dust)]).toEqual([['所有属性及技能全部锁定，无法进行重铸'], 1e7]);
});

test('after enough recasts the next new skill has the highest level, and the luck counter restarts', async () => {
  give(purple);
  own(Currency.gold, dust, chain);
  // Sets the counter on the server directly instead of recasting 40 times.
  game.change(({ records }) => void (records.CmdRuneVO.all()[0].refineTimes = 40));
  // Locks the skill at index 0. With no new skill rolled, the luck isn't used up and the counter
  // goes on from 40 to 41.
  await model().CmdRuneRefineReqMsg(runeOf(purple).runeUniqueId, [0], []);
  expect(runeOf(purple).data.refineTimes, 'its skill is locked').toBe(41);
  await model().CmdRuneRefineReqMsg(runeOf(purple).runeUniqueId, [], []);
  // The result is read from `tempSkill`, since it hasn't been saved.
  const { tempSkill, refineTimes } = runeOf(purple).data;
  const grade = DI.Ref.RefMgrruneSkillRef.getRef('skillId', tempSkill[0].skillRefId)!.level;
  expect([grade, refineTimes]).toEqual([2, 0]);
});

test('a red rune becomes a golden one in six steps', async () => {
  give(red);
  own(Currency.gold, pearl, dust);
  CtrlRune.instance.RuneOrderLevelUp.load();
  await screensSettled();
  const page = screen('RuneOrderLevelUp');
  await tap(page.tm('btn_ok'));
  expect(game.tips).toEqual(['请选择一个天命']);
  await tap(page.tm('btn_pos_before'));
  await tap(rowsOf(screen('RuneChooseCompose'), 'list')[0]);
  await tap(screen('RuneChooseCompose').tm('btn_sure'));

  // One step of refining: confirm the question, let the clock run on, then wait for the screens to
  // settle.
  const refine = async () => {
    await tap(page.tm('btn_ok'));
    await agree();
    await clock.pass(60);
    await screensSettled();
  };
  await refine();
  expect(rowsOf(page, 'list_add').map(row => row.tm('lb_desc').text)).toEqual(['生命提升3%', '攻击提升3%']);
  // The suffix comes from the step of refining, while the rune keeps its id until the last step.
  expect(runeOf(red).runeName).toBe('贪狼天命+1');
  // A rune between two steps isn't offered for splitting, and the server refuses to split or
  // recast it; refused requests resolve to `undefined`.
  expect(DI.CtrlMgr.CtrlBag.RuneResolve.kind.pieces()).toEqual([]);
  const { runeUniqueId } = runeOf(red);
  expect(await model().CmdRuneSplitReqMsg(runeUniqueId)).toBeUndefined();
  expect(await model().CmdRuneRefineReqMsg(runeUniqueId, [], [])).toBeUndefined();

  // Together with the first call above, these five make six steps.
  for (let step = 2; step <= 6; step++) await refine();
  // The rune is now found under the golden id and has no step left in progress.
  expect([runeOf(gold).runeName, runeOf(gold).isBeingRefined]).toEqual(['紫微天命', false]);
  expect(page.tm('com_pos_before').shown).toBe(false);
});

test('runes in the bag show their details and can be split', async () => {
  give(purple, purple);
  const { CtrlBag } = DI.CtrlMgr;
  CtrlBag.BagMain.load({ tab: BagPageName.Rune });
  await screensSettled();
  // Cells without a visible item are left out, so the count is that of the runes.
  const cells = rowsOf(CtrlBag.BagMain.ui!.com, 'list').filter(cell => cell.tm('com_item1').visible);
  expect(cells).toHaveLength(2);
  await tap(cells[0]);
  const page = screen('RuneInfo');
  // The rune is opened from the bag and not worn, so it can be put on but not taken off.
  expect([page.tm('btn_put_on').shown, page.tm('btn_put_down').shown]).toEqual([true, false]);
  await tap(page.tm('btn_split'));
  await agree();
  await clock.pass(60);
  await screensSettled();
  expect([model().Runes.length, game.player.count(dust), isOpen('RuneInfo')]).toEqual([1, 32, false]);
});

test('complete orders are split with one request, others by id', async () => {
  give(white, white, white, purple, purple);
  const { pieces, split } = DI.CtrlMgr.CtrlBag.RuneResolve.kind;
  // Clears the calls made while entering the game, so the count below is that of `split` alone.
  const send = vi.mocked(DI.Net.send).mockClear();
  // Leaves out the first piece, a purple rune. All three white runes go with one request, the
  // other purple one by its id with a second.
  const goods = await split(
    pieces()
      .map(({ id }) => id)
      .slice(1),
  );
  expect([model().Runes.map(({ runeRefId }) => runeRefId), send.mock.calls.length]).toEqual([[purple], 2]);
  // The player had no dust before, so the returned goods must add up to the dust owned now.
  expect(goods.reduce((sum, { number }) => sum + number, 0)).toBe(game.player.count(dust));
});

test('fusing five runes of an order always succeeds, and luck is counted and rewarded', async () => {
  give(white, white, white, white, white, purple);
  own(Currency.gold);
  game.change(({ role }) => Object.assign(role, { level: 60, runeFuse: 1998 }));
  const answers = vi.fn();
  DI.DIEvent.addEvent(DIEventType.RUNE_COMPOSE_CB, undefined, answers);
  const ids = (refId: number) =>
    model()
      .Runes.filter(({ runeRefId }) => runeRefId === refId)
      .map(({ runeUniqueId }) => runeUniqueId);
  // Four white runes and a purple one are of different orders and are refused. No event is raised,
  // so the first recorded answer below belongs to the valid fusion.
  expect(await model().CmdRuneComposeReqMsg([...ids(white).slice(1), ...ids(purple)])).toBeUndefined();
  await model().CmdRuneComposeReqMsg(ids(white));
  expect([answers.mock.calls[0][0].success, ids(white), ids(white + 1).length]).toEqual([true, [], 1]);
  CtrlRune.instance.RuneLuckyReward.load({ rewards: [{ refId: red, number: 1 }], open: true });
  await screensSettled();
  const take = screen('RuneLuckyReward').tm('btn_ok');
  // Both taps start before either is answered, to check that the reward can't be claimed twice.
  await Promise.all([tap(take), tap(take)]);
  // One red rune was received, and the counter went from 1998 to 1003 over one fusion and one
  // claim.
  expect([ids(red).length, game.player.role.runeFuse, isOpen('RuneLuckyReward')]).toEqual([1, 1003, false]);
});

test('no more runes can be selected than needed', async () => {
  give(white, white, white);
  const chosen = vi.fn();
  DI.DIEvent.addEvent(DIEventType.RUNE_CHOOSE_COMPOSE_CB, undefined, chosen);
  CtrlRune.instance.RuneChooseCompose.load({
    type: RuneChooseComposeType.RUNE_COMPOSE,
    chooseUniqueIds: [],
    oderFun: ({ hadPutOn }) => !hadPutOn,
    totalNum: 2,
  });
  await screensSettled();
  const page = screen('RuneChooseCompose');
  // The rows are fetched anew for each tap. The third tap exceeds `totalNum` and must not add to
  // the selection.
  for (const place of [0, 1, 2]) await tap(rowsOf(page, 'list')[place]);
  await tap(page.tm('btn_sure'));
  // The ids are the second value of the event. They are those of the first two runes, so the third
  // tap didn't replace an earlier choice either.
  expect(chosen.mock.calls[0][1]).toEqual(
    model()
      .Runes.slice(0, 2)
      .map(({ runeUniqueId }) => runeUniqueId),
  );
});

test("a consumed hero's runes return to the bag", async () => {
  give(purple);
  await wear(purple, left);
  game.change(player => {
    const [first] = player.records.CmdMonsterVO.all();
    // Runs the server's rules for stripping a hero directly, without consuming the hero.
    for (const unequip of player.world.rules.unequip) unequip(player, first);
  });
  // Both sides of the link must be cleared: the rune's wearer and the hero's list.
  expect([runeOf(purple).hadPutOn, hero().rune]).toEqual([false, []]);
});
