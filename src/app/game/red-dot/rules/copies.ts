/*
 * Builds a tree of badges for the game copies: the top one refers to groups, and a group such as
 * the endless trial refers to server records and tasks.
 */
import { CmdRedPointType } from '../../../generated/enums';
import { TaskShowType } from '../../enum/task';
import { anyOf, type BadgeRules, fromServer, fromTasks, perKey } from '../badge-rules';
import type { RulesIn } from '../known-rules';

/** The challenges themselves, their boxes, and the help of friends. */
const expeditionParts = [1, 2, 3];

/**
 * The two `commontrail_endless` badges differ just in the sub type, for which `RDBaseCmd` uses 0
 * when it's left out. The expedition parts serve both as keys and as sub types, so part 2 asks for
 * (`commontrail_expedition`, 2); changing a number in the list changes which record is read.
 */
const rules = {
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
export default rules;

declare module '../known-rules' {
  interface KnownRules extends RulesIn<typeof rules> {}
}
