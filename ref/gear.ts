/*
 * Defines two weapons whose skills are looked up from a hero's active skill through `activeId` and
 * `skillIds`, so the weapon rows hold no skill ids of their own.
 */
import type { Tables } from '#app/ref/ref-rows';
import { activeId, skillIds } from './shared/hero-skills';

/** Weapons have the skills of these heroes, one for each star. */
const skillsLike = {
  关羽: skillIds(activeId(800205)),
  吕布: skillIds(activeId(800502)),
};

export default {
  immortalsRef: [
    {
      refId: 2900001,
      name: '青龙偃月刀',
      icon: '神兵_刀',
      desc: '专属:关羽',
      quality: 6,
      skill: skillsLike.关羽,
    },
    {
      refId: 2900002,
      name: '方天画戟',
      icon: '神兵_枪',
      desc: '专属:吕布',
      quality: 6,
      skill: skillsLike.吕布,
    },
  ],
} satisfies Tables;
