/*
 * Puts buttons, inputs, bars and texts together on one panel. The tabs and the check boxes both
 * pick pages of the controller 难度, so the two groups are tied to one choice: picking 精英 in either
 * selects the page that the other shows.
 */
import {
  bar,
  button,
  check,
  column,
  component,
  dropDown,
  input,
  paragraph,
  row,
  slider,
  stamp,
  tab,
  text,
  toggle,
} from '#design';

/**
 * Source of the controller's pages, the tabs and the check boxes, so a difficulty added here
 * appears in all three. The check boxes also take their names from it, such as `check_普通`.
 */
const pages = { 难度: ['普通', '精英', '噩梦'] };

/** All controls, to check changes of the skin or the form builders. */
export default component({ width: 640, direction: 'column', skin: 'panel', padding: 28, gap: 20, pages }, [
  row(
    { gap: 8 },
    pages.难度.map(page => tab.strip(page, page, { picks: ['难度', page], badge: true })),
  ),
  row({ gap: 16 }, [button('一般'), button.second('次要'), button.danger('危险'), button.off('不可用')]),
  row({ gap: 16 }, [
    button('btn_refresh', '20刷新', { size: 'middle', icon: '元宝' }),
    button.second('btn_long', '一个很长很长的按钮标题', { size: 'middle' }),
  ]),
  row({ gap: 16 }, [
    button.minus('btn_less'),
    slider('slider', { grow: 1, value: 40 }),
    button.plus('btn_more'),
    toggle('toggle'),
  ]),
  row(
    { gap: 24 },
    pages.难度.map(page => check(`check_${page}`, page, { picks: ['难度', page] })),
  ),
  row({ gap: 16 }, [
    dropDown('drop_down', ['战力最高', '等级最高', '品质最高'], { width: 200 }),
    input('input', '说点什么…', { grow: 1 }),
  ]),
  row({ gap: 16 }, [bar('bar_run', '', { grow: 1, value: 32, max: 50, numbers: true }), stamp('已领取')]),
  column({ skin: 'well', padding: [12, 20] }, [
    paragraph(
      'text_rule',
      '每日凌晨五点重置。未领取的奖励通过邮件发放，邮件保留七天，逾期不候，请主公及时查收。',
    ),
    text.small('<color=#B02A20>富文本</color>可以<u>着色</u>，也可以带图片', { rich: true }),
  ]),
]);
