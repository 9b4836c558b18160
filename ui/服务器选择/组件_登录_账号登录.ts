/*
 * Lays out the account login: header picture, two labelled inputs, a hint, and buttons to register
 * and to log in.
 */
import { button, column, dialog, input, row, text } from '#design';
import { passGate } from './pass-gate';

/**
 * The label's fixed width lines up the inputs of both rows. The other arguments go to `input`
 * unchanged.
 */
const field = (label: string, ...given: Parameters<typeof input>) =>
  row({ gap: 16 }, [text.strong(label, { width: 64 }), input(...given)]);

export default dialog('账号登录', { width: 600, gap: 22 }, [
  passGate,
  column({ gap: 18 }, [
    field('账号', 'label_account', '请输入账号', { grow: 1, height: 68, maxLength: 20 }),
    field('密码', 'label_password', '请输入密码', { grow: 1, height: 68, maxLength: 32, password: true }),
  ]),
  text.second('首次游戏请先填写账号密码并注册', { self: 'centre', size: 22 }),
  row({ main: 'between' }, [
    button.second('btn_register', '注册', { size: 'middle', width: 252 }),
    button('btn_login', '登录', { size: 'middle', width: 252 }),
  ]),
]);
