import { component, text } from '#design';

/** Labels by page. Code selects the pages by their index. */
const labels = { 下拉: '下拉加载更多', 松开: '松开立即加载', 加载中: '正在加载……', 完成: '加载完成' };

export default component(
  { width: 640, height: 60, overflow: 'hidden', pages: { 状态: Object.keys(labels) } },
  [
    text.second('title', labels.下拉, {
      left: 0,
      right: 0,
      bottom: 12,
      height: 36,
      align: 'centre',
      when: { 状态: Object.fromEntries(Object.entries(labels).map(([page, text]) => [page, { text }])) },
    }),
  ],
);
