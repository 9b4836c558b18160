/*
 * Opens the title screen in a local game and checks which titles it lists, what wearing one
 * changes and what happens when one runs out. Each test puts its own titles into the records
 * before the screen loads, and moves the test clock instead of waiting.
 */
import { expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { clock } from '#test/headless/clock';
import { rowsOf } from '#test/headless/open';
import { openScreen, screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlHero } from '../ctrl-hero';
import { MonsterVO } from '../monster-vo';

const [fearless, undefeated] = [340_001, 340_003];

test('a hero can wear a title that no other hero has, and gets stronger', async () => {
  const game = await LocalGame.enter({ features: ['player'] });
  const [hero, other] = DI.CacheMgr.getTlCmdHero();
  game.change(({ records }) => {
    // The lord has both titles, but the other hero wears the second one, so a single row is
    // expected.
    for (const refId of [fearless, undefeated]) records.CmdOrnamentVO.put({ refId, level: 1 });
    records.CmdMonsterVO.get(other.monsterUniqueId).titleRefId = undefeated;
  });
  const { HeroTitle } = CtrlHero.instance as typeof DI.CtrlMgr.CtrlHero;
  // The power has to be read before the title is put on, as the later comparison needs the old
  // value.
  const power = hero.configInfo!.monsterPower;
  HeroTitle.load(hero);
  await screensSettled();
  const rows = () => rowsOf(HeroTitle.ui!.com);
  expect(rows().map(row => row.tm('lb_name').text)).toEqual(['初露锋芒']);
  await tap(rows()[0].tm('btn_put_on'));
  await clock.pass(60);
  expect([HeroTitle.isLoad, hero.titleRefId]).toEqual([false, fearless]);
  expect(hero.configInfo!.monsterPower).toBeGreaterThan(power);
  expect(MonsterVO.of(hero).getFightValue()).toBe(hero.configInfo!.monsterPower);
});

test('a title that expires disappears from the open list', async () => {
  const game = await LocalGame.enter({ features: ['player'] });
  // `endTime` counts seconds while the clock counts milliseconds.
  const endTime = Math.floor(clock.now / 1000) + 3600;
  game.change(({ records }) => void records.CmdOrnamentVO.put({ refId: undefeated, level: 1, endTime }));
  const { HeroTitle } = CtrlHero.instance as typeof DI.CtrlMgr.CtrlHero;
  const com = await openScreen(HeroTitle, DI.CacheMgr.getTlCmdHero()[0]);
  expect(rowsOf(com)).toHaveLength(1);
  // The jump of an hour brings the clock to the end time or slightly past it. A title is over only
  // once the time is strictly later, and the further pass also lets the scheduled refresh run.
  clock.now += 3600_000;
  await clock.pass(3000);
  expect(rowsOf(com)).toEqual([]);
});
