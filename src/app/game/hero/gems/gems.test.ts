/*
 * Tests the gem screens and requests against a local game, from unlocking the mount to fusing
 * gems. The helpers at the top supply gems and currency and send requests directly; the tests then
 * tap through screens or call the model and compare cached records, tips and power. Several
 * expectations depend on the order in which gems were given.
 */
import { beforeEach, expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import type { CmdGemstoneVO } from '#app/generated/messages';
import { List } from '#platform/ui/list';
import { gemGoods } from '#ref/shared/hero-gem-goods';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import { openScreen, rowsOf } from '#test/headless/open';
import { screensSettled, tapAndWait as tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';
import { MonsterVO } from '../monster-vo';
import { GemOperation } from './gem-operations';

const { gold, diamonds } = Currency;
const { essence } = gemGoods;
/**
 * Adding 1 to an id gives the same kind one level higher.
 */
const [redGem, otherRedGem, blueGem, greenGem] = [1_800_001, 1_800_011, 1_800_101, 1_800_201];

let game: LocalGame;

// Each test enters a new game, so tips and gems do not carry over.
beforeEach(async () => {
  game = await LocalGame.enter();
  game.change(player => {
    player.role.level = 80;
    trainHeroes(player, { star: 8 });
  });
});

/**
 * A function rather than a constant, so each use reads the hero from the cache again after a
 * request.
 */
const hero = () => DI.CacheMgr.getTlCmdHero()[0];
const heroId = () => hero().monsterUniqueId;
const model = () => DI.ModelMgr.ModelGem;
const power = () => hero().configInfo!.monsterPower;
const set = () => hero().gemstone!.tlCmdGemstoneInfo.map(({ gemstoneRefId }) => gemstoneRefId);

/**
 * Returns the new records as the tail of the cached list. Callers destructure them in the order of
 * refIds, so the cache must append in that order.
 */
function give(...refIds: number[]): CmdGemstoneVO[] {
  const known = DI.CacheMgr.getTlCmdGemstoneVO().length;
  game.gain(refIds.map(refId => ({ refId, number: 1 })));
  return DI.CacheMgr.getTlCmdGemstoneVO().slice(known);
}

const enrich = () => game.gain([gold, diamonds, essence].map(refId => ({ refId, number: 1e9 })));

async function raise(levels: number): Promise<void> {
  enrich();
  // Each request raises the mount by one level and is awaited before the next.
  for (let level = 0; level < levels; level++) await model().CmdGemstoneSystemUpgradeReqMsg(heroId());
}

const putIn = ({ gemstoneUniqueId }: CmdGemstoneVO, place: number) =>
  model().CmdGemstonePutOnOrTakeOffReqMsg(GemOperation.putOn, gemstoneUniqueId, heroId(), place);

test('a gem mount can be unlocked, and has more slots at higher levels', async () => {
  give(blueGem, redGem);
  const { HeroGemMain, HeroGemList } = DI.CtrlMgr.CtrlHero;
  const com = await openScreen(HeroGemMain, heroId());
  await tap(com.tm('btn_unlock_pos1'));
  await tap(com.tm('btn_lock'));
  // Both taps fail: slot 1 needs level 1, and there is no essence yet to unlock the mount.
  expect([game.tips, com.tmc('解锁').selectedPage]).toEqual([['镶嵌等级1级解锁', '宝石精华不足'], '否']);
  enrich();
  await tap(com.tm('btn_lock'));
  expect([com.tmc('解锁').selectedPage, com.tm('lb_lv').text]).toEqual(['是', '1级']);
  await tap(com.tm('btn_unlock_pos2'));
  expect(game.tips.at(-1)).toBe('镶嵌等级10级解锁');

  await tap(com.tm('btn_unlock_pos1'));
  const list = () => HeroGemList.ui!.com;
  const names = () => rowsOf(list()).map(row => row.tm('lb_name').text);
  expect(names()).toEqual(['1级赤焰宝石']);
  await tap(list().tm('list_tab', List).children[1]);
  expect(names()).toEqual(['1级碧波宝石']);
  const before = power();
  const [row] = rowsOf(list());
  // Strips everything but the digits, so the gain promised in the list can be compared with the
  // real change in power.
  const gain = Number(row.tm('lb_gain').text.replace(/\D/g, ''));
  await tap(row.tm('btn_put_on'));
  expect([HeroGemList.isLoad, set(), power() - before]).toEqual([false, [blueGem], gain]);

  // The list for a filled slot opens with the family of its gem.
  await tap(com.tm('btn_unlock_pos1'));
  expect(names()).toEqual(['1级碧波宝石']);
  await tap(rowsOf(list())[0].tm('btn_put_off'));
  expect([set(), power()]).toEqual([[], before]);
});

test('client and server calculate the same power with any gems', async () => {
  await raise(31);
  const gems = give(redGem, otherRedGem, blueGem, greenGem, redGem + 2, blueGem + 3);
  for (let step = 0; step < 50; step++) {
    // With six gems, step * 5 walks the indexes 0, 5, 4, 3, 2, 1. Steps 0 to 3 put on gems 0, 5, 4
    // and 3 in places 1 to 4, step 4 rerolls, step 5 accepts, and steps 6 to 9 take the same four
    // gems off.
    const gem = gems[(step * 5) % gems.length];
    const location = (step % 4) + 1;
    if (step % 6 === 4) {
      await model().CmdGemstoneRecastingReqMsg(heroId(), 0);
    } else if (step % 6 === 5) {
      await model().CmdGemstoneRecastingAgreeReqMsg(heroId());
    } else if (gem.monsterUniqueId) {
      // Uses the gem's own location, since the one computed for this step may be a different slot.
      await model().CmdGemstonePutOnOrTakeOffReqMsg(
        GemOperation.takeOff,
        gem.gemstoneUniqueId,
        heroId(),
        gem.location,
      );
    } else {
      await putIn(gem, location);
    }
    // Compared after each step, so a mismatch points to the action that caused it.
    expect(MonsterVO.of(hero()).getFightValue()).toBe(power());
  }
  // A refused request would leave a tip, so this shows that the steps went through.
  expect(game.tips).toEqual([]);
});

test('matching gems give a combined bonus: two an attribute, four also a skill', async () => {
  await raise(30);
  for (const [at, gem] of give(redGem, redGem, blueGem, greenGem).entries()) await putIn(gem, at + 1);
  const [twoRed, twoGreen, blueAndGreen] = [1, 3, 6];
  /** Returns the power with these conditions for the combinations of two and four gems. */
  const powerFor = (pair: number, other: number) => {
    // Writes the combinations straight into the player's record instead of rolling for them, which
    // makes the result predictable. The heroes must be refreshed afterwards so that the power is
    // calculated again.
    game.change(player => {
      player.records.CmdMonsterVO.get(heroId()).gemstone!.tlCmdAttributeInfo = [
        { number: 2, attributeRefId: 201, conditionUniqueId: pair },
        { number: 4, attributeRefId: 401, conditionUniqueId: other },
      ];
      refreshHeroes(player);
    });
    return power();
  };
  // The hero wears two red gems, one blue and one green. The first call meets neither condition,
  // the second just that of the pair, the third both. Each call overwrites the combinations of the
  // one before.
  const [nothing, attribute, both] = [
    powerFor(twoGreen, twoRed),
    powerFor(twoRed, twoRed),
    powerFor(twoRed, blueAndGreen),
  ];
  expect([attribute > nothing, both > attribute]).toEqual([true, true]);
});

test('several gems in the bag can be converted at once', async () => {
  await raise(1);
  // One of the four gems is worn, which leaves three in the bag to convert.
  const [worn] = give(redGem, redGem, redGem, redGem);
  await putIn(worn, 1);
  const { HeroGemConvert, HeroGemList } = DI.CtrlMgr.CtrlHero;
  const com = await openScreen(HeroGemConvert, {});
  const choose = async (tab: number, at: number) => {
    await tap(HeroGemList.ui!.com.tm('list_tab', List).children[tab]);
    // Read after the tab was tapped, because the tab changes the rows.
    const rows = rowsOf(HeroGemList.ui!.com);
    await tap(rows[at].tm('btn_choose'));
  };
  await tap(com.tm('btn_sure'));
  await tap(com.tm('btn_icon1'));
  await choose(0, 0);
  await tap(com.tm('btn_sure'));
  // The first confirmation lacked a material, the second a target.
  expect(game.tips).toEqual(['请选择宝石材料', '请选择转换目标']);
  await tap(com.tm('btn_icon2'));
  await choose(1, 0);
  await tap(com.tm('btn_biggest'));
  expect([com.tm('lb_desc2').text, com.tm('lb_num').text.split('/')[1]]).toEqual(['1级碧波宝石', '15']);
  await tap(com.tm('btn_sure'));
  const kinds = DI.CacheMgr.getTlCmdGemstoneVO().map(({ gemstoneRefId }) => gemstoneRefId);
  // The worn gem keeps its kind; the three from the bag are now blue.
  expect([HeroGemConvert.isLoad, kinds]).toEqual([false, [redGem, blueGem, blueGem, blueGem]]);

  // The worn gem is passed in as the material, so just the target remains to be chosen.
  HeroGemConvert.load({ hasPutOn: true, gem: model().getGemVo(worn.gemstoneUniqueId) });
  await screensSettled();
  await tap(HeroGemConvert.ui!.com.tm('btn_icon2'));
  await choose(2, 0);
  await tap(HeroGemConvert.ui!.com.tm('btn_sure'));
  expect(set()).toEqual([greenGem]);
});

test('rerolling keeps the locked combination, and applies only once the result is accepted', async () => {
  await raise(1);
  const combinations = () => hero().gemstone!.tlCmdAttributeInfo;
  const before = structuredClone(combinations());
  const { HeroGemSlotRecast } = DI.CtrlMgr.CtrlHero;
  const com = await openScreen(HeroGemSlotRecast, heroId());
  await tap(com.tm('com_up.btn_lock2'));
  // The combination of four is already locked, so this second lock is refused.
  await tap(com.tm('com_up.btn_lock1'));
  expect(game.tips).toEqual(['只能锁定一个属性']);
  expect(com.tm('lb_num1').text.split('/')[1]).toBe('80');
  await tap(com.tm('btn_reborn'));
  // The roll appears as a preview, while the active combinations stay as they were.
  expect([com.tmc('状态').selectedPage, combinations()]).toEqual(['确定', before]);
  // This button rolls again, so the lock is checked over several rolls.
  for (let roll = 0; roll < 5; roll++) await tap(com.tm('btn_cancel'));
  const [pair, four] = hero().gemstone!.preview;
  expect(four).toEqual(before[1]);
  await tap(com.tm('btn_sure'));
  expect([com.tmc('状态').selectedPage, combinations()]).toEqual(['重铸前', [pair, four]]);
});

test('a reset returns the gems and refunds all levels', async () => {
  enrich();
  const owned = () => [gold, essence].map(refId => game.player.count(refId));
  const [before, bare] = [owned(), power()];
  // Twelve levels also open slot 2, which the gem goes into below.
  for (let level = 0; level < 12; level++) await model().CmdGemstoneSystemUpgradeReqMsg(heroId());
  const [gem] = give(redGem);
  await putIn(gem, 2);
  expect(owned()).not.toEqual(before);
  const { HeroGemReset } = DI.CtrlMgr.CtrlHero;
  HeroGemReset.load(heroId());
  await screensSettled();
  // One entry each for the gem, the gold and the essence: the costs of the twelve levels are
  // summed by kind.
  expect(HeroGemReset.ui!.com.tm('list', List).children).toHaveLength(3);
  await tap(HeroGemReset.ui!.com.tm('btn_sure'));
  // The gem's hero id is 0 again, so it is back in the bag, and the power is that of the hero
  // before the mount.
  expect([owned(), gem.monsterUniqueId, power()]).toEqual([before, 0, bare]);
});

test('four gems of a level fuse into a better one, and essence upgrades a single gem', async () => {
  enrich();
  const gems = give(redGem, redGem, redGem, redGem, blueGem, blueGem + 1);
  expect(model().gemComposeList).toHaveLength(4);
  // The last gem differs from the three red ones, so the request is refused. The gems are kept,
  // and the next call can still fuse the four red ones.
  await model().CmdGemstoneComposeReqMsg(
    [gems[0], gems[1], gems[2], gems[5]].map(gem => gem.gemstoneUniqueId),
  );
  expect(game.tips).toEqual(['宝石材料错误']);
  await model().CmdGemstoneComposeReqMsg(model().gemComposeList.map(({ gemUniqueId }) => gemUniqueId));
  await model().CmdGemstoneRefineReqMsg(gems[4].gemstoneUniqueId);
  const kinds = DI.CacheMgr.getTlCmdGemstoneVO().map(({ gemstoneRefId }) => gemstoneRefId);
  // The refined gem keeps its place in the list, ahead of the blue gem that was already a level
  // higher. The fused red gem is new and comes last.
  expect(kinds).toEqual([blueGem + 1, blueGem + 1, redGem + 1]);
});
