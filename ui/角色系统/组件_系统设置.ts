/*
 * Lays out the settings dialog as wells stacked in a live column, followed by a row of buttons and
 * the logout button. The three sound rows come from one helper, so they keep the same widths and
 * gaps. The page set 刘海设置显示 decides whether the row for the notch height shows: it is bound to the
 * page 是. That row's slider and label start at 44, the height of the hidden red strip, so these
 * three values belong together.
 */
import { button, column, customButton, dialog, icon, noYes, row, shape, slider, text, toggle } from '#design';

/**
 * One value serves as both dividers between the three sound rows.
 */
const rule = shape('line', { height: 1, margin: [0, 20] });

/**
 * The index becomes part of two names: channel(1, …) makes the slider 组件_滑动条1 and the label
 * lb_pencen1. It must therefore differ between rows, while the toggle takes its name unchanged
 * from the caller.
 */
const channel = (index: number, name: string, title: string, picture: string) =>
  row({ height: 76, padding: [0, 24, 0, 20], gap: 14 }, [
    icon(picture, { size: 40 }),
    text.strong(title, { width: 60 }),
    slider(`组件_滑动条${index}`, { grow: 1, value: 100 }),
    text.small(`lb_pencen${index}`, '100%', { width: 62, align: 'right' }),
    toggle(name),
  ]);

/** Settings of this device, and the logout. */
export default dialog('设置', { pages: { 刘海设置显示: noYes }, gap: 0, hug: 48 }, [
  // Code moves this to the top of the display.
  shape('tag', {
    name: 'liuhai',
    quality: 'red',
    alpha: 0.6,
    left: 0,
    top: 0,
    width: 720,
    height: 44,
    hidden: true,
    untouchable: true,
  }),

  column({ live: true, gap: 20 }, [
    column({ skin: 'well' }, [
      channel(0, 'btn_music', '音乐', '焦尾琴'),
      rule,
      channel(1, 'btn_sound', '音效', '鼓'),
      rule,
      channel(2, 'btn_say', '语音', '语音'),
    ]),
    row({ skin: 'well', height: 76, padding: [0, 24, 0, 20], gap: 14, on: { 刘海设置显示: '是' } }, [
      icon('桌面', { size: 40 }),
      text.strong('刘海高度'),
      slider('组件_滑动条刘海', { grow: 1, max: 220, value: 44 }),
      text.small('lb_liuhai', '44', { width: 46, align: 'right' }),
    ]),
    row({ skin: 'well', height: 76, padding: [0, 24, 0, 20], gap: 14 }, [
      icon('主城', { size: 40 }),
      text.strong('当前服务器'),
      text.strong('lb_server', '函谷关', { grow: 1, align: 'right' }),
    ]),
    row({ gap: 13 }, [
      button.second('按钮_兑换', '兑换码', { width: 182 }),
      button.second('按钮_反馈', '意见反馈', { width: 182 }),
      button.second('btn_credits', '鸣谢', { width: 182 }),
    ]),
    customButton('按钮_切换账号', { self: 'centre', width: 240, height: 48 }, [
      text.second('title', '注销账号', { centre: 'both', size: 26 }),
    ]),
  ]),
]);
