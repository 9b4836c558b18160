/*
 * Combines two rewards that the server reports with five upgrade checks on the pet model under one
 * parent, and adds a separate badge from the wife model.
 */
import { DI } from '../../../controller/di';
import { CmdRedPointType } from '../../../generated/enums';
import { anyOf, type BadgeRules, counted, fromServer } from '../badge-rules';
import type { RulesIn } from '../known-rules';

/**
 * `RDWife` isn't a child of `RDPetMagicAll`, so it doesn't light that parent. A new pet badge
 * needs both an entry of its own and its name in the list of the parent.
 */
const rules = {
  RDPetMagicAll: anyOf(
    'RDPetNormalReward',
    'RDPetLevelUp',
    'RDPetSkillLevelUp',
    'RDPetRefineLevelUp',
    'RDPetMagicReward',
    'RDPetSoul',
    'RDPetMagicLevelUp',
  ),
  RDPetNormalReward: fromServer(CmdRedPointType.magicCube_reward),
  RDPetMagicReward: fromServer(CmdRedPointType.magicCube_illusion_reward),
  RDPetLevelUp: counted(() => DI.ModelMgr.ModelPet.getLevelUp()),
  RDPetSkillLevelUp: counted(() => DI.ModelMgr.ModelPet.getSkillLevelUp()),
  RDPetRefineLevelUp: counted(() => DI.ModelMgr.ModelPet.getRefineLevelUp()),
  RDPetSoul: counted(() => DI.ModelMgr.ModelPet.getSoulLvUp()),
  RDPetMagicLevelUp: counted(() => DI.ModelMgr.ModelPet.getMagicLevelUp()),

  RDWife: counted(() => DI.ModelMgr.ModelWife.checkShowRP()),
} satisfies BadgeRules;
export default rules;

declare module '../known-rules' {
  interface KnownRules extends RulesIn<typeof rules> {}
}
