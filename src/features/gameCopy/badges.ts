/*
 * Defines where the red dots of the game copies get their state: from the server, from tasks, or
 * from other badges. RDGameCopyAll combines the four group badges. The groups for daily copies and
 * the expedition are split by key, using battle types from the tables and fixed part numbers.
 */
import { DI } from '#app/controller/di';
import { DailyInstanceType } from '#app/enum/copies';
import { TaskShowType } from '#app/enum/task';
import { anyOf, type BadgeRules, fromServer, fromTasks, perKey } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

/** Returns the battle types of the daily copies that exist in the tables. */
function dailyCopies(): number[] {
  const zones = DI.Ref.RefMgrtrialZonesRef.getRefAll();
  return Object.values(DailyInstanceType).flatMap(kind => {
    // The first zone whose name contains the kind wins, so the order of the table matters if
    // several names match. A kind without a zone adds nothing, because flatMap drops its empty
    // array.
    const zone = zones.find(({ name }) => name.includes(kind));
    return zone ? [Number.parseInt(zone.fightType, 10)] : [];
  });
}

/** Parts of the badge: the challenges, their chests, and the lending of heroes. */
const expeditionParts = [1, 2, 3];

export default {
  RDGameCopyAll: anyOf(
    'RDGameCopyGodWarAll',
    'RDGameCopyExpeditionAll',
    'RDGameCopyEndlessTrialAll',
    'RDGameCopyDailyInstanceAll',
  ),
  RDGameCopyDailyInstanceAll: perKey(dailyCopies, 'RDGameCopyDailyInstanceBtn', type =>
    fromServer(CmdRedPointType.commontrail_daily, type),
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
