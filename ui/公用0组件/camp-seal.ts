import { type Element, part, shape } from '#design';
import type { SkinName } from '#platform/look/skin';

/** Seals of the camps in the order of their ids. 全 stands for all camps. 魂 is only used by some features. */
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

/** Changes a seal's skin on the pages of a controller with camps. */
export const inCamp = (camps: readonly (keyof typeof campSeals)[] = names) =>
  Object.fromEntries(camps.map(camp => [camp, { skin: campSeals[camp] }]));

/** Controller of a camp. The index of a page is the camp's id, 0 for none. */
export const campPages = { 阵容: ['无', ...names] };

/** Seal that follows the controller 阵容. */
export const seal = (place: object): Element =>
  shape('campWei', { ...place, on: { 阵容: names }, when: { 阵容: inCamp() } });

export const campSeal = (size: number, place: object): Element =>
  part('com_type', { width: size, height: size, ...place, pages: campPages }, [seal({})]);
