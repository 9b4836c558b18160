/*
 * Tests the bag's model against a local game that answers its requests. The tests change the role
 * and the records through `game.change` and then compare what the model reads from them. The game
 * and the tables are set up once, and the hook before each test resets just the log, so records
 * put by one test remain for those after it. An expected list or amount can therefore depend on
 * earlier tests.
 */
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import {
  BAG_CLASSIFY_TYPE,
  BAG_ITEM_TYPE_CLICK as Click,
  Currency,
  Item,
  BAG_ITEM_TYPE as Kind,
  ServerGoodsType,
} from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import type { CmdItemVO } from '#app/generated/messages';
import { Log } from '#framework/log';
import { LocalGame } from '#test/net/local-game';
import { ModelBag } from './model-bag';

const { gold } = Currency;

const bag = ModelBag.instance;
const log = vi.spyOn(Log.instance, 'error');
let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter();
  // Lookups in the tables are synchronous, so the rows must be loaded before the first test.
  await bag.preloadBagRefs();
});
// Silences expected errors and counts them separately for each test. `void` matters: Vitest would
// take a function returned by `beforeEach`, such as this mock, for a cleanup step and call it.
beforeEach(() => void log.mockReset().mockReturnValue());

const { commonVoucher, campaignChest, shardsOf4Stars, rareVoucher, ascensionPill } = Item;
const heroDebris = 900202;

describe('goods ids', () => {
  // The last id belongs to no kind, yet a tap on it is still treated as one on a normal item.
  test.each([
    [gold, Kind.PLAYER_RES, Click.ITEM_NORMAL],
    [commonVoucher, Kind.ITEM, Click.ITEM_NORMAL],
    [campaignChest, Kind.ITEM, Click.ITEM_RANDOM],
    [shardsOf4Stars, Kind.HERO_DEBRIS_RANDOM, Click.HERO_RANDOM_DEBRIS],
    [600001, Kind.EQUIP, Click.EQUIP_NORMAL],
    [700001, Kind.EQUIP_DEBRIS, Click.ITEM_NORMAL],
    [heroDebris, Kind.HERO_DEBRIS, Click.HERO_DEBRIS],
    [1300001, Kind.TACTICS, Click.TACTICS],
    [2700001, Kind.HERO_SKIN, Click.ITEM_NORMAL],
    [3100415, Kind.REFINE_CORE, Click.REFINE_CORE],
    [100000, undefined, Click.ITEM_NORMAL],
  ])('%i is of kind %s, and a tap opens %s', (refId, kind, click) => {
    expect([bag.checkTypeById(refId), bag.getBagShowPanelItemInfo(refId)]).toEqual([kind, click]);
  });

  test('An id that no table has counts as an item and is logged.', () => {
    // Unlike 100000 above, this id has a kind although its row is missing.
    expect(bag.checkTypeById(299999)).toBe(Kind.ITEM);
    expect(log.mock.calls).toEqual([['itemRef 不存在id配置', 299999]]);
  });

  test('A fragment has the picture of the whole item.', () => {
    expect(bag.getRefByRefId(heroDebris)?.name).toBe('赵云');
    expect(bag.getResIconById(heroDebris)).toContain('赵云');
    expect(bag.getResIconById(2700001)).toBe('');
    expect([heroDebris, shardsOf4Stars].map(refId => bag.checkItemIsDebris(refId))).toEqual([true, false]);
  });
});

describe('owned goods', () => {
  test('are counted according to their kind', () => {
    const equipmentRefId = 600001;
    game.change(({ role, records, world }) => {
      role.gold = 1234;
      records.CmdItemVO.put({ itemRefId: heroDebris, count: 7 });
      records.CmdTacticsVO.put({ refId: 1300001, number: 3 });
      records.CmdSundriesVO.put({ refId: 1500001, number: 50 });
      records.CmdSundriesVO.put({ refId: 199999, number: 60 });
      // Both pieces count, whatever their `monsterUniqueId` is, hence the 2 below.
      for (const owner of [0, 5]) {
        records.CmdEquipmentVO.put({
          equipmentRefId,
          equipmentUniqueId: world.newId(),
          monsterUniqueId: owner,
        });
      }
    });
    // The amounts come from different places: gold from the role, stackable goods from `count` or
    // `number` of their record, equipment from the number of its records. A hero that the player
    // lacks and an unknown id give 0.
    const counts = [gold, heroDebris, 1300001, 1500001, 199999, equipmentRefId, HeroId.liaoHua, 100000];
    expect(counts.map(refId => bag.getBagItemNum(refId))).toEqual([1234, 7, 3, 50, 60, 2, 0, 0]);
    expect(bag.getTlBagItemNum([heroDebris, 1300001])).toBe(10);
    // Exactly the owned amount is enough. Of the 8 fragments in the longer cost, the player has 7.
    const cost = [{ refId: gold, number: 1234 }];
    expect(bag.checkGoodsEnough(cost)).toBe(true);
    expect(bag.checkGoodsEnough([...cost, { refId: heroDebris, number: 8 }])).toBe(false);
    expect([bag.checkGoodsEnough([]), bag.checkGoodsEnough(undefined)]).toEqual([true, true]);
  });

  test("are listed on the bag's pages, books of war before items", () => {
    game.change(({ records }) => {
      // Records with amount 0 still exist, but neither of these two is among the first entries
      // expected below.
      records.CmdItemVO.get(rareVoucher).count = 0;
      records.CmdTacticsVO.put({ refId: 1300002, number: 0 });
    });
    // Books of war are found by `itemRefId` too, although their records have `refId`: the page
    // lists them in the form of items.
    const ids = (page: BAG_CLASSIFY_TYPE) =>
      (bag.getBagDataByBagType(page) as CmdItemVO[]).map(item => item.itemRefId);
    const items = ids(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_ITEM);
    expect(items.slice(0, 3)).toEqual([1300001, commonVoucher, ascensionPill]);
    expect(items).not.toContain(heroDebris);
    expect(ids(BAG_CLASSIFY_TYPE.HERO_DEBRIS_RECYCLE)).toContain(heroDebris);
    expect(bag.getBagDataByBagType(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_GEM)).toEqual({ gemDebris: [], gems: [] });
    // An unknown page gives an empty list and one logged error.
    expect(bag.getBagDataByBagType(99 as BAG_CLASSIFY_TYPE)).toEqual([]);
    expect(log).toHaveBeenCalledOnce();
  });

  // 50 vouchers at 10 each would do for 5 times. 2 pills at 3 each do for none and 9 pills for 3,
  // and the smaller result counts.
  test.each([
    ['the scarcest material decides', { [commonVoucher]: 50, [ascensionPill]: 2 }, 0, false],
    ['as often as all materials allow', { [commonVoucher]: 50, [ascensionPill]: 9 }, 3, true],
  ])('number of times that a recipe can be carried out: %s', (_case, owned, times, isPossible) => {
    const recipe = {
      refId: 1,
      type: 1,
      consumeGoods: [
        { refId: commonVoucher, number: 10 },
        { refId: ascensionPill, number: 3 },
      ],
    };
    // Makes this the sole recipe, so gold is an ingredient of none.
    vi.spyOn(DI.Ref.RefMgrcomposeRef, 'getRefAll').mockReturnValue([recipe]);
    game.change(({ records }) => {
      for (const [itemRefId, count] of Object.entries(owned)) records.CmdItemVO.get(itemRefId).count = count;
    });
    for (const { refId } of recipe.consumeGoods) expect(bag.getComposeInfo(refId).canComposeNum).toBe(times);
    expect(bag.getComposeInfo(gold)).toEqual({ canComposeNum: 0 });
    expect(bag.getCanComposeByVO({ itemRefId: commonVoucher, count: 50 })).toBe(isPossible);
    // The pill isn't the first ingredient of a recipe.
    expect(bag.getCanComposeByVO({ itemRefId: ascensionPill, count: 50 })).toBe(false);
  });
});

test('Rewards of equal goods are added up, except for heroes.', () => {
  const { gold } = Currency;
  const hero = HeroId.zhaoYun;
  const rewards = [
    { refId: commonVoucher, number: 2 },
    { refId: hero, number: 1, id: 7 },
    { refId: commonVoucher, number: 3 },
    { refId: hero, number: 1, id: 9 },
    // Arrives as a bigint, because numbers beyond 2^53 aren't exact.
    { refId: gold, number: (2n ** 53n) as unknown as number },
    { refId: gold, number: 1 },
  ];
  // A sum takes the place of the first entry of its goods: 2 + 3 = 5 vouchers come before the
  // heroes. 2^53 + 1 has no exact `number`, so that sum must be made with bigints.
  expect(bag.concatGoods(rewards)).toEqual([
    { refId: commonVoucher, number: 5 },
    { refId: hero, number: 1, id: 7 },
    { refId: hero, number: 1, id: 9 },
    { refId: gold, number: 2n ** 53n + 1n },
  ]);
});

test('New goods are recorded once when tapped, until the server knows.', async () => {
  const item = { itemRefId: commonVoucher, lock: false };
  const horse = (uniqueId: number) => ({ refId: 2500001, uniqueId });
  const gear = { itemRefId: 600001, uniqueId: 4, data: { equipmentUniqueId: 4 } };
  // The same item twice leaves one mark with its `refId`. Horses and gear are marked by unique id,
  // so two horses with equal `refId` leave two.
  for (const goods of [item, item, horse(1), horse(2), gear]) bag.addBagNewHadClick(goods);
  expect([...bag.bagViewItemHadClickedNew]).toEqual([
    [ServerGoodsType.item, [{ refId: commonVoucher }]],
    [ServerGoodsType.battleHorse, [{ ids: 1 }, { ids: 2 }]],
    [ServerGoodsType.equipment, [{ ids: 4 }]],
  ]);
  expect(bag.searchBagNewHadClickByRefId(ServerGoodsType.item, commonVoucher)).toBe(true);
  expect(bag.searchBagNewHadClickByUnId(ServerGoodsType.equipment, 5)).toBe(false);

  // Tapping alone doesn't change the record. The request does.
  expect(bag.getBagOfCmdItem(commonVoucher)?.new).toBe(true);
  await bag.CmdItemReadNewReqMsg(ServerGoodsType.item, [commonVoucher], []);
  expect(bag.getBagOfCmdItem(commonVoucher)?.new).toBe(false);
  // The answer clears the marks of all kinds.
  expect(bag.bagViewItemHadClickedNew.size).toBe(0);
});

test('A permanent illusion that the player already owns is announced as coming by mail.', async () => {
  const { CtrlTip } = DI.CtrlMgr;
  const showTip = vi.spyOn(CtrlTip, 'showTip').mockReturnValue();
  const [{ refId }] = bag.getRefByRefId(Item.goldChest)!.effect!;
  const use = async (endTime: number) => {
    // Put before the request, because the model reads the illusion before sending. With `endTime`
    // 0 it is permanent, with 1000 it isn't.
    game.change(({ records }) => records.CmdMagicCubeIllusionVO.put({ refId, status: 3, endTime }));
    await bag.requestUseItem(Item.goldChest, 1);
  };
  await use(0);
  expect([showTip.mock.calls, game.rewards]).toEqual([[['请查收邮件']], []]);
  await use(1000);
  expect(showTip.mock.lastCall).toEqual(['使用成功']);
  expect(game.rewards).toHaveLength(1);
});
