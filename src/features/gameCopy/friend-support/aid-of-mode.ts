import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { FriendSupportType } from '#app/enum/friend-support';
import type { AidList } from '#app/game/hero/teams/friend-aid';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import type { Int64 } from '#framework/proto/int64';
import type { AnyView } from '#framework/ui/ui-base';
import type { UIObject } from '#platform/ui/ui-object';

/** Requests and settings of one mode in which friends lend each other heroes. */
interface Aid {
  /** Requests a list. The answer is dispatched as `MUTUALAID_FRIEND_INFO`. */
  ask(list: AidList): unknown;
  hire(playerId: Int64, heroId: Int64): unknown;
  lend(heroId: Int64): Promise<void>;
  /** Maximum power of friends' heroes, in permille of the player's strongest hero. */
  ratio(): number;
  /** Badge that is lit while the player can still lend a hero. `part` is the key of one of its parts. */
  badge?: { type: RedDotType; part?: number };
}

const aids: Readonly<Record<FriendSupportType, Aid>> = {
  [FriendSupportType.EXPEDITION]: {
    ask: list => DI.ModelMgr.ModelGameCopyExpedition.cmdExpeditionMySupportReqMsg(true, list),
    hire: (playerId, heroId) =>
      DI.ModelMgr.ModelGameCopyExpedition.cmdExpeditionSelectSupportReqMsg(playerId, heroId),
    lend: heroId => DI.ModelMgr.ModelGameCopyExpedition.cmdExpeditionSupportReqMsg(heroId),
    ratio: () => DI.Ref.setting('expeditionConfigRef', 'selecterRatio'),
    badge: { type: RedDotType.RDGameCopyExpeditionAll, part: 3 },
  },
  [FriendSupportType.ENDLESS_TRIL]: {
    ask: list => DI.ModelMgr.ModelGameCopyEndlessTrial.cmdEndlessTrialSupportListReqMsg(true, list),
    hire: (playerId, heroId) =>
      DI.ModelMgr.ModelGameCopyEndlessTrial.cmdEndlessTrialSelectSupportReqMsg(playerId, heroId),
    lend: heroId => DI.ModelMgr.ModelGameCopyEndlessTrial.cmdEndlessTrialSupportReqMsg(heroId),
    ratio: () => DI.Ref.setting('endlessTrialConfigRef', 'selecterRatio'),
    badge: { type: RedDotType.RDGameCopyEndlessTrialSupprotFriend },
  },
  [FriendSupportType.EPIC]: {
    ask: list => DI.ModelMgr.ModelExpediton.CmdEpicSupportListReqMsg(true, list),
    hire: (playerId, heroId) => DI.ModelMgr.ModelExpediton.CmdEpicSupportSelectReqMsg(playerId, heroId),
    lend: heroId => DI.ModelMgr.ModelExpediton.CmdEpicSupportDispatchReqMsg(heroId),
    ratio: () => DI.Ref.setting('epicConfigRef', 'friendTopRatio'),
  },
  [FriendSupportType.MINE]: {
    ask: list => DI.ModelMgr.ModelMine.CmdMineSupportListReqMsg(true, list),
    hire: (playerId, heroId) => DI.ModelMgr.ModelMine.CmdMineSupportSelectReqMsg(playerId, heroId),
    lend: heroId => DI.ModelMgr.ModelMine.CmdMineSupportDispatchReqMsg(heroId),
    ratio: () => DI.Ref.RefMgrfightRef.getRef('type', enumBattleType.mine_Def)?.maxPowerRatio ?? 0,
  },
};

export function aidOf(type: FriendSupportType): Aid {
  return aids[type];
}

/** Shows a badge on a button while the player can still lend a hero in a mode. */
export function showLendingBadge(view: AnyView, key: UIObject, mode: FriendSupportType): void {
  const { badge } = aidOf(mode);
  if (!badge) return;
  watchBadges(view, [badge.type], () => {
    const all = DI.ModelMgr.ModelRedDot.getRD(badge.type);
    const own = badge.part === undefined ? all : all?.getRDSubByKey(badge.part);
    key.setSelectedPage('红点', !!own?.getIsActive());
  });
}
