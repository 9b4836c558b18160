import {
  button,
  column,
  dialog,
  icon,
  list,
  noneSome,
  part,
  picture,
  row,
  shape,
  stack,
  text,
} from '#design';
import { sceneHeader } from '../样板/scene-header';

/** Amount of a resource per minute. */
const rate = (number: number) =>
  part(`com_res${number}`, { width: 138, height: 44 }, [
    icon('icon', '', { size: 36, left: 6, centre: 'y' }),
    text.strong('title', '0/分', { left: 46, right: 2, centre: 'y', size: 24 }),
  ]);

/** Preview of the idle rewards. */
export default dialog(
  '挂机收益',
  { close: 'btn_back', gap: 14, padding: [20, 30, 30, 30], pages: { 收获: noneSome } },
  [
    sceneHeader(
      { height: 216, art: { name: 'realm/outskirts', left: 0, top: -250, width: 720, height: 700 } },
      [
        shape('fadeSide', { left: 3, top: 3, bottom: 3, width: 400 }),
        picture('hall/baggage-cart', { right: 14, bottom: 8, width: 288, height: 185, untouchable: true }),
        row({ left: 22, top: 24, gap: 12 }, [
          icon('沙漏', { size: 62 }),
          column([text.onTeal('已累积', { size: 22 }), text.value('text_time', '00:00', { size: 38 })]),
        ]),
        button.second('btn_details', '掉落详情', { left: 22, bottom: 22, width: 168 }),
      ],
    ),
    row({ gap: 4, main: 'centre', live: true }, [1, 2, 3, 4].map(rate)),
    stack({ skin: 'well', height: 336 }, [
      text.second('text_empty', '部队正在搜集战利品…', { centre: 'both', on: { 收获: '无' } }),
      list('list_reward', 'ui://公用0组件/公用_道具_all_name', {
        left: 14,
        right: 14,
        top: 14,
        bottom: 14,
        layout: 'wrap',
        gap: 14,
        crossGap: 12,
      }),
    ]),
    shape('line', { height: 1 }),
    button('btn_get', '领取', { size: 'big', self: 'centre' }),
  ],
);
