/*
 * Stacks six side buttons in a part that is anchored to the lower right, 22 pixels above the
 * height reserved by `buttonsHeight`. The fold button sits at the lower edge of the same part,
 * near the empty part `n13`. Page 1 of the controller 状态 turns the fold button's arrow round.
 */
import { column, component, customButton, icon, part, shape } from '#design';
import { buttonsHeight } from '../征战/view';
import { editionPages } from '../样板/edition-pages';
import { sideButton, sideButtonSize } from './side-button';

const foldSize = 46;
/**
 * Centres the button in the part, which is 66 wide: 66 - 10 - 46 leaves 10 on the left too. The
 * pivot in the middle lets it turn by 180 degrees on the spot.
 */
const foldPlace = { right: 10, bottom: 0, height: foldSize, width: foldSize, pivot: [0.5, 0.5] } as const;

/** Buttons on the right of the home view. The button 更多 folds them. */
export default component({ width: 720, height: 1280 }, [
  part(
    'com',
    {
      right: 12,
      bottom: buttonsHeight + 22,
      width: 66,
      height: 616,
      pages: { ...editionPages, 状态: ['0', '1'] },
    },
    [
      // Target of the buttons when they are folded.
      part('n13', { right: 0, bottom: -10, ...sideButtonSize }, []),
      column({ left: 0, top: 0 }, [
        sideButton({ name: '按钮_功能_强者对决', title: '对决', picture: '活动_挑战' }),
        sideButton({ name: '按钮_功能_排行', title: '排行', picture: '按钮_排行' }),
        sideButton({ name: '按钮_功能_邮件', title: '邮件', picture: '按钮_邮件', counted: true }),
        sideButton({ name: '按钮_功能_好友', title: '好友', picture: '按钮_好友', counted: true }),
        sideButton({ name: '按钮_功能_任务', title: '任务', picture: '按钮_任务' }),
        sideButton({ name: '按钮_功能_系统手册', title: '手册', picture: '按钮_手册' }),
      ]),
      customButton('按钮_功能_更多', { ...foldPlace, when: { 状态: { 1: { rotation: 180 } } } }, [
        shape('roundButton', { width: foldSize, height: foldSize }),
        icon('金箭头', { size: 26, centre: 'both' }),
      ]),
    ],
  ),
]);
