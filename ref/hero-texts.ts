/*
 * Holds the help texts on books of war and divine weapons; their star numbers repeat those in
 * hero-unlocks.ts, so change both together.
 */
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { helpText } from './shared/help-text';

export default {
  systemDescRef: [
    helpText(
      NormalInfoType.zhanfashuoming,
      '兵书',
      '武将6星时开启第一个兵书位，8星与12星时再各开启一个。',
      '研读兵书后，武将习得其中的战法。',
      '兵书商城每两小时恢复一次免费刷新，最多存五次；之后每次刷新需付元宝。',
      '勾选自动购买后，刷新时会买下清单中选定的兵书。',
    ),
    helpText(
      NormalInfoType.immortalsRule,
      '神兵',
      '武将7星时可佩戴普通神兵，9星时可佩戴专属神兵，11星时可佩戴职业神兵。',
    ),
  ],
} satisfies Tables;
