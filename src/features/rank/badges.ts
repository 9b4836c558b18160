/*
 * Gives each ranking that has a reward table its own red dot, driven by the server's `rank_reward`
 * reminder for it.
 */
import { DI } from '#app/controller/di';
import { type BadgeRules, fromServer, perKey } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDRankAll: perKey(
    () => DI.ModelMgr.ModelRank.getTlRankTypeHasRewardInRef(),
    'RDRankReward',
    ranking => fromServer(CmdRedPointType.rank_reward, ranking),
  ),
} satisfies BadgeRules;
