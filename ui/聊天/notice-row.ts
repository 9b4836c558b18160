import { column, component, type Design, row, text } from '#design';

/** A line that nobody has said. */
export const noticeRow = (from: string, badge: 'red' | 'blue'): Design =>
  component({ width: 720, hug: 16 }, [
    column({ left: 0, right: 0, top: 0, live: true }, [
      row({ self: 'centre', skin: 'notice', padding: [11, 16], gap: 12, live: true }, [
        row({ skin: 'tag', quality: badge, height: 28, padding: [0, 10], self: 'start', live: true }, [
          text.badge(from, { size: 19 }),
        ]),
        text('lb_desc', '恭喜拔山客夺得虎符', { width: 540, rich: true, fit: 'wrap', size: 21 }),
      ]),
    ]),
  ]);
