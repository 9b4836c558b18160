import { component, shape, text } from '#design';

/** A heading or a paragraph. */
export default component({ width: 572, hug: 0, pages: { 类型: ['条目', '标题'] } }, [
  shape('pip', { left: 2, top: 10, width: 16, height: 18, on: { 类型: '条目' } }),
  text('text_desc', '离线之后，将士们仍在征战。', {
    rich: true,
    left: 30,
    right: 0,
    top: 0,
    fit: 'wrap',
    on: { 类型: '条目' },
  }),
  text.h2('text_title', '挂机说明', { left: 0, right: 0, top: 0, fit: 'wrap', on: { 类型: '标题' } }),
]);
