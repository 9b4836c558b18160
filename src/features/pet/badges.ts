/*
 * Defines when the red dots of the beasts light up. The two reward dots follow the server, while
 * the others are worked out on the client from the readiness that `ModelPet` reports.
 * `RDPetMagicAll` sums up the rest, so a new dot must also be added to its list to show there.
 */
import { DI } from '#app/controller/di';
import { anyOf, type BadgeRules, counted, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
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
} satisfies BadgeRules;
