/*
 * Lays out the footer of the home view as a row of equally growing buttons over a tab bar.
 * `homeButton` supplies the pages that the extras depend on: `isNew` follows `新的`, and `finger`
 * follows `引导手指`. An empty `lock` shows the padlock without a label.
 */
import { component, picture, row, shape, text } from '#design';
import { buttonsHeight } from '../征战/view';
import { editionPages } from '../样板/edition-pages';
import { homeButton } from './home-button';

const isNew = row(
  { skin: 'tag', quality: 'red', left: 4, top: 6, height: 26, padding: [0, 6], on: { 新的: '是' } },
  [text.badge('新')],
);

/** Finger that shows new players where to tap. */
const finger = picture('img_finger', 'days/finger', {
  width: 76,
  height: 76,
  left: 44,
  top: -50,
  rotation: 215,
  pivot: [0.5, 0.5],
  untouchable: true,
  on: { 引导手指: '有' },
});

/**
 * Moves the finger down to -38 and up to -54, around its resting place at -50. The path goes
 * through the button, so the names `btn_war` and `img_finger` must stay in step with the elements.
 */
const beckon = {
  auto: -1,
  steps: [
    { child: 'btn_war.img_finger', at: 0, duration: 0.4, ease: 'sineInOut', to: { y: -38 } },
    { child: 'btn_war.img_finger', at: 0.4, duration: 0.5, ease: 'sineInOut', to: { y: -54 } },
  ],
} as const;

/** Footer of the home view, with the buttons to its main pages. */
export default component({ width: 720, height: 1280, pages: editionPages, transitions: { beckon } }, [
  shape('tabBar', { left: 0, right: 0, bottom: 0, height: buttonsHeight }),
  row({ left: 3, right: 3, bottom: 0, height: buttonsHeight }, [
    homeButton({ name: '按钮_功能_英雄', title: '武将', picture: '按钮_武将' }),
    homeButton({ name: '按钮_功能_神兵', title: '神兽', picture: '活动_神兽', lock: '' }),
    homeButton({ name: '按钮_功能_背包', title: '背包', picture: '按钮_背包', more: [isNew] }),
    homeButton({ name: 'btn_main_city', title: '主城', picture: '按钮_主城' }),
    homeButton({ name: 'btn_war', title: '征战', picture: '按钮_征战', more: [finger] }),
    homeButton({ name: '按钮_功能_副本', title: '副本', picture: '按钮_副本', lock: '{lv}级' }),
    homeButton({ name: '按钮_功能_联盟', title: '联盟', picture: '按钮_联盟', lock: '{lv}级' }),
  ]),
]);
