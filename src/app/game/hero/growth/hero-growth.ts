/*
 * Puts the separate growth checks on one behaviour and combines some of them into a hero's badge
 * number. The fields hold imported functions, so callers reach level, star, gear and smelting
 * answers through a single object. `getRDHeroIcon` calls the same imports directly rather than
 * through the fields, so replacing a field on an instance doesn't change the badge. Nothing is
 * stored here: each answer is worked out again from the hero, the player's data and the reference
 * tables.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdMonsterVO } from '#app/generated/messages';
import { lockText, unlocks } from '../gear/unlocks';
import { RDHeroSkin } from '../skins/rd-hero-skin';
import { isInTeam } from '../teams/team-membership';
import { getHeroCanLearn, getHeroCanTalent } from './books-and-talents';
import { getMonsterPro4, getSkillChange } from './compare-heroes';
import {
  getHeroCanEquip,
  getHeroCanEquipByType,
  getHeroCanRune,
  getHeroCanRuneByType,
  getHeroDecorationCanPutOn,
  getHeroDecorationCanPutOnBuType,
  getHeroGemCanPutOn,
  getHeroGemCanUnlockOrUp,
  isOpenDecoration,
} from './gear-readiness';
import { getHeroCanLvUp, getHeroCanRankOrLvUp, getHeroCanRankUp } from './levels-and-ranks';
import { notReady, type Readiness } from './readiness';
import {
  getEquipeRefineLv,
  getEquipRefineBaseEffect,
  getEquipRefineTlExtraEffect,
  getEquipRefineTlExtraEffectTemp,
  getRefineItemByType,
} from './refining';
import {
  getEquipeCastingLv,
  getHeroCanSmelt,
  getHeroCanSmeltByType,
  getHeroCanSmeltCostFlag,
  getHeroCanSmeltEquipFlag,
  getHeroCanSmeltMonsterFlag,
} from './smelt-readiness';
import {
  canStarUp,
  getChooseSmeltResHeros,
  getChooseUpStarResHeros,
  getHeroCanStarUp,
  getHeroCanStarUpMainStuff,
  getHeroCanStarUpStuff,
} from './star-up-material';

/**
 * What can be done for a hero. Most methods return the number of possible actions, or 0 with the reason:
 *
 * ```ts
 * const { num, tip } = DI.ModelMgr.ModelHero.getHeroCanLvUp(hero);
 * ```
 */
export class HeroGrowth extends ModelBehavior {
  // ---- Levels, ranks, books and talents
  readonly getHeroCanLvUp = getHeroCanLvUp;
  /**
   * Tests the level limit of the hero's star before the rank limit, so a hero at both is told
   * about the level.
   */
  readonly getHeroCanRankUp = getHeroCanRankUp;
  /**
   * Tries a level first and a rank only if that fails. If both fail, the tip is the one about the
   * level.
   */
  readonly getHeroCanRankOrLvUp = getHeroCanRankOrLvUp;
  readonly getHeroCanLearn = getHeroCanLearn;
  readonly getHeroCanTalent = getHeroCanTalent;

  // ---- Stars, and the heroes they cost
  readonly canStarUp = canStarUp;
  /**
   * `num` is the number of heroes consumed, not 1: a star that takes three heroes answers 3. Each
   * hero fills one slot at most.
   */
  readonly getHeroCanStarUp = getHeroCanStarUp;
  readonly getHeroCanStarUpMainStuff = getHeroCanStarUpMainStuff;
  /**
   * Looks at one slot alone, so the same hero can count for several slots. Even if each slot is
   * ready by itself, `getHeroCanStarUp` may still answer 0.
   */
  readonly getHeroCanStarUpStuff = getHeroCanStarUpStuff;
  readonly getChooseUpStarResHeros = getChooseUpStarResHeros;
  readonly getChooseSmeltResHeros = getChooseSmeltResHeros;

  // ---- Gear
  readonly getHeroCanEquip = getHeroCanEquip;
  readonly getHeroCanEquipByType = getHeroCanEquipByType;
  readonly isOpenDecoration = isOpenDecoration;
  readonly getHeroDecorationCanPutOn = getHeroDecorationCanPutOn;
  readonly getHeroDecorationCanPutOnBuType = getHeroDecorationCanPutOnBuType;
  readonly getHeroGemCanUnlockOrUp = getHeroGemCanUnlockOrUp;
  readonly getHeroGemCanPutOn = getHeroGemCanPutOn;
  readonly getHeroCanRune = getHeroCanRune;
  readonly getHeroCanRuneByType = getHeroCanRuneByType;

  // ---- Smelting and refining
  readonly getEquipeCastingLv = getEquipeCastingLv;
  readonly getHeroCanSmelt = getHeroCanSmelt;
  readonly getHeroCanSmeltByType = getHeroCanSmeltByType;
  readonly getHeroCanSmeltEquipFlag = getHeroCanSmeltEquipFlag;
  readonly getHeroCanSmeltMonsterFlag = getHeroCanSmeltMonsterFlag;
  readonly getHeroCanSmeltCostFlag = getHeroCanSmeltCostFlag;
  readonly getEquipeRefineLv = getEquipeRefineLv;
  readonly getEquipRefineBaseEffect = getEquipRefineBaseEffect;
  readonly getEquipRefineTlExtraEffect = getEquipRefineTlExtraEffect;
  readonly getEquipRefineTlExtraEffectTemp = getEquipRefineTlExtraEffectTemp;
  /**
   * Options count from 1, so option 0 finds no item and gives an empty list.
   */
  readonly getRefineItemByType = getRefineItemByType;

  // ---- Comparison with another state
  readonly getMonsterPro4 = getMonsterPro4;
  readonly getSkillChange = getSkillChange;

  /** Returns the badge number of a hero. Only heroes of the main team have badges. */
  getRDHeroIcon(hero: CmdMonsterVO): Readiness {
    const { ModelHero, ModelRedDot } = DI.ModelMgr;
    const mainTeam = ModelHero.getBattleInfosByType(FormationType.main);
    // Leaves before the checks below, so heroes outside the main team cost only this lookup.
    if (!isInTeam(hero.monsterUniqueId, mainTeam)) return notReady();
    // The order decides the tip: the last entry with 0 supplies it. A star-up that lacks only
    // heroes has an empty tip, which then hides the reasons of the entries before it.
    const answers: readonly Readiness[] = [
      getHeroCanLearn(hero),
      getHeroCanTalent(hero),
      getHeroCanSmelt(hero),
      getHeroCanRankOrLvUp(hero),
      getHeroCanStarUp(hero),
    ];
    // Each entry adds 1 at most, however many pieces fit. The two gem checks share an entry, and
    // the second runs only if the first fails.
    const gear = [
      getHeroGemCanUnlockOrUp(hero) || getHeroGemCanPutOn(hero),
      getHeroDecorationCanPutOn(hero),
      getHeroCanRune(hero).num > 0,
      getHeroCanEquip(hero).num > 0,
    ];
    // Without a skin red dot the count is 0, which keeps the sum below a number.
    const skins = ModelRedDot.getRD(RedDotType.RDHeroSkin, RDHeroSkin)?.getNumByRefId(hero.monsterRefId) ?? 0;
    // Adds the full numbers, not one per check: five possible levels and a star-up with three
    // heroes give 8.
    const growth = answers.reduce((sum, { num }) => sum + num, 0);
    return {
      num: growth + gear.filter(Boolean).length + skins,
      tip: answers.findLast(({ num }) => !num)?.tip ?? '',
    };
  }

  /** Returns whether hero badges are unlocked for the player and for this hero, and whether the hero wears one. */
  heroBagdeOpenCheck(hero: CmdMonsterVO): {
    funcOpen: boolean;
    isShow: boolean;
    unLockStart: boolean;
    tips: string;
  } {
    const { star, functionId } = unlocks.badge();
    const funcOpen = !lockText(hero, { functionId });
    // Includes `funcOpen`, so a hero with enough stars still counts as locked while the function
    // is closed.
    const unLockStart = funcOpen && hero.star >= star;
    // Stays empty while the function is closed too; only a lack of stars gives a text.
    const tips = funcOpen && !unLockStart ? '武将九星开启徽章!' : '';
    return { funcOpen, isShow: unLockStart && !!hero.badge, unLockStart, tips };
  }
}
