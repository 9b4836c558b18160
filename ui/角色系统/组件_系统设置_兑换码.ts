/*
 * Lays out the dialog for gift codes: a lit gift, an input limited to 24 characters, a hint and
 * one button.
 */
import { button, dialog, input, picture, text } from '#design';
import { litScene } from '../样板/scenes/lit-scene';

export default dialog('兑换码', { gap: 24 }, [
  litScene([picture('道具_礼包', { centre: 'both', width: 190, height: 190, fit: 'contain' })]),
  input('input_code', '请输入礼包码', { height: 68, maxLength: 24 }),
  text.small('礼包码见于公告与来信，每码限用一次', { self: 'centre' }),
  button('btn_ok', '兑换', { size: 'middle', self: 'centre', width: 320 }),
]);
