/*
 * Lays out one comment: author and time, the text, then the two votes and a delete link. The link
 * shows only on page 是 of 自己.
 */
import {
  button,
  column,
  component,
  customButton,
  type Element,
  icon,
  noYes,
  paragraph,
  row,
  shape,
  text,
} from '#design';

/**
 * Each vote button carries its own 已赞 page, so the two highlights switch independently. The count
 * has 48 of the 104 width (50 kept at the left, 6 at the right) and shrinks when it is longer.
 */
const vote = (name: string, iconName: string, count: string): Element =>
  customButton(name, { width: 104, height: 48, pages: { 已赞: noYes } }, [
    shape('chosen', { left: 0, right: 0, top: 0, bottom: 0, on: { 已赞: '是' } }),
    icon(iconName, { size: 34, left: 10, centre: 'y' }),
    text.strong('title', count, { left: 50, right: 6, centre: 'y', height: 32, fit: 'shrink', size: 23 }),
  ]);

/** A comment with its number of likes. */
export default component({ width: 588, height: 168, skin: 'row', pages: { 自己: noYes } }, [
  column({ left: 20, right: 20, top: 12, bottom: 10, gap: 4 }, [
    row({ height: 34, gap: 10 }, [
      text.strong('lb_name', '拔山客', { grow: 1, height: 34, fit: 'shrink', size: 25 }),
      text.small('lb_time', '3小时前', { width: 130, align: 'right' }),
    ]),
    paragraph('lb_text', '一身是胆，七进七出，前期主力首选。', { height: 62, size: 24 }),
    row({ height: 48, gap: 10 }, [
      vote('btn_good', '点赞', '128'),
      vote('btn_bad', '点踩', '3'),
      row({ grow: 1, height: 48, main: 'end' }, [button.link('btn_delete', '删除', { on: { 自己: '是' } })]),
    ]),
  ]),
]);
