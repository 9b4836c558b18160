import { expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { HeroId } from '#app/enum/hero-id';
import { List } from '#platform/ui/list';
import { updateHero } from '#sandbox/heroes';
import { clock } from '#test/headless/clock';
import { agree, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlHero } from '../ctrl-hero';
import { MonsterVO } from '../monster-vo';

const { zhaoYun, zhugeLiang } = HeroId;

test('a hero wakes a star for one of his own camp, who is gone then', async () => {
  const game = await LocalGame.enter();
  game.change(player => {
    player.gain([zhaoYun, zhugeLiang].map(refId => ({ refId, number: 1 })));
    const own = player.records.CmdMonsterVO.all().find(({ monsterRefId }) => monsterRefId === zhaoYun)!;
    updateHero(Object.assign(own, { star: 13 }), player);
  });
  const hero = DI.CacheMgr.getTlCmdHero().find(({ monsterRefId }) => monsterRefId === zhaoYun)!;
  const screens = CtrlHero.instance as typeof DI.CtrlMgr.CtrlHero;
  screens.openLayerHeroAwake(hero.monsterUniqueId);
  await screensSettled();
  const [star] = rowsOf(screens._LayerHeroAwake.ui!.com);
  const choose = async (picks: boolean) => {
    await tap(star.tm('btn_awake'));
    const choice = screens._LayerHeroAwakeHeroSelect.ui!.com;
    if (picks) await tap(choice.tm('list', List).getChildAt(0));
    await tap(choice.tm('btn_sure'));
    if (picks) await agree();
    await clock.pass(60);
  };
  const owned = DI.CacheMgr.getTlCmdHero().length;
  const power = hero.configInfo!.monsterPower;
  await choose(false);
  expect([game.tips.at(-1), hero.monsterAwake]).toEqual(['材料不足', []]);
  await choose(true);
  expect(hero.monsterAwake).toMatchObject([{ type: 1, level: 1 }]);
  expect(DI.CacheMgr.getTlCmdHero()).toHaveLength(owned - 1);
  expect(hero.configInfo!.monsterPower).toBeGreaterThan(power);
  expect(MonsterVO.of(hero).getFightValue()).toBe(hero.configInfo!.monsterPower);
  expect(DI.ModelMgr.ModelHeroAwake.getHeroAwakeStr(hero.monsterUniqueId)).toBe('+1');
});
