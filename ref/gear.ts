import type { Tables } from '#app/ref/ref-rows';
import { ploySkillId } from './shared/companion-skills';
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

  catillaQualityRef: numbers(4, 6).map(refId => ({ refId, intensify: 10 * refId, refine: refId - 3 })),
  catillaRef: [
    {
      refId: 2400001,
      name: '调兵虎符',
      icon: '虎符_调兵',
      quality: 4,
      baseEffect: [{ type: 3, incValue: 300 }],
    },
    {
      refId: 2400002,
      name: '镇国虎符',
      icon: '虎符_镇国',
      quality: 6,
      baseEffect: [{ type: 2, incValue: 6000 }],
    },
  ],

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

  skyBookPloyRef: [
    {
      refId: 2200001,
      name: '火烧连营',
      icon: '奇策_火',
      battleIcon: '战法_火',
      quality: 5,
      skill: skillIds(ploySkillId(2200001)).map(id => [id]),
    },
    {
      refId: 2200002,
      name: '空城计',
      icon: '奇策_盾',
      battleIcon: '战法_盾',
      quality: 4,
      skill: skillIds(ploySkillId(2200002)).map(id => [id]),
    },
  ],
} satisfies Tables;
