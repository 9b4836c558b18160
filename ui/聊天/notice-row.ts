import { component, type Design, part, shape, text } from '#design';

/** A system message. Code fits the background to the text and centres it. */
export const noticeRow = (from: string, badge: 'red' | 'blue'): Design =>
  component({ width: 720, hug: 16 }, [
    shape('notice', { name: 'ground', left: 40, top: 0, width: 640, height: 50 }),
    part('com_from', { left: 54, top: 11, width: 58, height: 28, skin: 'tag', quality: badge }, [
      text.badge(from, { centre: 'both', size: 19 }),
    ]),
    text('lb_desc', '恭喜拔山客夺得虎符', {
      left: 130,
      top: 11,
      width: 540,
      rich: true,
      fit: 'wrap',
      size: 21,
    }),
  ]);
