/*
 * Lays out the contact dialog: a lit adviser, the three facts a player should quote, and a contact
 * button that exists only on the page 有 of the controller 客服.
 */
import { button, column, dialog, picture, row, shape, text } from '#design';
import { litScene } from '../样板/scenes/lit-scene';

/**
 * The label takes the spare width, which pushes the value to the right edge. Only the value is
 * named, so only it can be addressed by name.
 */
const fact = (name: string, label: string, value: string) =>
  row({ height: 60, padding: [0, 24] }, [
    text.second(label, { grow: 1 }),
    text.strong(name, value, { align: 'right' }),
  ]);

/**
 * The same element stands in both gaps between the three facts.
 */
const rule = shape('line', { height: 1, margin: [0, 20] });

export default dialog('联系客服', { pages: { 客服: ['无', '有'] }, live: true, gap: 24, cross: 'centre' }, [
  litScene([picture('hall/adviser-glad', { centre: 'x', top: 8, width: 250, height: 317 })]),
  text('联系客服时，请报上以下信息。'),
  column({ self: 'stretch', skin: 'well' }, [
    fact('text_name', '主公', '青衫客'),
    rule,
    fact('text_id', '编号', '10086'),
    rule,
    fact('text_server', '服务器', '函谷关'),
  ]),
  button('btn_contact', '联系客服', { size: 'middle', on: { 客服: '有' } }),
]);
