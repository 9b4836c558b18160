/*
 * Lays out the feedback dialog around a multiline input. Its limit of 200 characters is also
 * spelled out in the prompt, so change both together.
 */
import { button, dialog, input, picture, text } from '#design';
import { litScene } from '../样板/scenes/lit-scene';

export default dialog('意见反馈', { width: 640, gap: 20 }, [
  litScene([picture('days/dove', { centre: 'both', width: 276, height: 210 })]),
  input('input', '主公有何高见？二百字以内，每封必读…', { height: 320, multiline: true, maxLength: 200 }),
  text.small('每日可建言五次', { self: 'centre' }),
  button('btn_ok', '送出', { size: 'middle', self: 'centre', width: 320 }),
]);
