import { dialog, either, emptyNote, list, noneSome } from '#design';

/** Status effects of all fighters. */
export default dialog('战场状态', { live: true, pages: { 状态: noneSome } }, [
  either({ height: 760 }, [
    list('list_buff', 'ui://战斗/组件_战斗_状态一览_行', {
      width: 572,
      height: 760,
      gap: 8,
      shrinks: true,
      on: { 状态: '有' },
    }),
    emptyNote('双方暂无增益与减益', { on: { 状态: '无' } }),
  ]),
]);
