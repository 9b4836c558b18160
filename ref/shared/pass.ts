import type { TaskType } from '#app/enum/campaign';
import { Currency } from '#app/enum/goods';
import { BuyLimit } from '#app/enum/shop';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import type { TaskRow } from '#app/ref/rows/task';

/** Tasks of a pass, one per step. */
export function passTasks(type: TaskType, steps: readonly Omit<TaskRow, 'taskRefId' | 'type'>[]): TaskRow[] {
  return steps.map((step, index) => ({ taskRefId: type * 1000 + index + 1, type, sort: index + 1, ...step }));
}

interface PassForm {
  /** Id of its kind of offers in `rechargeRef`. */
  type: number;
  key: string;
  /** Price in yuan. A product with this price must exist. */
  price: number;
  /** Goods that the player gets at once. */
  reward: Goods[];
  /** Tasks whose `highReward` the pass unlocks. */
  tasks: readonly TaskRow[];
}

/**
 * The rows of a pass that is bought once.
 *
 * ```ts
 * const tasks = passTasks(TaskType.Tower, floors.map(floor => ({ name: `登上第${floor}层`, … })));
 * const { kind, offer } = pass({ type: 1301, key: 'ClimbTower', price: 98, reward, tasks });
 * export default { rechargeRef: [kind], rechargeTypeRef_1301: [offer], taskRef_22: tasks } satisfies Tables;
 * ```
 */
export function pass({ type, key, price, reward, tasks }: PassForm): {
  kind: RefRow<'rechargeRef'>;
  offer: RefRow<'rechargeTypeRef_1301'>;
} {
  const goods = [...reward, ...tasks.flatMap(task => task.highReward ?? task.reward)];
  const total = goods.reduce((sum, { refId, number }) => sum + (refId === Currency.diamonds ? number : 0), 0);
  return {
    kind: { refId: type, key },
    offer: {
      refId: type * 1000 + 1,
      goodsId: `pay_${price}`,
      buyType: BuyLimit.inAll,
      count: 1,
      reward,
      total,
    },
  };
}
