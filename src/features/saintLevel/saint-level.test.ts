/*
 * Plays through the saints' screens against a local game and compares what they show with the
 * player's records. A hero of the watched camp is gained once; before each test the saints of two
 * camps are removed and the goods used are emptied, so each test gives itself exactly what it
 * needs. The cases cover unlocking and growth, the count of possible actions, resetting prayer and
 * exchanging powers.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { Camp } from '#app/enum/camp';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { CtrlHero } from '#app/game/hero/ctrl-hero';
import { MonsterVO } from '#app/game/hero/monster-vo';
import type { CmdSaintInfoVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { screen } from '#test/headless/open';
import { screensSettled, tapAndWait as tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const { wei, shu } = Camp;
const { gold, diamonds } = Currency;
const [incense, power, otherPower] = [200_480, 200_481, 200_482];
const { zhangFei } = HeroId;

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['saint-level'] });
  await import('./index');
  game.gain({ refId: zhangFei, number: 1 });
});

beforeEach(() => {
  game.change(player => {
    // The tests need the saints' function to be open at this level; one level lower it is closed,
    // as the cases below check.
    player.role.level = 48;
    for (const refId of [wei, shu]) player.records.CmdSaintInfoVO.delete(refId);
    for (const refId of [gold, diamonds, incense, power, otherPower]) {
      // Pays away the whole balance, which leaves 0 of each item whatever the previous test left
      // over.
      player.pay({ refId, number: player.count(refId) });
    }
  });
});

const give = (refId: number, number: number) => game.gain({ refId, number });
/**
 * Stores an unlocked saint on level 1 without prayers or sublimation; the argument overrides
 * single fields.
 */
const worship = (saint: Partial<CmdSaintInfoVO> = {}) =>
  game.change(({ records }) => {
    records.CmdSaintInfoVO.put({ refId: shu, level: 1, currExp: 0, caste: 0, ...saint });
  });
const saint = () => game.player.records.CmdSaintInfoVO.find(shu);
/**
 * Looks the page up anew on each call, and works only while the hub is open with a running tab.
 */
const temple = () => CtrlHero.instance.heroMain.getRunningTab()!.ui!.com;

async function openTemple(): Promise<Component> {
  await DI.ModelMgr.ModelTask.openFuncById(eCARD_FUNCTION_TYPE.SaintSystem);
  await screensSettled();
  await tap(temple().tm('com_camp.btn_3'));
  return temple();
}

it('unlocking a saint, prayer and sublimation strengthen the heroes of his camp', async () => {
  // Fetched again for each reading, so that a power is taken from the current record and not from
  // one held since the start.
  const hero = () => DI.CacheMgr.getTlCmdHero().find(({ monsterRefId }) => monsterRefId === zhangFei)!;
  const powers = [hero().configInfo!.monsterPower];
  const page = await openTemple();
  expect([page.tm('lb_name').text, page.tm('lb_lv').text, page.tmc('已解锁').selectedPage]).toEqual([
    '武圣',
    'Lv.0',
    '否',
  ]);
  // The player has no incense yet, so the tap must give a tip and leave no record behind.
  await tap(page.tm('btn_unlock'));
  expect([game.tips.at(-1), saint()]).toEqual(['檀香不足', undefined]);

  give(incense, 1000);
  give(gold, 10_000_000);
  give(power, 100);
  give(otherPower, 100);
  await tap(page.tm('btn_unlock'));
  powers.push(hero().configInfo!.monsterPower);
  expect([page.tmc('已解锁').selectedPage, page.tm('btn_reset_pray').visible]).toEqual(['是', false]);

  await tap(page.tm('btn_up_tab'));
  await tap(page.tm('btn_up'));
  // The saint is still below level 3, which the first sublimation requires, so the tap only gives
  // a tip.
  expect(game.tips.at(-1)).toBe('祈福等级需要达到3级');
  await tap(page.tm('btn_pray_tab'));
  // Eleven prayers lead from level 1 to level 3 with 10 of 50 points, just enough for the
  // sublimation that follows.
  for (let prayer = 0; prayer < 11; prayer++) await tap(page.tm('btn_pray'));
  expect([saint(), page.tm('lb_pray_exp').text]).toEqual([
    expect.objectContaining({ level: 3, currExp: 10 }),
    '10/50',
  ]);
  powers.push(hero().configInfo!.monsterPower);
  await tap(page.tm('btn_up_tab'));
  await tap(page.tm('btn_up'));
  powers.push(hero().configInfo!.monsterPower);
  expect(saint()?.caste).toBe(1);
  expect(page.tm('list_up_exp', List).children.map(pip => pip.tmc('已升级').selectedPage)).toEqual([
    '是',
    ...Array(5).fill('否'),
  ]);
  // Compares the four readings with their sorted distinct values, so it passes only if unlocking,
  // prayer and sublimation each raised the power.
  expect(powers).toEqual([...new Set(powers)].sort((left, right) => left - right));
  // The power computed from the client's data must agree with the one in the hero's record.
  expect(MonsterVO.of(hero()).getFightValue()).toBe(hero().configInfo!.monsterPower);
});

describe('number of possible actions', () => {
  // Enough for one action of each kind; a case lowers single amounts through `lacking`.
  const rich = { [gold]: 10_000_000, [incense]: 100, [otherPower]: 100 };
  it.each<[string, Partial<CmdSaintInfoVO> | undefined, Partial<typeof rich>, number]>([
    ['he can be worshipped', undefined, {}, 1],
    ['not without the incense', undefined, { [incense]: 19 }, 0],
    ['prayer and sublimation', { level: 3 }, {}, 2],
    ['only prayer on a low level', { level: 2 }, {}, 1],
    ['only sublimation at the highest level', { level: 60 }, {}, 1],
    ['only prayer at the highest sublimation', { level: 59, caste: 48 }, {}, 1],
    ['nothing when the second part of each price is missing', { level: 3 }, { [gold]: 0 }, 0],
  ])('%s', (_case, record, lacking, expected) => {
    for (const [refId, number] of Object.entries({ ...rich, ...lacking })) {
      give(Number(refId), Number(number));
    }
    // Cases without a record leave the saint locked, so they count the unlocking instead of prayer
    // and sublimation.
    if (record) worship(record);
    expect(DI.ModelMgr.ModelSaintLevel.getRDSaintByCamp(shu).num).toBe(expected);
    // With goods and saint unchanged, one role level less closes the function and brings the count
    // to 0.
    game.change(({ role }) => (role.level = 47));
    expect(DI.ModelMgr.ModelSaintLevel.getRDSaintByCamp(shu).num).toBe(0);
  });
});

it('resetting prayer costs diamonds and refunds the rest', async () => {
  give(gold, 1_000_000);
  give(incense, 100);
  worship();
  const page = await openTemple();
  for (let prayer = 0; prayer < 7; prayer++) await tap(page.tm('btn_pray'));
  // Seven prayers took 14 incense, 2 each, and 18,000 gold.
  expect([game.player.count(incense), game.player.count(gold)]).toEqual([86, 982_000]);
  await tap(page.tm('btn_reset_pray'));
  const dialog = screen('ResetPray');
  expect(dialog.tm('list', List).numItems).toBe(2);
  await tap(dialog.tm('btn_ture'));
  // Without diamonds the reset is refused: the saint keeps level 2, and the dialog stays open for
  // the second tap.
  expect([game.tips.at(-1), saint()?.level]).toEqual(['数量不足', 2]);
  give(diamonds, 200);
  await tap(dialog.tm('btn_ture'));
  expect(saint()).toMatchObject({ level: 1, currExp: 0 });
  // The refund returns the 14 incense and 18,000 gold in full, while the 200 diamonds are spent as
  // the fee.
  expect([incense, gold, diamonds].map(refId => game.player.count(refId))).toEqual([100, 1_000_000, 0]);
  expect(game.rewards).toHaveLength(1);
});

it('one god power is exchanged for less of another', async () => {
  worship();
  give(power, 25);
  give(otherPower, 9);
  await tap((await openTemple()).tm('btn_god_power_exchange'));
  const dialog = screen('GodPowerExchange');
  const choose = async (place: number) => {
    await tap(dialog.tm('btn_select'));
    const picker = screen('SelectGodPower');
    await tap(picker.tm('list', List).getChildAt(place));
    await tap(picker.tm('btn_select'));
  };
  const spend = (place: number) => tap(dialog.tm('list', List).getChildAt(place));
  const convert = () => tap(dialog.tm('btn_convert'));

  // Leads through three refusals in turn. The second power has only 9 units, too few for a source
  // at 10:1; then source and target are the same; then the target changes, but the amount is still
  // 0.
  await choose(0);
  await spend(1);
  await convert();
  await spend(0);
  await convert();
  await choose(1);
  await convert();
  expect(game.tips).toEqual(['请指定需要消耗的神力', '不可同神力转换', '数量不能为0']);
  // 25 units allow 2 at most, so the extra step up changes nothing and the price stays at 20.
  await tap(dialog.tm('btn_max'));
  await tap(dialog.tm('btn_add'));
  expect([dialog.tm('lb_num').text, dialog.tm('lb_consume_num').text]).toEqual(['2', '20']);
  await convert();
  // 25 less 20 leaves 5 of the source, and 9 plus 2 makes 11 of the target.
  expect([game.player.count(power), game.player.count(otherPower)]).toEqual([5, 11]);
  expect([dialog.tmc('selected').selectedIndex, dialog.tm('btn_convert').enabled]).toEqual([0, false]);
});
