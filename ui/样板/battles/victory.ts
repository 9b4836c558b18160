import {
  button,
  check,
  column,
  type Design,
  type Element,
  list,
  picture,
  reward,
  row,
  stack,
  text,
} from '#design';
import type { Child, ComponentProperties } from '#design/form/flows';
import { cheeringArmy } from './after-battle';

interface VictoryForm {
  /** Picture above the ribbon, in a box of 720 × 400. */
  crest: readonly Child[];
  pages?: ComponentProperties['pages'];
  ribbonTop?: number;
}

/** Result screen after a victory: a picture of the place above the ribbon, rewards below. */
export function victory(
  title: string,
  { crest, pages, ribbonTop }: VictoryForm,
  children: readonly Child[],
): Design {
  return reward(
    title,
    {
      skin: 'dim',
      pages,
      ribbonTop,
      bottomPicture: cheeringArmy(),
      crest: stack({ left: 0, right: 0, top: 0, height: 400 }, crest),
    },
    [
      column(
        { self: 'stretch', cross: 'centre', skin: 'band', padding: [26, 0], gap: 20, live: true },
        children,
      ),
    ],
  );
}

/** A picture above the ribbon, with clouds that hide its lower edge. */
export const skyline = (address: string, box: object): Element[] => [
  picture(address, box),
  picture('tower/cloud-bank', { left: -20, bottom: 30, width: 400, height: 100 }),
  picture('tower/cloud-bank', { left: 340, bottom: 30, width: 400, height: 100 }),
];

export const winnings = (name = 'list_reward', on = {}): Element =>
  list(name, 'ui://征战/组件_征战_战斗胜利_奖励', {
    layout: 'wrap',
    align: 'centre',
    width: 580,
    height: 126,
    gap: 8,
    crossGap: 10,
    on,
  });

/** A checkbox for starting the next battle automatically, and the seconds until the screen closes. */
export const autoNext = (label: string, on = {}): Element =>
  row({ width: 560, height: 56, main: 'centre', gap: 110, live: true }, [
    stack({ width: 250, height: 56, on }, [
      row({ gap: 12 }, [check('autoBattle'), text.onTeal(label)]),
      button.ghost('btnAuto', {}),
    ]),
    text.secondOnTeal('text_timeTips', '{s=5}秒后返回', {
      width: 200,
      align: 'centre',
      when: { 接着: { 下一关: { text: '{s=5}秒后下一层' } } },
    }),
  ]);
