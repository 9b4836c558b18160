import { dialog, list } from '#design';

/** What a team can find in each chapter. */
export default dialog('掉落详情', { close: 'btn_back' }, [
  list('list_node', 'ui://征战/组件_征战_掉落详情_章节', { height: 790, gap: 10 }),
]);
