import { type Design, dialog, type Element, icon, list, part, shape } from '#design';
import { constellations } from '../../星辰命格/night-sky';
import { bookHue } from '../../武将/book-hue';
import { fateHue } from '../../武将/fate-sky';
import { talentHue } from '../../武将/talent-hue';
import { weaponHue } from '../../武将/weapon-hue';
import { type HeaderArt, sceneHeader } from '../scene-header';
import { forgeHue } from './forge';

const workshop: HeaderArt = {
  name: 'altar/workshop',
  fire: 'altar/workshop-fire',
  top: -388,
  width: 620,
  height: 654,
};

const studyHue = 222;
const desk: HeaderArt = { name: 'offer/tasks', top: -250, left: -402, width: 1008, height: 420 };

interface Theme {
  hue: number;
  art: HeaderArt;
  /** Elements in front of the picture. */
  highlight?: readonly Element[];
}

/** Hue and header picture of the windows for each kind of gear. */
const themes = {
  books: { hue: bookHue, art: desk },
  weapons: { hue: weaponHue, art: workshop },
  refining: { hue: forgeHue, art: workshop },
  workshop: { hue: 24, art: workshop },
  talents: { hue: talentHue, art: { name: 'forge/fall', top: -190, width: 720, height: 760 } },
  tallies: { hue: 34, art: { name: 'hall/sage', top: -270, width: 720, height: 760 } },
  viceGenerals: { hue: 92, art: { name: 'hall/encampment', top: -420, width: 720, height: 640 } },
  ornaments: { hue: 172, art: { name: 'hall/jeweller', top: -203, width: 620, height: 482 } },
  stratagems: {
    hue: studyHue,
    art: { sky: 'starSky', name: 'altar/sky-book', top: -158, width: 700, height: 516 },
  },
  study: { hue: studyHue, art: desk },
  observatory: { hue: studyHue, art: { name: 'altar/star', top: -130, width: 720, height: 760 } },
  runes: { hue: 232, art: { name: 'forge/rune', top: -40, width: 230, height: 230, sky: 'starSky' } },
  fate: { hue: fateHue, art: constellations },
  gems: {
    hue: 282,
    art: { name: 'forge/crystal-cave', top: -586, width: 620, height: 947 },
    highlight: [
      shape('halo', { centre: 'both', width: 300, height: 300 }),
      icon('宝石', { centre: 'both', size: 132 }),
    ],
  },
  bonds: { hue: 345, art: { name: 'days/peach-garden', top: -120, width: 720, height: 300 } },
} satisfies Record<string, Theme>;

export type ThemeName = keyof typeof themes;

/** Options of a dialog. `theme` sets its hue and adds a header picture. */
type GearDialogOptions = Parameters<typeof dialog>[1] & { theme?: ThemeName };

/** A dialog with a dark background, since the colours of qualities and costs are hard to read on light ones. */
export const gearDialog = (
  title: string | Element,
  { gap = 14, padding = [20, 28, 22, 28], theme: name, ...more }: GearDialogOptions,
  children: readonly Element[],
): Design => {
  const theme: Theme | undefined = name && themes[name];
  return dialog(title, { skin: 'velvet', width: 672, gap, padding, hue: theme?.hue, ...more }, [
    theme && sceneHeader({ height: 140, art: theme.art, within: theme.highlight }),
    ...children,
  ]);
};

/** Small tabs above a list. Code finds the list of tabs as `com_tab.list_tab`. */
export const gearTabs = (name = 'com_tab', inner = 'list_tab', count?: 5): Element =>
  part(name, { height: 60 }, [tabList(inner, { left: 0, right: 0, top: 0, bottom: 0 }, count)]);

/** @param count - 5 for narrower tabs, so that five fit */
export const tabList = (name: string, place: object = {}, count?: 5): Element =>
  list(name, `ui://武将/组件_武将_穿戴_标签${count ?? ''}`, {
    height: 60,
    layout: 'row',
    gap: 8,
    padding: [3, 2, 3, 2],
    ...place,
  });

/** Tabs for the camps. */
export const campTabs = (name: string): Element =>
  list(name, 'ui://武将/组件_武将_穿戴_阵营', {
    height: 60,
    layout: 'row',
    align: 'centre',
    gap: 8,
    padding: [3, 2, 3, 2],
  });
