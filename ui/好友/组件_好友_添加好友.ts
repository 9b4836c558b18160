import { button, dialog, emptyNote, input, list, row, stack } from '#design';
import { sceneHeader } from '../样板/scene-header';

/** Recommended players, or the results of a search. */
export default dialog(
  '结识英雄',
  { width: 716, padding: [18, 26, 24, 26], gap: 12, pages: { 结果: ['推荐', '查找'] } },
  [
    sceneHeader({ height: 160, art: { name: 'days/peach-garden', top: -90, width: 720, height: 300 } }),
    row({ gap: 12, padding: [0, 8] }, [
      input('input_name', '输入玩家昵称或编号', { grow: 1, height: 62, maxLength: 20 }),
      button.second('btn_search', '查找', { width: 132, height: 62 }),
    ]),
    stack({ height: 660 }, [
      list('list', 'ui://好友/组件_好友_行', {
        left: 0,
        right: 0,
        top: 0,
        bottom: 0,
        gap: 8,
        padding: [4, 0, 4, 0],
      }),
      emptyNote('没有找到这样的玩家', { name: 'lb_empty' }),
    ]),
    row({ gap: 20, main: 'centre' }, [
      button.second('btn_refresh', '换一批', { size: 'middle', width: 230, height: 80 }),
      button('btn_apply_all', '全部申请', { size: 'middle', width: 300, height: 80, on: { 结果: '推荐' } }),
    ]),
  ],
);
