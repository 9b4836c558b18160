/*
 * Asks for consent to the two agreements. On the page `refuse` a second appeal takes the place of
 * the first paragraph, while the agreement buttons and the two answers stay the same on both
 * pages.
 */
import { ask, button, either, paragraph, row, text } from '#design';

export default ask({ height: 420, pages: { state: ['default', 'refuse'] } }, [
  text.h2('个人信息保护提示'),
  either({ self: 'stretch' }, [
    paragraph('进入游戏前，请先阅读并同意以下两份协议。我们只把您的信息用于登录与游戏服务。', {
      on: { state: 'default' },
    }),
    paragraph('不同意就无法进入游戏。要不要再看一看？', { on: { state: 'refuse' } }),
  ]),
  row({ gap: 24 }, [
    button.second('btn_user', '用户协议', { size: 'small' }),
    button.second('bnt_private', '隐私政策', { size: 'small' }),
  ]),
  row({ self: 'stretch', main: 'between' }, [
    button.second('btn_no', '不同意', { size: 'middle', width: 252 }),
    button('btn_yes', '同意', { size: 'middle', width: 252 }),
  ]),
]);
