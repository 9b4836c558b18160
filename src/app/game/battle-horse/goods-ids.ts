/*
 * Ties the id range 2500001 to 2599999 to the horse table and record type.
 */
import type { GoodsIds } from '#app/ref/goods-ranges';

export default {
  BATTLE_HORSE: { ids: [2_500_001, 2_599_999], tables: ['battleHorseRef'], records: 'CmdBattleHorseVO' },
} satisfies GoodsIds;
