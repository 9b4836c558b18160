/*
 * Question dialog with a check box to silence it for this login and two equally wide buttons.
 */
import { ask, button, check, row, text } from '#design';

export default ask({ height: 330 }, [
  text.h2('text_question', '是否消耗20元宝刷新？'),
  check('check_remember', '本次登录不提示'),
  row({ self: 'stretch', main: 'between' }, [
    button.second('btn_no', '取消', { size: 'middle', width: 252 }),
    button('btn_yes', '确定', { size: 'middle', width: 252 }),
  ]),
]);
