import { component, noYes, part, shape, text, use } from '#design';
import type { TransitionData } from '../../src/platform/ui/design-data';

/** Flies in from below on a gold trail, and is named when it has arrived. */
const arrive: TransitionData = {
  steps: [
    {
      child: 'com_goods',
      at: 0,
      duration: 0.25,
      ease: 'cubicOut',
      from: { y: 110, scale: 1.25, rotation: 12, alpha: 0.4 },
      to: { y: 0, scale: 1, rotation: 0, alpha: 1 },
    },
    { child: 'trail', at: 0, duration: 0.4, from: { y: 150, alpha: 1 }, to: { y: 60, alpha: 0 } },
    { child: 'com_goods.text_name', at: 0, to: { alpha: 0 } },
    { child: 'com_goods.text_name', at: 0.2, duration: 0.15, to: { alpha: 1 } },
  ],
};

export default component({ width: 124, height: 148, pages: { 暴击: noYes }, transitions: { t0: arrive } }, [
  shape('streak', { name: 'trail', width: 90, height: 120, centre: 'x', top: 60, alpha: 0 }),
  use('com_goods', 'ui://公用0组件/公用_道具_all_name_深', { pivot: [0.5, 0.5], left: 0, top: 0 }),
  part(
    'com_luck',
    { skin: 'tag', quality: 'red', width: 50, height: 28, left: 2, top: -8, on: { 暴击: '是' } },
    [text.badge('暴击', { centre: 'both' })],
  ),
]);
