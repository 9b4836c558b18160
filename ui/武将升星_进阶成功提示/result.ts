import { column, type Design, type Element, reward, text } from '#design';
import { growthRow } from '../武将/growth-row';

interface GrowthResult {
  pages?: Record<string, readonly string[]>;
  /** The hero, above his values. */
  hero: readonly Element[];
  /** Values beside those that always grow. */
  values?: readonly Element[];
  below?: readonly Element[];
}

/** What has become of a hero: his values as they were and as they are. A tap anywhere goes on. */
export function growthResult(title: string, { pages, hero, values = [], below = [] }: GrowthResult): Design {
  return reward(title, { gap: 24, pages }, [
    ...hero,
    column({ skin: 'panel', width: 560, padding: [16, 10] }, [
      growthRow('com_power', '战力', '战力'),
      ...values,
      growthRow('com_hp', '生命', '属性_生命'),
      growthRow('com_atk', '攻击', '属性_攻击'),
      growthRow('com_def', '防御', '属性_防御'),
      growthRow('com_speed', '速度', '属性_速度'),
    ]),
    ...below,
    text.onTeal('点击任意处继续'),
  ]);
}
