import type { Goods } from '#app/ref/row-shapes';
import type { FairTables } from '#features/activity/fair/tables';
import { asks, type Deed, deeds } from '#ref/shared/deeds';
import type { fairGoods } from '#ref/shared/fair-goods';
import { goods } from '#ref/shared/goods';
import { wareRow } from '#ref/shared/wares';
import type { Activity } from '#sandbox/events/activities';
import { tasks } from '#sandbox/events/aims';
import { type EventWare, wares } from '#sandbox/events/wares';
import { festivalDays } from '#sandbox/festival/tables';

type FairGoods = (typeof fairGoods)[keyof typeof fairGoods];

interface Fair {
  names: FairTables;
  goods: FairGoods;
  /** The settings of its button: see `buttonSettings`. */
  button: readonly object[];
  /** The number that the stall's wares begin with. What all save for is the first of them. */
  stall: number;
  wares: readonly Parameters<typeof wareRow>[3][];
}

/** The stall and the kitchen of a festival: coins for wares, and tasks for flour and fillings, which make treats. */
export function fairTables({ names, goods: own, button, stall, wares: shelf }: Fair): Activity['tables'] {
  const rows = shelf.map((ware, index) => wareRow(stall, index + 1, own.coin, ware));
  const price = [goods(own.flour, 2), goods(own.filling, 1)];
  const recipe = {
    shopRefId: stall * 1000,
    name: '',
    item: [goods(own.treat, 1)],
    price,
    amount: 0,
  };
  return {
    [names.settings]: [...button, { key: 'exchangeRewards', value: samplesOf(rows) }],
    [names.exchange]: wares(rows, { isCalling: row => row === rows[0] }),
    [names.materials]: tasks(materialTasks(own)),
    [names.recipes]: wares([recipe], { isCalling: () => true }),
  };
}

/** The first of each kind of goods, for who looks at the stall from outside. */
function samplesOf(rows: readonly EventWare[]): Goods[] {
  const goods = rows.map(({ item }) => item[0]);
  return goods.filter(({ refId }, at) => goods.findIndex(other => other.refId === refId) === at);
}

/** Something to do, and how much flour and filling it brings. */
type Chore = readonly [name: string, deed: Deed, target: number, flour?: number, filling?: number];

const everyDay: readonly Chore[] = [['登录游戏', deeds.comeEveryDay, 1]];
const inTurn: readonly Chore[] = [
  ['快速作战1次', deeds.fightQuickly, 1],
  ['挑战主线3次', deeds.fightStages, 3],
  ['招募武将5次', deeds.drawHeroes, 5],
  ['在竞技场挑战2次', deeds.fightInArena, 2],
  ['提升武将等级10次', deeds.trainHeroes, 10],
  ['挑战副本2次', deeds.fightInCopies, 2],
  ['点金1次', deeds.buyGold, 1],
  ['打造装备3次', deeds.forge, 3],
  ['在商店购物2次', deeds.shop, 2],
];
const turnsADay = 3;
const forMoney: readonly Chore[] = [['累计充值6元', deeds.recharge, 60, 10, 5]];

const materialTasks = ({ flour, filling }: FairGoods) =>
  Array.from({ length: festivalDays }, (_, index) => {
    const first = (index * turnsADay) % inTurn.length;
    const chores = [...everyDay, ...inTurn.slice(first, first + turnsADay), ...forMoney];
    return chores.map(([name, deed, target, ofFlour = 2, ofFilling = 1], at) => ({
      taskRefId: (index + 1) * 100 + at,
      day: index + 1,
      sort: at + 1,
      name,
      ...asks(deed, target),
      reward: [goods(flour, ofFlour), goods(filling, ofFilling)],
    }));
  }).flat();
