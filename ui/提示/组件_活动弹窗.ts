import { button, dialog, text } from '#design';

/** News of an event. */
export default dialog('限时活动', { live: true, gap: 30, cross: 'centre' }, [
  text('text_desc', '商队远道而来，奇珍异宝限时出售，切莫错过。', {
    rich: true,
    self: 'stretch',
    fit: 'wrap',
  }),
  button('btn_ok', '知道了', { size: 'middle' }),
]);
