import { type Element, part, shape } from '#design';
import type { SkinName } from '#platform/look/skin';

const camps = {
  魏: { skin: 'campWei' },
  蜀: { skin: 'campShu' },
  吴: { skin: 'campWu' },
  神: { skin: 'campShen' },
  魔: { skin: 'campMo' },
  魂: { skin: 'campHun' },
} as const satisfies Record<string, { skin: SkinName }>;

const names = Object.keys(camps);

/** The controller of a camp's seal: its pages follow the numbers of the camps, 0 for none. */
export const campPages = { 阵容: ['无', ...names] };

/** The seal of the camp on whose page its component stands. */
export const seal = (place: object): Element =>
  shape('campWei', { ...place, on: { 阵容: names }, when: { 阵容: camps } });

export const campSeal = (size: number, place: object): Element =>
  part('com_type', { width: size, height: size, ...place, pages: campPages }, [seal({})]);
