import { type Element, part, picture, shape, stack, text } from '#design';
import { inset } from '../公用0组件/cell';

/** A hero's picture, as header of a dialog. Code fills it with `showHeroWindow`. */
export const heroWindow = (children: readonly Element[]): Element =>
  stack({ height: 430 }, [
    part('com_art', { ...inset(3), overflow: 'hidden', untouchable: true }, [
      picture('scene', '阵营立绘背景_蜀', { left: -55, top: -20, width: 720, height: 600 }),
      picture('img_hero', '武将_立绘_赵云', { left: 80, top: -26, width: 560, height: 634 }),
    ]),
    shape('artFrame', { ...inset(0), untouchable: true }),
    stack({ left: 20, top: -8, width: 84, height: 264, skin: 'nameFlag', quality: 'red' }, [
      text.skill('lb_name', '赵云', {
        left: 6,
        width: 72,
        top: 24,
        height: 170,
        size: 62,
        fit: 'wrap',
        align: 'centre',
      }),
    ]),
    ...children,
  ]);
