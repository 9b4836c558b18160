import { component, shape, stack, text } from '#design';
import { goodsCell, inQuality, qualities } from './goods';

const chosen = { on: { button: 'down' } };

/** Something to choose, with its name below. */
export default component(
  { width: 132, height: 160, as: 'button', pages: { button: ['up', 'down'], 品质: qualities } },
  [
    stack({ width: 104, height: 104, centre: 'x', top: 8 }, [
      shape('chosen', chosen),
      goodsCell('item'),
      shape('tick', { width: 34, height: 34, right: -6, top: -6, ...chosen }),
    ]),
    text.strong('lb_name', '求贤令', {
      left: 0,
      right: 0,
      top: 118,
      align: 'centre',
      size: 24,
      fit: 'shrink',
      ...inQuality,
    }),
  ],
);
