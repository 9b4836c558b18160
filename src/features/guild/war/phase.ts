import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';

// `guildwarStatusRef` and `serverGroupFunctionRef` have to be loaded: the war's model does it.

/** The group of servers that fights the guild war: the `type` of its `CmdServerGroupVO`. */
export function warGroupId(): number | undefined {
  return DI.Ref.RefMgrserverGroupFunctionRef.getRef('key', ServerGroupType.Guildwar)?.refId;
}

/** What a `status` of the war means: "normal", "match", "start", "end" or "reward". */
export function phaseOf(status: number | undefined): string | undefined {
  return DI.Ref.RefMgrguildwarStatusRef.getRef('refId', status)?.key;
}

/** What the war is doing, as the server last said. */
export function warPhase(): string | undefined {
  return phaseOf(DI.CacheMgr.getCmdServerGroupVO(warGroupId() ?? 0)?.status);
}

/** Whether it is decided who has won. */
export function isDecided(status: number): boolean {
  return ['end', 'reward'].includes(phaseOf(status) ?? '');
}
