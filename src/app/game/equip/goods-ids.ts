/*
 * Assigns id ranges to three kinds of equipment goods and names the reference tables behind them.
 */
import type { GoodsIds } from '#app/ref/goods-ranges';

export default {
  EQUIP: { ids: [600_001, 699_999], tables: ['equipmentRef'], records: 'CmdEquipmentVO' },
  EQUIP_DEBRIS: { ids: [700_001, 799_998], tables: ['equipmentRef'], wholeBelow: 100_000 },
  REFINE_CORE: { ids: [3_100_101, 3_100_415], tables: ['equipRefineCoreItemRef'] },
} satisfies GoodsIds;
