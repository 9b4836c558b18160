/*
 * Turns a short list of beauties into `maidRef` rows, with the name also serving as part of the
 * asset names.
 */
import type { Tables } from '#app/ref/ref-rows';

const beauties: [refId: number, name: string, quality: number, desc: string][] = [
  [1600001, '小乔', 5, '铜雀春深，曲有误周郎顾。'],
  [1600002, '蔡文姬', 5, '胡笳十八拍，声声念故园。'],
  [1600003, '步练师', 4, '性不妒忌，多所推进。'],
];

/**
 * Renaming a beauty also changes `icon`, `txicon` and `bone`.
 */
export default {
  maidRef: beauties.map(([refId, name, order, desc]) => ({
    refId,
    name,
    icon: `美人_头像_${name}`,
    txicon: `美人_头像_${name}`,
    bone: name,
    talk: '',
    desc,
    order,
    openCondition: [],
  })),
} satisfies Tables;
