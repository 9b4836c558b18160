import { picture, row, shape, stack, use } from '#design';
import { inset } from '../公用0组件/cell';
import { entry, heading } from './entry';

/** A recommended team of five heroes. */
export default entry(
  { unfold: 'btn_unfold', fold: '按钮_空' },
  [
    stack({ width: 84, height: 84, margin: [0, 0, 0, -8] }, [
      shape('portraitFrame', { ...inset(0), quality: 'orange' }),
      picture('img_leader', '武将_头像_关羽', inset(5)),
    ]),
    ...heading(),
  ],
  [
    row(
      { main: 'between' },
      [1, 2, 3, 4, 5].map(place => use(`icon_${place}`, 'ui://公用0组件/公用_武将卡牌_小')),
    ),
  ],
);
