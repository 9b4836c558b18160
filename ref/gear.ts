import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';
import { activeId, skillIds } from './shared/hero-skills';

/** Weapons have the skills of these heroes, one for each star. */
const skillsLike = {
  关羽: skillIds(activeId(800205)),
  吕布: skillIds(activeId(800502)),
};

export default {
  badgeRef: [{ refId: 1700001, name: '虎贲徽章', icon: '徽章_虎贲' }],
  badgeIconRef: numbers(1, 5).map(rank => ({ refId: 1700001, rank, name: '虎贲徽章', precious: rank + 1 })),
  badgeGrowUpRef: numbers(1, 5).map(level => ({
    refId: 1700001,
    level,
    skillDesc: `攻击提高${2 * level}%`,
  })),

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
