/*
 * Tests smelting and refining through the real screens against a local game, so client and server
 * rules are checked together. Each test starts with a fresh game in which one hero wears new
 * equipment and there are goods in plenty. Most steps are taps followed by a wait, since the
 * answers arrive asynchronously and the same records are updated by them. Several results are
 * compared with amounts set up here, so changing the starting goods changes what the tests expect.
 */
import { beforeEach, expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { EquipPutOnOrTakeOffType } from '#app/enum/equip';
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { CmdEquipmentType } from '#app/generated/enums';
import type { CmdMonsterVO } from '#app/generated/messages';
import { List } from '#platform/ui/list';
import { smithyGoods } from '#ref/shared/equip-goods';
import { useUpHeroes } from '#sandbox/hero/heroes';
import { clock } from '#test/headless/clock';
import { middleOf, tapAt } from '#test/headless/display';
import { agree } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlHero } from '../../hero/ctrl-hero';
import { MonsterVO } from '../../hero/monster-vo';
import { HeroSmelt } from '../smelting/hero-smelt';
import { EquipRefine } from './equip-refine';
import { LuckyOption } from './lucky-option';

const { Weapon, Helmet, Clothes } = CmdEquipmentType;
const { diamonds, gold } = Currency;
const { certain, soul, fire, washing } = smithyGoods;
const { zhaoYun, zhugeLiang } = HeroId;
const [redSword, orangeSeal] = [600_621, 600_502];

let game: LocalGame;
let hero: CmdMonsterVO;

const heroes = () => CtrlHero.instance as typeof DI.CtrlMgr.CtrlHero;
/** Whether the client calculates the same power as the server. */
const isPowerRight = () => MonsterVO.of(hero).getFightValue() === hero.configInfo!.monsterPower;

beforeEach(async () => {
  game = await LocalGame.enter({ features: ['equip'] });
  game.change(player => {
    player.role.level = 60;
    player.gain([gold, diamonds].map(refId => ({ refId, number: 1e9 })));
    // The later checks count down from these 2000.
    player.gain([Item.refiningStone, certain, soul, fire, washing].map(refId => ({ refId, number: 2000 })));
    // The second copy of `zhugeLiang` is needed by the test about a slot that costs two heroes.
    player.gain([redSword, orangeSeal, zhaoYun, zhugeLiang, zhugeLiang].map(refId => ({ refId, number: 1 })));
    player.records.CmdMonsterVO.all().find(({ monsterRefId }) => monsterRefId === zhaoYun)!.star = 10;
  });
  // The tests read new levels from this object after each request, so it has to be the cached
  // record and not a copy.
  hero = DI.CacheMgr.getTlCmdHero().find(({ monsterRefId }) => monsterRefId === zhaoYun)!;
  // Comes after the goods are gained, since it puts on what the bag holds.
  await DI.ModelMgr.ModelEquip.CmdEquipmentOncePutOnOrTakeOffReqMsg(
    EquipPutOnOrTakeOffType.PutOn,
    hero.monsterUniqueId,
  );
});

/**
 * Opens the main screen for the hero, switches to the tab by its button and returns that tab's
 * component. The screens have to settle first, because the main screen doesn't exist before.
 */
async function open(craft: typeof HeroSmelt | typeof EquipRefine) {
  heroes().openLayerEquipRefineMain(hero.monsterUniqueId);
  await screensSettled();
  const main = heroes()._equipRefineMain;
  await tap(main.ui!.com.tm(craft === HeroSmelt ? '按钮_熔炼' : '按钮_精炼'));
  return main.getTab(craft)!.ui!.com;
}

test("unlocking a slot costs heroes, and smelting it raises a skill up to the piece's stars", async () => {
  const com = await open(HeroSmelt);
  // Tapped before heroes are chosen, to see that the request is refused with a tip.
  await tap(com.tm('btn_unlock'));
  expect(game.tips.at(-1)).toBe('请选择材料!');
  await tap(com.tm('btn_comAdd'));
  const picker = heroes().HeroSmeltRes.ui!.com;
  await tap(picker.tm('list', List).getChildAt(0));
  await tap(picker.tm('btn_sure'));
  // Income doesn't reset the chosen heroes.
  game.gain({ refId: gold, number: 1 });
  // Counted just before paying, so the difference below comes from the unlocking alone.
  const owned = DI.CacheMgr.getTlCmdHero().length;
  await tap(com.tm('btn_unlock'));
  await agree();
  await clock.pass(60);
  expect([DI.CacheMgr.getTlCmdHero().length, com.tmc('状态').selectedPage]).toEqual([
    owned - 1,
    '已解锁未满级',
  ]);

  // The numbers are copied before smelting, because the record changes with each step.
  const { skillRefId, level } = hero.skill[Weapon];
  // Four attempts for three possible levels: the last one must fail and leave the tip that is
  // checked below.
  for (let time = 0; time < 4; time++) {
    await tap(com.tm('btn_smelt'));
    await clock.pass(60);
  }
  // Limited by the sword's three stars.
  expect(hero.skill[Weapon]).toMatchObject({ skillRefId, level: level + 3 });
  expect(game.tips.at(-1)).toBe('穿戴红色1星以上装备，可提升熔炼技能等级');
  expect(isPowerRight()).toBe(true);

  const souls = DI.ModelMgr.ModelBag.getBagItemNum(soul);
  await tap(com.tm('btn_smelt_reset'));
  await agree();
  await clock.pass(60);
  // The reset takes the skill back to its starting level and returns 120 souls.
  expect([hero.skill[Weapon].level, DI.ModelMgr.ModelBag.getBagItemNum(soul)]).toEqual([level, souls + 120]);
});

test('a slot that costs two heroes shows a badge only if both are available', () => {
  const canOpen = (spare: number) => {
    game.change(({ records }) => {
      // Sets every other hero to one star first, so that the second call doesn't depend on the
      // first. Then as many copies of `zhugeLiang` as asked for get five stars.
      const others = records.CmdMonsterVO.all().filter(other => other.monsterRefId !== zhaoYun);
      for (const other of others) other.star = 1;
      for (const other of others.filter(({ monsterRefId }) => monsterRefId === zhugeLiang).slice(0, spare)) {
        other.star = 5;
      }
    });
    return DI.ModelMgr.ModelHero.getHeroCanSmeltMonsterFlag(hero, Clothes, 0);
  };
  // One suitable hero isn't enough for this slot, two are.
  expect([canOpen(1), canOpen(2)]).toEqual([false, true]);
});

test('a slot is refined level by level, rerolls its attributes, and passes its core to another hero', async () => {
  const com = await open(EquipRefine);
  const { ModelHero } = DI.ModelMgr;
  const levelOf = (who = hero) => ModelHero.getEquipeRefineLv(who, Weapon);
  // At level 0 there is nothing to reset, so a tip is expected and no popup.
  await tap(com.tm('按钮_重置'));
  expect(game.tips.at(-1)).toBe('未精炼装备无法重置');
  await tap(com.tm('按钮_精炼'));
  await clock.pass(60);
  // The option for charms appears after the first level, as the next step can fail.
  expect([levelOf(), com.tmc('显示幸运精炼').selectedPage]).toEqual([1, '是']);

  await tap(com.tm('按钮_幸运精炼'));
  const luck = heroes()._equipRefineLuck.ui!.com;
  await tap(luck.tm('list', List).getChildAt(0));
  await tap(luck.tm('btn_sure'));
  expect(EquipRefine.opt).toBe(LuckyOption.certain);
  // Runs four times, from level 1 to 5. Each attempt uses one `certain`, which leaves 2000 - 4 =
  // 1996; the first level was reached without a charm.
  for (let time = 1; time < 5; time++) {
    await tap(com.tm('按钮_精炼'));
    await clock.pass(60);
  }
  expect([levelOf(), DI.ModelMgr.ModelBag.getBagItemNum(certain), isPowerRight()]).toEqual([5, 1996, true]);

  heroes().openLayerEquipWash(hero.monsterUniqueId, redSword);
  await screensSettled();
  const wash = heroes()._equipWash.ui!.com;
  const [before] = ModelHero.getEquipRefineTlExtraEffect(Weapon, hero);
  // Nothing has been rerolled yet, so there is no result to accept.
  await tap(wash.tm('btn_take'));
  expect(game.tips.at(-1)).toBe('没有可替换的属性');
  await tap(wash.tm('btn_wash'));
  await clock.pass(60);
  // The reroll alone must leave the current attribute as it was.
  expect(ModelHero.getEquipRefineTlExtraEffect(Weapon, hero)[0]).toEqual(before);
  // Read before accepting, to compare it with the attribute that takes effect afterwards.
  const [rolled] = hero.refineCoreVO[0].tempAttrList;
  await tap(wash.tm('btn_take'));
  await clock.pass(60);
  expect([ModelHero.getEquipRefineTlExtraEffect(Weapon, hero)[0].attr, isPowerRight()]).toEqual([
    rolled,
    true,
  ]);
  heroes()._equipWash.unload();

  // Resetting turns the slot's refining into a core in the bag, which keeps level 5 and the
  // accepted attribute.
  await ModelHero.requestEquipRefineReset(hero.monsterUniqueId, Weapon);
  const [core] = DI.CacheMgr.getTlCmdEquipRefineCoreVO();
  expect([levelOf(), core]).toMatchObject([0, { level: 5, attrList: [rolled] }]);
  await screensSettled();
  await screensSettled();
  heroes().openLayerEquipRefineItemInfo({ refId: core.refId, number: 1, id: core.uniqueId }, true);
  await screensSettled();
  await tap(heroes()._equipRefineItemInfo.ui!.com.tm('btn_use'));
  // Using a core opens the same picker as an exchange does. The level checked below is read from
  // `hero`, so the first entry has to be that hero.
  const choice = heroes()._equipRefineTurnSelect.ui!.com;
  await tap(choice.tm('list', List).getChildAt(0));
  await tap(choice.tm('btn_sure'));
  await clock.pass(60);
  // The slot is back at level 5 and the core is no longer in the bag.
  expect([levelOf(), DI.CacheMgr.getTlCmdEquipRefineCoreVO().length]).toEqual([5, 0]);
});

test("a charm without effect isn't used up", async () => {
  const com = await open(EquipRefine);
  // Sets the charm and dispatches the event in the order that the tab needs. The redraw then drops
  // the charm because the first step can't fail.
  EquipRefine.opt = LuckyOption.certain;
  DI.DIEvent.dispatchEvent(DIEventType.SELECT_REFINE_LUCK_ITEM);
  // The first level never fails.
  await tap(com.tm('按钮_精炼'));
  // The level rises, yet the number of charms stays at 2000.
  expect([hero.refineCoreVO[0].level, DI.ModelMgr.ModelBag.getBagItemNum(certain)]).toEqual([1, 2000]);
});

test('a refining core stays when its hero is used up', async () => {
  const { ModelHero } = DI.ModelMgr;
  // The 0 is `LuckyOption.none`.
  const answer = await ModelHero.requestEquipRefineLvUp(hero.monsterUniqueId, Helmet, 0);
  expect(answer).toBe(true);
  game.change(player => {
    useUpHeroes(player, [player.records.CmdMonsterVO.get(hero.monsterUniqueId)]);
  });
  // The core survives with its level, and its owner is now 0, which means that no hero holds it.
  expect(DI.CacheMgr.getTlCmdEquipRefineCoreVO()).toMatchObject([
    { type: Helmet, level: 1, monsterUniqueId: 0 },
  ]);
});

test('a double tap exchanges refining levels only once', async () => {
  const { ModelEquip, ModelHero } = DI.ModelMgr;
  const other = DI.CacheMgr.getTlCmdHero().find(({ monsterRefId }) => monsterRefId === zhugeLiang)!;
  // `hero` already wears the first sword, so the other hero needs one of his own.
  game.gain({ refId: redSword, number: 1 });
  await ModelEquip.CmdEquipmentOncePutOnOrTakeOffReqMsg(EquipPutOnOrTakeOffType.PutOn, other.monsterUniqueId);
  // Refines `hero` twice and the other once, for levels 2 and 1. The difference matters: a second
  // exchange would swap them back, so the check for 1 and 2 below would notice it.
  for (const { monsterUniqueId } of [hero, hero, other]) {
    await ModelHero.requestEquipRefineLvUp(monsterUniqueId, Weapon, LuckyOption.certain);
  }
  heroes().openLayerEquipRefineTurn(hero.monsterUniqueId, Weapon);
  await screensSettled();
  // Stands in for the picker, whose event is all that the popup waits for.
  DI.DIEvent.dispatchEvent(DIEventType.SELECT_REFINE_TURN_ITEM, other.monsterUniqueId);
  // The position is taken before the first tap, and nothing is awaited between the taps, so the
  // second one arrives while the first request is still open.
  const { x, y } = middleOf(heroes()._equipRefineTurn.ui!.com.tm('btn_sure'));
  tapAt(x, y);
  tapAt(x, y);
  await screensSettled();
  expect([hero, other].map(each => ModelHero.getEquipeRefineLv(each, Weapon))).toEqual([1, 2]);
  expect(game.tips.filter(tip => tip === '转换成功')).toHaveLength(1);
});
