/*
 * Lays out a chat row for either side from one description. The side serves as the key of the
 * horizontal offsets, so avatar, name line and bubble move to the other edge together, while
 * mirrored turns round the order of the name line. The text has its own offset, since it is placed
 * from the left on both sides.
 */
import { column, component, type Design, noYes, part, picture, row, stack, text, use } from '#design';
import { inset } from '../公用0组件/cell';

const headSide = 92;
const edge = 16;
/**
 * Distance from the row's edge to the name line and bubble: 16 + 92 + 16 = 124. On the left side
 * the text starts 20 further in, at 144.
 */
const beside = edge + headSide + 16;

/**
 * A chat message with the sender's avatar, name and titles. Code fits the bubble to the text, and the row's height
 * follows.
 */
export function messageRow(side: 'left' | 'right'): Design {
  const isOwn = side === 'right';
  // Reads chatTitle, a constant declared further down, so messageRow may only be called once this
  // module has been evaluated.
  return component(
    {
      width: 720,
      hug: 16,
      pages: {
        显示时间: noYes,
        显示地区: noYes,
        显示VIP: noYes,
        显示VIP等级: noYes,
        显示称号1: noYes,
      },
    },
    [
      column({ left: 0, right: 0, top: 0, gap: 10, live: true }, [
        row(
          { self: 'centre', height: 30, skin: 'time', padding: [0, 14], live: true, on: { 显示时间: '是' } },
          [text.second('lb_time', '14:02', { size: 20, color: '#5A452B' })],
        ),
        stack({ height: 104 }, [
          use('com_head', 'ui://公用0组件/公用_组件_玩家头像_level', {
            [side]: edge,
            top: 0,
            width: headSide,
            height: headSide,
          }),
          row(
            { [side]: beside, top: 0, height: 32, gap: 8, live: true, main: isOwn ? 'end' : 'start' },
            mirrored(isOwn, [
              text.speaker('lb_name', '拔山客'),
              text.speaker('lb_server', '', { size: 20 }),
              row({ height: 26, skin: 'pill', padding: [0, 10], live: true, on: { 显示地区: '是' } }, [
                text.onTeal('lb_area', '豫州', { size: 20 }),
              ]),
              row({ height: 28, skin: 'vip', padding: [0, 10], live: true, on: { 显示VIP: '是' } }, [
                text.price('VIP', { size: 18 }),
                text.price('lb_vip', '9', { size: 18, on: { 显示VIP等级: '是' } }),
              ]),
              chatTitle,
            ]),
          ),
          part('com_temp_bubble', { [side]: beside, top: 36, width: 300, height: 66, untouchable: true }, [
            part('temp', inset(0), []),
          ]),
          text('lb_chat', '函谷关今晚八点集结', {
            left: isOwn ? edge : beside + 20,
            top: 36 + 17,
            width: 500,
            rich: true,
            fit: 'wrap',
            size: 21,
          }),
        ]),
      ]),
    ],
  );
}

/**
 * Keeps the name next to the avatar on the right side, where the line is packed towards its end:
 * name, server, area, VIP, title becomes title, VIP, area, server, name. Only the outer list is
 * turned, so 'VIP' still stands before its number.
 */
function mirrored<Element>(isMirrored: boolean, elements: Element[]): Element[] {
  // toReversed returns a new array and leaves the given one unchanged.
  return isMirrored ? elements.toReversed() : elements;
}

/** The sender's title, on red cloth like in the wardrobe. */
export const chatTitle = row(
  { height: 30, skin: 'honour', quality: 'red', padding: [0, 6], main: 'centre', on: { 显示称号1: '是' } },
  [picture('loader_title_1', '', { width: 96, height: 28, fit: 'contain' })],
);
