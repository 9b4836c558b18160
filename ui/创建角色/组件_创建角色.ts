/*
 * Lays out a full-screen choice between two characters. The controller 性别 holds the choice: each
 * `lord` button picks one of its pages, and background, portrait and name flag change with the
 * page. A strip 450 high at the bottom holds the buttons, the name field and the start button;
 * background and portrait reach down to 430 and 420, so they run on behind its upper edge and
 * leave no gap.
 */
import {
  button,
  column,
  component,
  customButton,
  icon,
  input,
  noYes,
  picture,
  row,
  shape,
  stack,
  text,
} from '#design';

/** One of the two characters to choose from. */
const lord = (name: string, gender: string, portrait: string) =>
  customButton(
    name,
    { width: 132, height: 150, picks: ['性别', gender], pages: { button: ['up', 'down'] } },
    [
      shape('portraitFrame', { width: 116, height: 116, left: 8, top: 8, quality: 'blue' }),
      picture(portrait, { left: 15, top: 15, width: 102, height: 102 }),
      shape('chosen', { left: 2, top: 2, width: 128, height: 128, on: { button: 'down' } }),
      text.name('title', gender, { centre: 'x', bottom: 0, size: 24 }),
    ],
  );

/**
 * The elements below carry the content for 男 as their default and override it for 女 alone. The
 * pages must equal the strings given to `lord`, which uses them both as the page to pick and as
 * the caption.
 */
const pages = { 性别: ['男', '女'], 折扣: noYes };
/**
 * Spread into elements that span the full width.
 */
const wide = { left: 0, right: 0 };

/** Character creation, with the chosen character as background. */
export default component({ width: 720, height: 1280, pages, userData: { isToFull: 1, isFull: 1 } }, [
  picture('阵营立绘背景_蜀', {
    ...wide,
    top: 0,
    bottom: 430,
    fit: 'cover',
    when: { 性别: { 女: { icon: '阵营立绘背景_吴' } } },
  }),
  picture('武将_立绘_少年', {
    ...wide,
    bottom: 420,
    height: 800,
    untouchable: true,
    when: { 性别: { 女: { icon: '武将_立绘_女君主' } } },
  }),
  stack({ left: 18, top: -20, width: 104, height: 340, skin: 'nameFlag', quality: 'red' }, [
    text.skill('少年', {
      left: 7,
      width: 90,
      top: 70,
      height: 200,
      size: 80,
      fit: 'wrap',
      align: 'centre',
      when: { 性别: { 女: { text: '巾帼' } } },
    }),
  ]),
  column({ ...wide, bottom: 0, height: 450, skin: 'strip', padding: [22, 60], gap: 20, cross: 'centre' }, [
    row({ gap: 60 }, [lord('btn_male', '男', '头像_少年'), lord('btn_female', '女', '头像_女君主')]),
    row({ self: 'stretch', gap: 16 }, [
      input('文本_名字', '请输入名字', { grow: 1, height: 72, maxLength: 7 }),
      customButton('按钮_随机', { width: 72, height: 72, skin: 'roundButton' }, [
        icon('骰子', { size: 50, centre: 'both' }),
      ]),
    ]),
    button('按钮_开始游戏', '踏上征途', { size: 'big' }),
  ]),
]);
