/*
 * Ranking page with four tabs. The header has the total merit, a bar towards the next reward and a
 * timer. The player's own row uses the same component as the list's rows but lies below the list,
 * so it stays in view while the list scrolls.
 */
import { bar, column, icon, list, page, part, picture, stack, text, use } from '#design';

export default page(
  '军功榜',
  { help: 'btn_help', tabs: '分页', pages: { 分页: ['本团', '全服', '犒赏', '战报'] } },
  [
    stack({ height: 190 }, [
      picture('军功榜_背景'),
      column({ padding: [18, 28], gap: 2 }, [
        text.name('军团总军功', { size: 24 }),
        text.number('text_total', '52,480'),
        bar('bar_next', '距下次犒赏 7,520', { width: 420, height: 34, value: 64 }),
      ]),
      part('com_time', { right: 20, bottom: 22, width: 180, height: 44, skin: 'chip' }, [
        icon('沙漏', { size: 36, left: 8, centre: 'y' }),
        text.value('time', '02:18:45', { right: 14, centre: 'y' }),
      ]),
    ]),
    list('list_rank', 'ui://示例/组件_军功榜_行', { grow: 1, gap: 8, margin: 16 }),
    use('com_own', 'ui://示例/组件_军功榜_行', { margin: [0, 16, 16, 16] }),
  ],
);
