/*
 * Tests the skin screen from tap to record, in a local game with a headless interface. Before each
 * test the player gets a hero and one of his skins, and the screen is opened for that hero. The
 * tests tap robes and buttons, then compare what the screen shows with the cached records. `game`,
 * `hero` and `com` are shared, and set anew each time.
 */
import { beforeEach, expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { HeroId } from '#app/enum/hero-id';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdMonsterVO } from '#app/generated/messages';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import type { Component } from '#platform/ui/component';
import { armyOf, playerArmy } from '#sandbox/battle/armies';
import { fight } from '#sandbox/battle/battle';
import { clock } from '#test/headless/clock';
import { rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { MonsterVO } from '../monster-vo';
import { RDHeroSkin } from './rd-hero-skin';

const { zhaoYun } = HeroId;
/**
 * The player starts with the first skin and never gets the second. The third id is the material
 * that can replace copies of a skin.
 */
const [silver, heroic, brocade] = [2_700_001, 2_700_003, 200_410];

let game: LocalGame;
let hero: CmdMonsterVO;
let com: Component;

beforeEach(async () => {
  game = await LocalGame.enter();
  game.gain([zhaoYun, silver].map(refId => ({ refId, number: 1 })));
  // Keeps the cached record itself. Later checks read new values from it, which relies on the
  // cache updating records in place.
  hero = DI.CacheMgr.getTlCmdHero().find(({ monsterRefId }) => monsterRefId === zhaoYun)!;
  const { CtrlHero } = DI.CtrlMgr;
  CtrlHero.openLayerHeroSkin(hero);
  await screensSettled();
  com = CtrlHero._heroSkin.ui!.com;
});

/**
 * A function, so that rows are read from the screen as it is at that moment. Row 0 is the default
 * skin, row 1 the owned one and row 2 the one not owned.
 */
const robes = () => rowsOf(com);
const power = () => hero.configInfo!.monsterPower;

test("a skin changes the hero's figure, also in battle, and strengthens him", async () => {
  expect(robes().map(robe => robe.tm('文本_名字').text)).toEqual(['赵云', '赵云·银鳞', '赵云·龙胆']);
  // The skin is owned by now, so a rise after this point comes from wearing it and not from
  // getting it.
  const before = power();
  await tap(robes()[1]);
  expect(com.tm('anim_hero.img_hero').icon).toContain('银鳞赵云');
  await tap(com.tm('按钮_穿戴'));
  await clock.pass(60);
  expect([hero.skinRefId, com.tmc('已穿戴').selectedPage]).toEqual([silver, '是']);
  expect(power()).toBeGreaterThan(before);
  // The power that the client works out must equal the one in the record.
  expect(MonsterVO.of(hero).getFightValue()).toBe(power());

  expect(SoldierAni.packageOf(zhaoYun, hero.skinRefId)).toBe('soldierAni_银鳞赵云');
  game.change(({ records }) => {
    // The army below is built from the main formation, so the hero has to stand in it for his skin
    // to reach the battle.
    records.CmdFormationVO.get(FormationType.main).monsters[0].monsterUniqueId = hero.monsterUniqueId;
  });
  const left = playerArmy(game.player, FormationType.main);
  const { leftBattleInfo } = fight({
    left,
    right: armyOf([HeroId.dianWei]),
    seed: 1,
    fightType: enumBattleType.stage,
  });
  expect(leftBattleInfo.monsterInfo?.map(({ skinRefId }) => skinRefId)).toContain(silver);

  // A second hero of the same kind arrives with the skin already on, which shows that the choice
  // belongs to the kind and not to a single record.
  game.gain({ refId: zhaoYun, number: 1 });
  expect(DI.CacheMgr.getTlCmdHero().at(-1)!.skinRefId).toBe(silver);

  // Choosing the default skin takes the worn one off, and 0 then stands for it in both places.
  await tap(robes()[0]);
  await tap(com.tm('按钮_穿戴'));
  expect([hero.skinRefId, DI.ModelMgr.ModelHero.getCurSkinRefId(zhaoYun)]).toEqual([0, 0]);
});

test('stars cost copies of the skin, or brocade if there are none', async () => {
  await tap(robes()[1]);
  await tap(com.tm('按钮_升星'));
  expect(game.tips).toEqual(['材料不足']);
  game.change(player =>
    player.gain([
      { refId: silver, number: 1 },
      { refId: brocade, number: 60 },
    ]),
  );
  // Star, spare copies and brocade, in this order. They go from 1, 1, 60 to 2, 0, 60, paid with
  // the copy, and then to 3, 0, 0, paid with the brocade.
  const owned = () => [
    DI.ModelMgr.ModelHero.getSkinLevel(silver),
    DI.ModelMgr.ModelHero.getSkinNum(silver),
    game.player.count(brocade),
  ];
  expect(owned()).toEqual([1, 1, 60]);
  await tap(com.tm('按钮_升星'));
  expect(owned()).toEqual([2, 0, 60]);
  await tap(com.tm('按钮_升星'));
  expect(owned()).toEqual([3, 0, 0]);
});

// Uses the badge without its screen. One spare copy is enough for the next star, so the number is
// 1. Once the hero's record is gone, his kind is no longer counted, and the number falls to 0
// though the skin and the copy remain.
test('the badge for a skin appears only if the player has the hero', () => {
  const badge = new RDHeroSkin(RedDotType.RDHeroSkin);
  game.gain({ refId: silver, number: 1 });
  expect(badge.getNumber()).toBe(1);
  game.change(({ records }) => records.CmdMonsterVO.delete(hero.monsterUniqueId));
  expect(badge.getNumber()).toBe(0);
});

// A skin can be previewed without being owned. The button is tapped although the page offers ways
// to obtain the skin, so that the check in the click handler is reached.
test("a skin that the player doesn't own can't be selected", async () => {
  await tap(robes()[2]);
  expect(com.tmc('状态').selectedPage).toBe('获取');
  await tap(com.tm('按钮_穿戴'));
  expect([game.tips, DI.CacheMgr.getCmdSkinVO(heroic)]).toEqual([['未获得该皮肤'], undefined]);
});
