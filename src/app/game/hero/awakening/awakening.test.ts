/*
 * Plays through the awakening screens in one local game: a star is awakened at the cost of another
 * hero, then its additional attributes are rerolled. Both tests share the game prepared at the
 * top, and the second needs the star that the first has awakened, so their order matters. Taps go
 * through named layers and components, while results are read from the client's cache and from the
 * game's player.
 */
import { expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { HeroId } from '#app/enum/hero-id';
import { List } from '#platform/ui/list';
import { smithyGoods } from '#ref/shared/equip-goods';
import { updateHero } from '#sandbox/hero/heroes';
import { agree, rowsOf, screen } from '#test/headless/open';
import { screensSettled, tap, tapAndWait } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { MonsterVO } from '../monster-vo';

const { zhaoYun, zhugeLiang } = HeroId;
const game = await LocalGame.enter();
game.change(player => {
  player.gain([zhaoYun, zhugeLiang].map(refId => ({ refId, number: 1 })));
  const own = player.records.CmdMonsterVO.all().find(({ monsterRefId }) => monsterRefId === zhaoYun)!;
  updateHero(Object.assign(own, { star: 13 }), player);
});
/**
 * A function rather than a constant, so that each read finds the hero's current record after a
 * request has changed it.
 */
const hero = () => DI.CacheMgr.getTlCmdHero().find(({ monsterRefId }) => monsterRefId === zhaoYun)!;
const power = () => hero().configInfo!.monsterPower;
const tapOn = (name: string, key: string) => tapAndWait(screen(name).tm(key));

async function open(): Promise<void> {
  DI.CtrlMgr.CtrlHero.openLayerHeroAwake(hero().monsterUniqueId);
  await screensSettled();
  await tapOn('HeroAwake', 'com_star1');
}

test('awakening a star costs a hero of the same camp', async () => {
  await open();
  const owned = DI.CacheMgr.getTlCmdHero().length;
  const before = power();
  // Confirming with nothing picked must give the tip and leave the hero without an awakened star.
  await tapOn('HeroAwake', 'btn_awake');
  await tapOn('HeroAwakeHeroSelect', 'btn_sure');
  expect([game.tips.at(-1), hero().monsterAwake]).toEqual(['材料不足', []]);
  await tapOn('HeroAwake', 'btn_awake');
  await tap(screen('HeroAwakeHeroSelect').tm('list', List).getChildAt(0));
  await tapOn('HeroAwakeHeroSelect', 'btn_sure');
  await agree();
  expect(hero().monsterAwake).toMatchObject([{ type: 1, level: 1 }]);
  expect(DI.CacheMgr.getTlCmdHero()).toHaveLength(owned - 1);
  expect(power()).toBeGreaterThan(before);
  expect(DI.ModelMgr.ModelHeroAwake.getHeroAwakeStr(hero().monsterUniqueId)).toBe('+1');
});

test('rerolling keeps locked attributes, costs more for each lock, and applies only once the result is accepted', async () => {
  game.gain({ refId: smithyGoods.washing, number: 40 });
  await open();
  await tapOn('HeroAwake', 'btn_refine');
  const star = () => hero().monsterAwake[0];
  const { extraEffect, starType } = star();
  const [row] = rowsOf(screen('HeroAwakeRefine'));
  await tap(row.tm('btn_lock_attr'));
  for (let times = 0; times < 10; times++) {
    await tapOn('HeroAwakeRefine', 'btn_wash');
    // The locked attribute comes back in the result, and the current values stay as they were
    // while the result waits.
    expect(star()).toMatchObject({ extraEffect, starType, tempExtraEffect: extraEffect });
    // The loop ends at a brighter result, because the power comparison after accepting needs a
    // gain.
    if (star().tempStarType[0] > starType[0]) break;
  }
  // One lock doubles the price. At 4 a roll, for example, 40 goods go to 36, then 32, and the rest
  // stays divisible by 4.
  expect(game.player.count(smithyGoods.washing) % 4).toBe(0);
  const before = power();
  const rolled = star().tempStarType;
  await tapOn('HeroAwakeRefine', 'btn_take');
  expect(star()).toMatchObject({ extraEffect, starType: rolled, tempExtraEffect: [], tempStarType: [] });
  expect(power()).toBeGreaterThan(before);
  expect(MonsterVO.of(hero()).getFightValue()).toBe(power());
});
