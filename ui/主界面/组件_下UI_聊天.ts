/*
 * Places the chat button and the small games' entrance at the lower left. Both offsets start from
 * `buttonsHeight`, so the buttons stay clear of the footer if its height changes.
 */
import { component, icon, noneSome, part, row, shape, text } from '#design';
import { buttonsHeight } from '../征战/view';
import { editionPages } from '../样板/edition-pages';
import { sideButton } from './side-button';

/**
 * Used for the button and its round shape, which keeps the touch area equal to the visible
 * circle's box.
 */
const size = 60;

/** Chat button, which players can move, and the entrance to the small games. */
export default component({ width: 720, height: 1280, pages: editionPages }, [
  sideButton({
    name: '按钮_功能_小游戏入口',
    title: '小游戏',
    picture: '按钮_小游戏',
    place: { left: 100, bottom: buttonsHeight + 8 },
  }),
  part(
    '按钮_功能_聊天',
    {
      as: 'button',
      left: 14,
      bottom: buttonsHeight + 22,
      width: size,
      height: size,
      pages: { 红点: noneSome },
    },
    [
      shape('roundButton', { width: size, height: size }),
      icon('icon', '按钮_聊天', { size: 42, centre: 'both' }),
      row(
        { skin: 'badge', right: -8, top: -8, height: 26, padding: [0, 9], live: true, on: { 红点: '有' } },
        [text.badge('lb_num', '9')],
      ),
    ],
  ),
]);
