/*
 * Lays out one team's status along its own edge of the display. sideOfBattle turns every
 * horizontal position into a distance from that edge, so one set of numbers serves both teams and
 * the right side mirrors the left. It hands finished places to beast, beauty and stratagem, which
 * fill them without knowing the side. Child names carry the side in three ways: L or R, 0 or 1,
 * Left or Right.
 */
import { bar, type Element, icon, noYes, part, picture, shape, text, use } from '#design';

/**
 * The portrait spans 12 to 100 from the edge; the name and the HP bar start at 110, which leaves a
 * gap of 10.
 */
const headSize = 88;
/**
 * The beast spans 12 to 80 from the edge and the beauty 90 to 158, so a larger size soon makes
 * them touch.
 */
const companionSize = 68;
/**
 * Slots follow each other in steps of 44 + 4, at 12, 60, 108 and 156 from the edge.
 */
const slotSize = 44;
/**
 * The beast with its bar ends at 152 + 68 + 16 = 236, and the slots begin at 152 + 92 = 244.
 */
const companionsTop = 152;

/**
 * Everything but the horizontal position, which `at` adds as either left or right.
 */
interface Place {
  top: number;
  width: number;
  height: number;
}

/**
 * Status of a team at the edge of the display: leader, total HP, and supporters.
 *
 * @param side - left or right
 */
export function sideOfBattle(side: 'L' | 'R'): Element[] {
  const isLeft = side === 'L';
  // Also serves as the x of a pivot: 0 is the left end and 1 the right, so the scaled 公用_八卦 keeps
  // its outer edge 12 from the display's.
  const digit = isLeft ? 0 : 1;
  /** Distance from the side's edge of the display. */
  const at = (distance: number, place: Place) => ({ ...place, [isLeft ? 'left' : 'right']: distance });
  // Text starts at the end next to the portrait, so a short name stays beside it.
  const align = isLeft ? 'left' : 'right';

  // The pivot of `percent` lies at the team's outer end, so a horizontally scaled bar shrinks
  // towards the portrait. In 同心策 the first digit stands for the left team and the second for the
  // right: '10' shows the icon 羁绊 on the left, '11' on both sides.
  return [
    part(
      `com_head${side}`,
      {
        ...at(12, { top: 12, width: headSize, height: headSize }),
        skin: 'portraitFrame',
        quality: isLeft ? 'blue' : 'red',
      },
      [picture('img_head', '', { left: 6, right: 6, top: 6, bottom: 6 })],
    ),
    text.name(`lb_name${side}`, '', {
      ...at(110, { top: 12, width: 180, height: 40 }),
      align,
      fit: 'shrink',
    }),
    part(`tatalHp${digit}`, { ...at(110, { top: 54, width: 180, height: 26 }), skin: 'barTrack' }, [
      shape(isLeft ? 'barDone' : 'barEnemy', { name: 'percent', pivot: [isLeft ? 0 : 1, 0.5] }),
      text.count('lb_percent', '100%', { centre: 'both' }),
    ]),
    use(`com${digit}`, 'ui://公用0组件/公用_八卦', {
      ...at(12, { top: 103, width: 308, height: 54 }),
      pivot: [digit, 0],
      scale: [0.84, 0.84],
    }),
    beast(`com_pet${side}`, at(12, { top: companionsTop, width: companionSize, height: companionSize + 16 })),
    beauty(`com_wife${side}`, at(90, { top: companionsTop, width: companionSize, height: companionSize })),
    icon('羁绊', {
      ...at(136, { top: companionsTop + 46, width: 30, height: 30 }),
      on: { 同心策: isLeft ? ['10', '11'] : ['01', '11'] },
    }),
    ...[1, 2, 3, 4].map(site =>
      stratagem(
        `sky${isLeft ? 'Left' : 'Right'}${site}`,
        at(12 + (site - 1) * (slotSize + 4), { top: companionsTop + 92, width: slotSize, height: slotSize }),
      ),
    ),
  ];
}

/** The team's divine beast with its energy bar. */
function beast(name: string, place: object): Element {
  // Both bars share one place, and the page of 阵容 decides which is visible. Their 16 pixels are
  // the extra height that sideOfBattle adds to companionSize.
  const power = (child: string, page: string): Element =>
    bar(child, '', { left: 0, right: 0, bottom: 0, height: 16, max: 3, on: { 阵容: page } });
  return part(name, { ...place, pages: { 阵容: ['左', '右'] } }, [
    shape('portraitFrame', { left: 0, right: 0, top: 0, height: companionSize, quality: 'orange' }),
    picture('img_pet', '', { left: 5, right: 5, top: 5, height: companionSize - 10 }),
    power('bar0', '左'),
    power('bar1', '右'),
  ]);
}

/** The team's first beauty. */
function beauty(name: string, place: object): Element {
  return part(name, place, [
    part('head', { left: 0, right: 0, top: 0, bottom: 0, skin: 'portraitFrame', quality: 'purple' }, [
      picture('img_wife', '', { left: 5, right: 5, top: 5, bottom: 5 }),
    ]),
  ]);
}

/** A stratagem of the sky book, with the rounds until it is used. */
function stratagem(name: string, place: object): Element {
  // The two pages are independent: 解锁 swaps the empty slot for the skill icon, while 文本显示 shows or
  // hides the number without regard to the lock.
  return part(name, { ...place, pages: { 解锁: noYes, 文本显示: noYes } }, [
    shape('slot', { on: { 解锁: '否' } }),
    use('com_skill_icon', 'ui://公用0组件/公用_组件_技能图标', {
      left: 0,
      top: 0,
      width: slotSize,
      height: slotSize,
      on: { 解锁: '是' },
    }),
    text.count('lb_round', '', { right: 2, bottom: -4, on: { 文本显示: '是' } }),
  ]);
}
