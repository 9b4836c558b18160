import { ask, button, check, row, text } from '#design';

/** Confirmation window with one or two buttons. */
export default ask(
  {
    pages: { 按钮类型: ['单按钮', '双按钮'], 文本类型: ['文本', '富文本'], 不再提示: ['否', '是'] },
    main: 'start',
    live: true,
    hug: 40,
    padding: [64, 34, 40, 34],
    gap: 34,
  },
  [
    text.h2('文本_内容', '是否消耗20元宝刷新？', {
      self: 'stretch',
      align: 'centre',
      fit: 'wrap',
      on: { 文本类型: '文本' },
    }),
    text.h2('富文本_内容', '是否消耗[color=#8A5A14]20元宝[/color]刷新？', {
      rich: true,
      self: 'stretch',
      align: 'centre',
      fit: 'wrap',
      on: { 文本类型: '富文本' },
    }),
    row({ gap: 12, on: { 不再提示: '是' } }, [check('tg'), text.second('lb_tg', '不再提示')]),
    row({ self: 'stretch', main: 'between' }, [
      button.second('按钮_取消', '取消', { size: 'middle', width: 252, on: { 按钮类型: '双按钮' } }),
      button('按钮_确定', '确定', {
        size: 'middle',
        width: 252,
        when: { 按钮类型: { 单按钮: { x: 174 } } },
      }),
    ]),
    button.close('btn_close', { right: -8, top: -8, hidden: true }),
  ],
);
