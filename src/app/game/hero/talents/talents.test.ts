/*
 * Checks talents through the screens and the badge against a local game. The first test takes one
 * slot through unlocking, selection, upgrade, change and reset, keeping count of the goods at each
 * stage. The second checks that the badge needs every cost to be covered. In the first test each
 * tap depends on the state left by the one before.
 */
import { expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { updateHero } from '#sandbox/hero/heroes';
import { clock } from '#test/headless/clock';
import { agree, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlHero } from '../ctrl-hero';
import { MonsterVO } from '../monster-vo';

const { gold } = Currency;
const fruit = 200_468;

test('a hero can unlock a slot, select, upgrade and change a talent, and reset all of it', async () => {
  const game = await LocalGame.enter();
  const [hero] = DI.CacheMgr.getTlCmdHero();
  const id = hero.monsterUniqueId;
  game.change(player => {
    player.gain([gold, fruit].map(refId => ({ refId, number: 9_000_000 })));
    updateHero(Object.assign(player.records.CmdMonsterVO.get(id), { star: 6 }), player);
  });
  const goods = () => [fruit, gold].map(refId => DI.ModelMgr.ModelBag.getBagItemNum(refId));
  // Counted after the gifts, in the order fruit, gold; all later counts keep this order so that
  // they can be compared by index.
  const before = goods();
  const screens = CtrlHero.instance as typeof DI.CtrlMgr.CtrlHero;
  // Lets the test clock run on after each tap, so that the answer is handled before the next
  // check.
  const press = async (key: Parameters<typeof tap>[0]) => {
    await tap(key);
    await clock.pass(60);
  };
  screens.heroTalentMain.load({ data: hero, isSelf: true });
  await screensSettled();
  const sites = () => rowsOf(screens.heroTalentMain.ui!.com);
  // Six stars are enough for the first slot only; the other two can just be viewed.
  expect(sites().map(row => row.tm('btn_act').text)).toEqual(['开启', '查看', '查看']);
  await press(sites()[0].tm('btn_act'));
  await press(screens.heroTalentLvUp.ui!.com.tm('btn_up'));
  // Unlocking gives level 1 but no talent yet, and the dialog closes itself. `hero` isn't fetched
  // again, so this also relies on the cached record being updated in place.
  expect([screens.heroTalentLvUp.isLoad, hero.talent[0]]).toMatchObject([
    false,
    { level: 1, talentRefId: 0 },
  ]);

  // The same button now opens the selection, because the slot is unlocked and empty.
  await press(sites()[0].tm('btn_act'));
  await press(rowsOf(screens.heroTalentChange.ui!.com)[1].tm('btn_choose'));
  expect(sites()[0].tm('lb_name').text).toBe('体魄过人');
  await press(sites()[0].tm('btn_act'));
  await press(screens.heroTalentLvUp.ui!.com.tm('btn_up'));
  expect(hero.talent[0].level).toBe(2);
  // The fight value computed for the hero must agree with the power stored in his record.
  expect(MonsterVO.of(hero).getFightValue()).toBe(hero.configInfo!.monsterPower);

  // Counted after unlocking and upgrading, so that the difference later is the price of the change
  // alone.
  const spent = goods();
  // The upgrade dialog stays open after an upgrade, so it is closed before the list beneath is
  // used.
  screens.heroTalentLvUp.unload();
  await screensSettled();
  await press(sites()[0].tm('btn_change'));
  await press(rowsOf(screens.heroTalentChange.ui!.com)[0].tm('btn_choose'));
  // The question is open but not yet answered, so nothing may have been paid.
  expect(goods()).toEqual(spent);
  expect(await agree()).toBe('更换天赋将花费10悟道果、10万铜钱，是否继续？');
  await clock.pass(60);
  expect(sites()[0].tm('lb_name').text).toBe('勇冠三军');
  // What the change cost for each of the goods: by the text above, 10 fruit and 100,000 gold.
  const changed = spent.map((amount, at) => amount - goods()[at]);
  await press(sites()[0].tm('btn_act'));
  await press(screens.heroTalentLvUp.ui!.com.tm('btn_beside'));
  await press(screens.heroTalentReset.ui!.com.tm('btn_sure'));
  // The costs of changing the talent aren't refunded.
  expect([hero.talent, goods()]).toEqual([[], before.map((amount, at) => amount - changed[at])]);
});

test('the badge appears only if all costs of a talent can be paid', async () => {
  const game = await LocalGame.enter();
  // Works on a copy with six stars, so the cached hero keeps his own.
  const hero = { ...DI.CacheMgr.getTlCmdHero()[0], star: 6 };
  const badge = () => DI.ModelMgr.ModelHero.getHeroCanTalent(hero).num;
  // With plenty of fruit but no gold, one of the two costs is missing and the badge must stay off.
  game.setOwned(gold, 0);
  game.gain({ refId: fruit, number: 1000 });
  expect(badge()).toBe(0);
  // 100,000 gold is just the amount that the first slot needs, so the badge counts one.
  game.gain({ refId: gold, number: 100_000 });
  expect(badge()).toBe(1);
});
