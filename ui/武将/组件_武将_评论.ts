import {
  button,
  customButton,
  dialog,
  emptyNote,
  icon,
  input,
  list,
  noneSome,
  noYes,
  row,
  shape,
  stack,
  text,
  use,
} from '#design';

/** Players' comments on a hero, and his number of likes. */
export default dialog('武将评论', { width: 672, gap: 16, pages: { 有无: noneSome } }, [
  row({ height: 116, gap: 18 }, [
    use('com_hero', 'ui://公用0组件/公用_武将头像框', { width: 104, height: 104 }),
    text.h2('lb_name', '赵云', { grow: 1, height: 48, fit: 'shrink' }),
    customButton('btn_like', { width: 156, height: 64, pages: { 已赞: noYes } }, [
      shape('secondary', { left: 0, right: 0, top: 0, bottom: 0 }),
      shape('primary', { left: 0, right: 0, top: 0, bottom: 0, on: { 已赞: '是' } }),
      icon('生命', { size: 40, left: 18, centre: 'y' }),
      text.strong('title', '328', { left: 64, right: 12, centre: 'y', height: 36, fit: 'shrink' }),
    ]),
  ]),
  stack({ height: 700, skin: 'well' }, [
    list('list', 'ui://武将/组件_武将_评论_行', { left: 8, right: 8, top: 8, bottom: 8, gap: 8 }),
    emptyNote('还没有人评论，来说第一句吧', { on: { 有无: '无' } }),
  ]),
  row({ gap: 12 }, [
    input('input', '说说你对他的看法', { grow: 1, height: 64, maxLength: 60 }),
    button('btn_send', '发表', { width: 130 }),
  ]),
]);
