import { button, component, list, stack, text } from '#design';

/** A panel that opens above its screen. */
export default component({ width: 696, height: 446, skin: 'titledPanel', userData: { isToCenter: 1 } }, [
  stack({ left: 0, right: 0, top: 0, height: 58 }, [
    text.title('title', '抽奖任务', { centre: 'both', size: 32 }),
    button.close('btn_close', { right: 6, centre: 'y' }),
  ]),
  list('list_task', 'ui://示例/组件_抽奖任务_行', { left: 16, right: 16, top: 66, bottom: 14, gap: 6 }),
]);
