/*
 * Builds the rows of hero skills: basic attacks, class passives and one active skill per hero.
 * Each group goes through skillRows, and joined merges the results into the tables of the default
 * export. The passives carry their own numbers, while an active skill takes its behaviour from
 * skillForms, under the form that hero.ts names for the hero. The skill lists in hero.ts refer to
 * these rows through attackId, activeId and passiveId, so the first ids on both sides have to stay
 * in step.
 */
import { AttributeType } from '#app/enum/fight';
import { HeroId } from '#app/enum/hero-id';
import type { Tables } from '#app/ref/ref-rows';
import { leaves } from './battle-buffs';
import { heroes } from './hero';
import { effects } from './shared/battle-effects';
import {
  activeId,
  arrowAttack,
  attackId,
  fighter,
  guard,
  heroSkillLevels,
  mage,
  passiveId,
  strategist,
} from './shared/hero-skills';
import { skillForms } from './shared/skill-forms';
import { attackByHand, attackFromAfar, type SkillLook } from './shared/skill-looks';
import { activeSkill, commonAttack, joined, passiveSkill, skillRows } from './shared/skill-rows';

/**
 * Basic attacks share name, icon, text and the full 100 percent of attack, and have a single
 * level. They differ in whom they can reach and how they look: the guard and fighter attacks aim
 * 'near', the others 'any'.
 */
function attack(firstId: number, aim: 'near' | 'any', look: SkillLook) {
  return skillRows({
    firstId,
    name: '普通攻击',
    icon: '技能_攻击',
    text: '对一名敌人造成N%攻击的伤害',
    percentage: 100,
    skillType: commonAttack,
    levels: 1,
    look,
    // The ratio is handed in by the caller of this function, so the damage is set by `percentage`
    // above and not here.
    effects: ratio => [{ does: 'hurt', aim, ratio }],
  });
}

/** Passive skills, three for each class. */
const passives = [
  {
    firstId: passiveId(guard, 2),
    name: '铁壁之盾',
    percentage: 8,
    text: '受到的伤害降低N%',
    raises: AttributeType.damageDel,
  },
  {
    firstId: passiveId(guard, 4),
    name: '重甲',
    percentage: 10,
    text: '防御提高N%',
    raises: AttributeType.def,
  },
  {
    firstId: passiveId(guard, 3),
    name: '久战自愈',
    percentage: 3,
    text: '每次行动前恢复N%生命',
    // A group of its own prevents other buffs from replacing it.
    effects: (ratio: number) => [
      { aim: 'self' as const, ratio, ofLife: 1 as const, ...leaves('recovering'), group: 6 },
    ],
  },
  {
    firstId: passiveId(fighter, 2),
    name: '武勇强攻',
    percentage: 10,
    text: '攻击提高N%',
    raises: AttributeType.atk,
  },
  {
    firstId: passiveId(fighter, 3),
    name: '破甲',
    percentage: 12,
    text: '物理伤害提高N%',
    raises: AttributeType.pAtkdamage,
  },
  {
    firstId: passiveId(fighter, 4),
    name: '浴血',
    percentage: 5,
    text: '吸血率提高N%',
    raises: AttributeType.absorbHp,
  },
  {
    firstId: passiveId(strategist, 2),
    name: '神机妙算雷',
    percentage: 10,
    text: '法术伤害提高N%',
    raises: AttributeType.mAtkdamage,
  },
  {
    firstId: passiveId(strategist, 3),
    name: '先发疾速',
    percentage: 6,
    text: '速度提高N%',
    raises: AttributeType.speed,
  },
  {
    firstId: passiveId(strategist, 4),
    name: '洞察',
    percentage: 6,
    text: '暴击率提高N%',
    raises: AttributeType.critRate,
  },
  {
    firstId: passiveId(mage, 2),
    name: '灵药治疗',
    percentage: 10,
    text: '治疗效果提高N%',
    raises: AttributeType.treatment,
  },
  {
    firstId: passiveId(mage, 3),
    name: '轻身闪避',
    percentage: 6,
    text: '闪避率提高N%',
    raises: AttributeType.dodgeRate,
  },
  {
    firstId: passiveId(mage, 4),
    name: '祥瑞护佑',
    percentage: 8,
    text: '生命提高N%',
    raises: AttributeType.maxHp,
  },
];

/** Effects behind heroes who share the form of their skill with others. */
const signs: { readonly [hero in HeroId]?: string } = {
  [HeroId.yueJin]: effects.pennants,
  [HeroId.daQiao]: effects.peonies,
  [HeroId.liaoHua]: effects.shell,
  [HeroId.huangYueying]: effects.cogwheel,
  [HeroId.ganNing]: effects.bells,
  [HeroId.zhugeLiang]: effects.trigrams,
  [HeroId.luBu]: effects.halberds,
  [HeroId.zhaoYun]: effects.silverSpears,
  [HeroId.zhenMi]: effects.riverWaves,
  [HeroId.zhouYu]: effects.flameRing,
};

/**
 * Gives a hero an own starting effect. Heroes with the same form share one look object, so this
 * returns a copy instead of writing to it: 赵云 and 吕布 both use 'flurry', yet one shows silver
 * spears and the other halberds.
 */
function signedLook(hero: HeroId, look: SkillLook): SkillLook {
  const sign = signs[hero];
  // The sign replaces the whole `startEff` of the form and isn't added to it. A hero without an
  // entry in `signs`, such as 周泰, gets the shared look back unchanged.
  return sign ? { ...look, startEff: [sign] } : look;
}

/**
 * The spreads come first, so the fields after them win: an active skill keeps the effects of its
 * form but takes look, id and name from the hero. Moving `...skillForms[form]` to the end could
 * undo the signed look.
 */
export default joined([
  attack(attackId(0, guard), 'near', attackByHand()),
  attack(attackId(0, fighter), 'near', attackByHand()),
  attack(arrowAttack, 'any', attackFromAfar(effects.arrow, effects.shot, 'sound_fight_arrow')),
  attack(
    attackId(0, strategist),
    'any',
    attackFromAfar(effects.fireball, effects.spell, 'sound_fight_magic'),
  ),
  attack(attackId(0, mage), 'any', attackFromAfar(effects.petal, effects.spell, 'sound_fight_magic')),
  ...passives.map(passive => skillRows({ ...passive, levels: heroSkillLevels, skillType: passiveSkill })),
  ...heroes.map(({ refId, skillName, form }) =>
    skillRows({
      ...skillForms[form],
      look: signedLook(refId, skillForms[form].look),
      firstId: activeId(refId),
      name: skillName,
      levels: heroSkillLevels,
      skillType: activeSkill,
    }),
  ),
]) satisfies Tables;
