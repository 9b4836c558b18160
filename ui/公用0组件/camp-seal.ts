import { type Element, part, shape } from '#design';
import type { SkinName } from '#platform/look/skin';

/** The camps by their numbers, and their seals. 全 is all of them, 魂 souls, whom many features don't know. */
export const campSeals = {
  全: 'campAll',
  魏: 'campWei',
  蜀: 'campShu',
  吴: 'campWu',
  神: 'campShen',
  魔: 'campMo',
  魂: 'campHun',
} as const satisfies Record<string, SkinName>;

export const campNames = Object.keys(campSeals) as (keyof typeof campSeals)[];
export const seals = Object.values(campSeals);

const [, ...names] = campNames;

/** For a seal that shows the camp on whose page it stands. */
export const inCamp = (camps: readonly (keyof typeof campSeals)[] = names) =>
  Object.fromEntries(camps.map(camp => [camp, { skin: campSeals[camp] }]));

/** The controller of a camp's seal: its pages follow the numbers of the camps, 0 for none. */
export const campPages = { 阵容: ['无', ...names] };

/** The seal of the camp on whose page its component stands. */
export const seal = (place: object): Element =>
  shape('campWei', { ...place, on: { 阵容: names }, when: { 阵容: inCamp() } });

export const campSeal = (size: number, place: object): Element =>
  part('com_type', { width: size, height: size, ...place, pages: campPages }, [seal({})]);
