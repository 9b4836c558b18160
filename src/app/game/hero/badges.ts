/*
 * Declares how the red dots of the hero screens get their numbers. Rules made with `anyOf` name
 * other badges, so the tree runs from `RDHeroAll` through the tabs down to counted rules, server
 * flags and badge objects. The counted rules for heroes look only at the main team, while the
 * saint ones ask their own model for each camp.
 */
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { anyOf, type BadgeRules, counted, fromServer, perKey } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';
import { RDHeroTabHeroIcon } from './hub/rd-hero-tab-hero-icon';
import { RDHeroSkin } from './skins/rd-hero-skin';

/**
 * Not a camp of its own: `numberOfCamp` skips the camp check for this key.
 */
const allCamps = 0;
const camps = [allCamps, 1, 2, 3, 4, 5, 6];
const campsWithSaint = [1, 2, 3, 4, 5];

/** Returns the badge number of the first hero of this camp in the main team who has one. */
function numberOfCamp(camp: number): number {
  const { ModelHero } = DI.ModelMgr;
  for (const { monsterUniqueId } of ModelHero.getBattleInfosByType(FormationType.main)) {
    const hero = ModelHero.getCmdHeroByUid(monsterUniqueId);
    // An id without a hero record makes this falsy, so that member adds nothing.
    const counts = hero && (camp === allCamps || ModelHero.getCampById(hero.monsterRefId) === camp);
    const number = counts ? ModelHero.getRDHeroIcon(hero).num : 0;
    // The numbers aren't added up: members with 0, 2 and 1 give 2.
    if (number > 0) return number;
  }
  return 0;
}

/** Returns whether a hero of the main team can learn another book of war. */
function canSomebodyLearn(): boolean {
  const { ModelHero } = DI.ModelMgr;
  return ModelHero.getBattleInfosByType(FormationType.main).some(({ monsterUniqueId }) => {
    const hero = ModelHero.getCmdHeroByUid(monsterUniqueId);
    return !!hero && ModelHero.getHeroCanLearn(hero).num > 0;
  });
}

/**
 * The strings refer to badges by name, so a renamed key has to change in every rule that lists it.
 */
export default {
  RDHeroAll: anyOf(
    'RDHeroTabHeroAll',
    'RDHeroTabBookAll',
    'RDHeroTactics',
    'RDHeroTabSaintAll',
    'RDHeroBadge',
    'RDHeroCatilla',
    'RDHeroSkin',
  ),

  RDHeroTabHeroAll: anyOf('RDHeroTabCampAll', 'RDHeroTactics', 'RDHeroCatilla'),
  RDHeroTabCampAll: perKey(
    () => camps,
    'RDHeroTabCampBtn',
    camp => counted(() => numberOfCamp(camp)),
  ),
  RDHeroTactics: counted(() => Number(canSomebodyLearn())),
  RDHeroTabHeroIcon: type => new RDHeroTabHeroIcon(type),
  RDHeroSkin: type => new RDHeroSkin(type),
  RDHeroBadge: fromServer(CmdRedPointType.badge),

  RDHeroTabBookAll: anyOf('RDBookLg'),
  RDBookLg: fromServer(CmdRedPointType.monster_has),

  RDHeroTabSaintAll: perKey(
    () => campsWithSaint,
    'RDHeroTabSaintBtn',
    camp => counted(() => DI.ModelMgr.ModelSaintLevel.getRDSaintByCamp(camp)),
  ),
} satisfies BadgeRules;
