import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';

// The functions below need `guildwarStatusRef` and `serverGroupFunctionRef`, which the model of the war loads.

/** Returns the id of the server group that fights the guild war, which is the `type` of its `CmdServerGroupVO`. */
export function warGroupId(): number | undefined {
  return DI.Ref.RefMgrserverGroupFunctionRef.getRef('key', ServerGroupType.Guildwar)?.refId;
}

/** Returns the phase that a `status` of the war means: "normal", "match", "start", "end" or "reward". */
export function phaseOf(status: number | undefined): string | undefined {
  return DI.Ref.RefMgrguildwarStatusRef.getRef('refId', status)?.key;
}

/** Returns the phase of the war that the server reported last. */
export function warPhase(): string | undefined {
  return phaseOf(DI.CacheMgr.getCmdServerGroupVO(warGroupId() ?? 0)?.status);
}

/** Whether the battle is over, so that the winner is known. */
export function isDecided(status: number): boolean {
  return ['end', 'reward'].includes(phaseOf(status) ?? '');
}
