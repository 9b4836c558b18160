/*
 * Lays out the screen shown after a won stage: the player's head, level and experience, the
 * rewards, a check for automatic battles with a countdown text, and the buttons. The page group 接着
 * changes the countdown text, which speaks of returning unless the page 下一关 is selected. The
 * transition levelUp animates two children by name, text_level and the stamp rise, so a renamed
 * child has to be renamed in the steps as well. The stamp has an alpha of 0 in the layout and
 * therefore stays invisible until the transition plays.
 */
import {
  bar,
  button,
  check,
  column,
  list,
  noYes,
  reward,
  row,
  stack,
  stamp,
  type TransitionStep,
  text,
  use,
} from '#design';
import { cheeringArmy } from '../样板/battles/after-battle';
import { ribbonTop, triumph } from '../样板/battles/triumph';
import { editionPages } from '../样板/edition-pages';

/**
 * The level swells to 1.5 within 0.12 s and is back at 1 after 0.37 s. Its second step has no
 * start value, since it takes over where the first one ends. The stamp drops in meanwhile, from
 * 0.05 to 0.23 s.
 */
const levelUp: TransitionStep[] = [
  { child: 'text_level', sound: 'sound_star', at: 0, duration: 0.12, from: { scale: 1 }, to: { scale: 1.5 } },
  { child: 'text_level', at: 0.12, duration: 0.25, ease: 'quadIn', to: { scale: 1 } },
  {
    child: 'rise',
    at: 0.05,
    duration: 0.18,
    ease: 'quadIn',
    from: { scale: 2.8, alpha: 0 },
    to: { scale: 1, alpha: 1 },
  },
];

/** Result screen after a stage has been won. */
export default reward(
  '战斗胜利',
  {
    skin: 'dim',
    pages: { ...editionPages, 接着: ['返回', '下一关'], 章末: noYes },
    great: { 章末: '是' },
    transitions: { levelUp: { steps: levelUp } },
    crest: triumph(),
    bottomPicture: cheeringArmy(),
    ribbonTop,
  },
  [
    column({ self: 'stretch', cross: 'centre', skin: 'band', padding: [26, 0], gap: 22, live: true }, [
      row({ width: 560, gap: 22 }, [
        use('com_head', 'ui://公用0组件/公用_组件_玩家头像_level'),
        column({ grow: 1, gap: 8 }, [
          stack({ height: 40 }, [
            text.value('text_level', '1级', { size: 30, pivot: [0, 0.5], centre: 'y' }),
            stamp.gold('rise', '升级', { left: 130, bottom: 0, alpha: 0 }),
          ]),
          stack({ height: 34 }, [
            bar('progress_exp', '', { height: 34 }),
            text.outlined('text_exp', '', { left: 8, right: 8, centre: 'y', align: 'centre' }),
          ]),
        ]),
      ]),
      list('list_reward', 'ui://征战/组件_征战_战斗胜利_奖励', {
        layout: 'wrap',
        align: 'centre',
        width: 580,
        height: 126,
        gap: 8,
        crossGap: 10,
      }),
      row({ width: 560, height: 60, main: 'between' }, [
        stack({ width: 240, height: 60 }, [
          row({ gap: 12 }, [check('autoBattle'), text.onTeal('自动挑战下一关')]),
          button.ghost('btnAuto', {}),
        ]),
        text.secondOnTeal('text_timeTips', '{s=5}秒后返回', {
          width: 200,
          align: 'right',
          when: { 接着: { 下一关: { text: '{s=5}秒后下一关' } } },
        }),
      ]),
      row({ width: 560, main: 'between' }, [
        button.second('btn_confirm', '返回', { size: 'middle' }),
        button('btn_next', '下一关', { size: 'middle' }),
      ]),
      button.link('btn_statistics', '伤害统计'),
    ]),
  ],
);
