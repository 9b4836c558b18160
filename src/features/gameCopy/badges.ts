import { TaskShowType } from '#app/enum/task';
import { anyOf, type BadgeRules, fromServer, fromTasks, perKey } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

/** The challenges themselves, their boxes, and the help of friends. */
const expeditionParts = [1, 2, 3];

export default {
  RDGameCopyAll: anyOf(
    'RDGameCopyGodWarAll',
    'RDGameCopyExpeditionAll',
    'RDGameCopyEndlessTrialAll',
    'RDGameCopyDailyInstanceAll',
  ),
  RDGameCopyEndlessTrialAll: anyOf(
    'RDGameCopyEndlessTrial',
    'RDGameCopyEndlessTrialSupprotFriend',
    'RDTaskBountyGodHero',
  ),
  RDGameCopyEndlessTrial: fromServer(CmdRedPointType.commontrail_endless),
  RDGameCopyEndlessTrialSupprotFriend: fromServer(CmdRedPointType.commontrail_endless, 1),
  RDTaskBountyGodHero: fromTasks(TaskShowType.GoldHero),
  RDGameCopyExpeditionAll: perKey(
    () => expeditionParts,
    'RDGameCopyExpeditionSub',
    part => fromServer(CmdRedPointType.commontrail_expedition, part),
  ),
  RDGameCopyGodWarAll: fromServer(CmdRedPointType.commontrail_godwar),
} satisfies BadgeRules;
