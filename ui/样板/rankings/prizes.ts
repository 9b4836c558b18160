import { type Element, list, picture } from '#design';
import type { ShownOn } from '#design/element';

/** List of a rank's rewards. */
export const prizes = (name: string): Element =>
  list(name, 'ui://公用0组件/公用_道具_all', {
    grow: 1,
    height: 112,
    layout: 'row',
    gap: 14,
    padding: [4, 4, 0, 2],
  });

const metals = ['#FFD671', '#DCE8EE', '#F2B07A'];

const end = { right: 6, centre: 'y', width: 124, height: 96, untouchable: true } as const;

/** Decoration at the end of a row without a medal. */
export const clouds = (on: ShownOn, { dark = false } = {}): Element =>
  picture('contest/cloud', { ...end, color: dark ? '#F6D585' : '#9C8052', alpha: dark ? 0.14 : 0.2, on });

/**
 * Decoration at the end of a row: a tripod in gold, silver or bronze for the first three ranks, clouds for others.
 *
 * @param pages - pages of 排名 for the first, second and third rank and for all others
 */
export function honour(pages: readonly [string, string, string, string], { dark = false } = {}): Element[] {
  const [first, second, third, others] = pages;
  return [
    picture('contest/honour', {
      ...end,
      color: metals[0],
      on: { 排名: [first, second, third] },
      when: { 排名: { [second]: { color: metals[1] }, [third]: { color: metals[2] } } },
    }),
    clouds({ 排名: others }, { dark }),
  ];
}
