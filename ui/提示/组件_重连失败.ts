/*
 * A message above a single button back to the login; the window hugs its content, so a wrapped
 * message makes it taller.
 */
import { ask, button, text } from '#design';

export default ask({ main: 'start', live: true, hug: 40, padding: [64, 34, 40, 34], gap: 34 }, [
  text.h2('text_msg', '请重新登录游戏', { self: 'stretch', align: 'centre', fit: 'wrap' }),
  button('btn_login', '返回登录', { size: 'middle' }),
]);
