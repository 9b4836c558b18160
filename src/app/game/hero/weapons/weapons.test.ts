/*
 * Plays the life of one weapon through the real screens against a local game: put on, raised,
 * taken off and split. The steps build on each other, as each one starts from the state that the
 * previous one left behind. Checks read the client's cache and the screens, so they also cover the
 * way of the server's changes back to the client.
 */
import { expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { updateHero } from '#sandbox/hero/heroes';
import { clock } from '#test/headless/clock';
import { agree, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlBag } from '../../bag/ctrl-bag';
import { CtrlHero } from '../ctrl-hero';
import { MonsterVO } from '../monster-vo';

const { zhaoYun } = HeroId;
const [hisLance, othersBlade, sword] = [2_900_003, 2_900_001, 2_900_011];
/**
 * Equals `hisLance` plus `toFragments`: 2,900,003 + 100,000.
 */
const fragments = 3_000_003;

test('a hero can wear his exclusive weapon, add stars to it, and take it off', async () => {
  const game = await LocalGame.enter();
  game.change(player => {
    player.gain([zhaoYun, hisLance, othersBlade, sword].map(refId => ({ refId, number: 1 })));
    player.gain([fragments, Item.ironEssence].map(refId => ({ refId, number: 100 })));
    const own = player.records.CmdMonsterVO.all().find(({ monsterRefId }) => monsterRefId === zhaoYun)!;
    updateHero(Object.assign(own, { star: 9 }), player);
  });
  // This object is read until the end of the test, so the checks also require that changes reach
  // the cached record itself.
  const hero = DI.CacheMgr.getTlCmdHero().find(({ monsterRefId }) => monsterRefId === zhaoYun)!;
  const heroes = CtrlHero.instance as typeof DI.CtrlMgr.CtrlHero;
  // Slot 2 takes exclusive weapons.
  heroes.openHeroImmortalsSelect(2, hero.monsterUniqueId);
  await screensSettled();
  const rows = rowsOf(heroes.HeroImmortalsSelect.ui!.com);
  // Two exclusive weapons are owned, as the count after taking off shows, but only one is listed.
  // The other is rejected by `suitsHero`.
  expect(rows.map(row => row.tm('lb_name').text)).toEqual(['龙胆亮银枪']);
  await tap(rows[0].tm('btn_put_on'));
  await clock.pass(60);
  const [borne] = hero.immortalsInfo;
  expect(borne).toMatchObject({ immortalsRefId: hisLance, site: 2, star: 1 });

  const details = (CtrlBag.instance as typeof DI.CtrlMgr.CtrlBag).BagImmortalsDetails;
  details.load({ refId: hisLance, star: 1, vo: borne, showBtn: true });
  await screensSettled();
  await tap(details.ui!.com.tm('btn_up'));
  // Taken before the first star is added, as the basis for the comparison below.
  const power = hero.configInfo!.monsterPower;
  // One tap more than the fragments allow. The first two raise the weapon from 1 to 3 stars, and
  // the third only produces the tip about missing fragments.
  for (let time = 0; time < 3; time++) {
    await tap(heroes.HeroImmortalsUpStar.ui!.com.tm('btn_up'));
    await clock.pass(60);
  }
  // The fragments suffice for two stars.
  expect([hero.immortalsInfo[0].star, game.tips.at(-1)]).toEqual([3, '龙胆亮银枪碎片不足']);
  expect(hero.configInfo!.monsterPower).toBeGreaterThan(power);
  // The value that `MonsterVO` returns must agree with the power in the hero's record.
  expect(MonsterVO.of(hero).getFightValue()).toBe(hero.configInfo!.monsterPower);
  heroes.HeroImmortalsUpStar.unload();
  await screensSettled();
  await tap(details.ui!.com.tm('btn_off'));
  await clock.pass(60);
  // The hero's list is empty again, and both exclusive weapons count as free.
  expect([hero.immortalsInfo, DI.ModelMgr.ModelHeroImmortals.getTlExclusiveImmortalsVO(true).length]).toEqual(
    [[], 2],
  );

  const weapons = () => DI.CacheMgr.getTlCmdImmortalsVO().map(({ immortalsRefId }) => immortalsRefId);
  const lance = DI.CacheMgr.getTlCmdImmortalsVO().find(({ immortalsRefId }) => immortalsRefId === hisLance)!;
  details.load({ refId: hisLance, star: 3, vo: lance, showBtn: true });
  await screensSettled();
  await tap(details.ui!.com.tm('btn_split'));
  // The button alone must not destroy the weapon. It disappears only after the player has agreed.
  expect(weapons()).toContain(hisLance);
  await agree();
  expect(weapons()).not.toContain(hisLance);
});
