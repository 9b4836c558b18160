/*
 * Builds the tables of the 麒麟 event by passing its own ids, hero names and help topics to the
 * shared event builders. The first stage id goes to both the board and the stage table, which ties
 * the two together. Refill and gold-dice prices pass through `prices` and end up in one price
 * table, kept apart by their type.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { NormalInfoType } from '#app/enum/help-text';
import { RechargeType } from '#app/enum/recharge';
import { TaskShowType } from '#app/enum/task';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { priceKinds } from '#features/qilinAppear/price-kinds';
import {
  arrayBoxes,
  arrayTaskRows,
  boardFields,
  boardStages,
  drawCost,
  goldDice,
  huntPrizes,
  lineBoxes,
  refills,
  spiritBoxes,
  treasurePacks,
  wakingCost,
} from './shared/beast-event';
import { beastHelp } from './shared/beast-help';
import { eventButton } from './shared/event-button';

/**
 * Read by both `boardFields` and `boardStages`, so the board and its stages start from the same
 * id. Change it here, not in one of the calls.
 */
const firstStage = 52_000_001;
const kirin = 1100107;

/**
 * The position in `costs` gives both the purchase number and the row id, so inserting a price in
 * the middle renumbers the later ones. A price of 0 becomes an empty cost list. With type 7 and
 * amounts 0 and 50, the rows are 7001 with no cost and 7002 with a cost of 50.
 */
const prices = (type: number, costs: readonly Goods[]) =>
  costs.map((cost, index) => ({
    refId: type * 1000 + index + 1,
    type,
    time: index + 1,
    cost: cost.number ? [cost] : [],
  }));

export default {
  functionActOpenRef: [eventButton('lieyanqilin', '麒麟', 400)],

  kyLinConfigRef: [
    { key: 'id', value: eCARD_FUNCTION_TYPE.lieyanqilin },
    { key: 'lotteryConsume', value: [drawCost] },
    { key: 'activationConsume', value: [wakingCost] },
    { key: 'petSkinId', value: kirin },
  ],
  kyLinExploreRef: boardFields(firstStage),
  kyLinLotteryRef: huntPrizes,
  kyLinSkinAccumulateRewardRef: spiritBoxes.slice(0, 4),
  kyLinTaskAdditionalRewardRef: lineBoxes,
  kyLinTaskAccumulateRewardRef: arrayBoxes,
  taskRef_41: arrayTaskRows(41_001, TaskShowType.LieYanQiLin),

  gamePriceRef: [...prices(priceKinds.refill, refills), ...prices(priceKinds.goldDie, goldDice)],

  rechargeRef: [{ refId: 2001, key: RechargeType.QiLinLieYan }],
  rechargeTypeRef_2001: treasurePacks(200_101),

  stageRef_52: boardStages(enumBattleType.kyLin, firstStage, [
    ['泰山', '典韦', '张辽', '甄宓', '司马懿', '曹操'],
    ['华山', '周泰', '大乔', '甘宁', '孙尚香', '周瑜'],
    ['恒山', '廖化', '关羽', '黄月英', '诸葛亮', '赵云'],
    ['衡山', '董卓', '张角', '貂蝉', '乐进', '吕布'],
    ['嵩山', '妇好', '姜子牙', '西施', '虞姬', '项羽'],
    ['圣地', '蒙恬', '白起', '张良', '姜子牙', '项羽'],
  ]),

  systemDescRef: beastHelp('火麒麟', {
    spirit: NormalInfoType.shenshouzhenling,
    hunt: NormalInfoType.shenshoutanbao,
    board: NormalInfoType.shenshoumizong,
    array: NormalInfoType.shenshouzhizhen,
  }),
} satisfies Tables;
