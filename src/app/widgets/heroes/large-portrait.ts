import { DI } from '#app/controller/di';
import { ResourceMgr } from '#engine/resource-mgr';

/** Returns the URL of a hero's large portrait, in his skin. Load the table `skinRef` first. */
export function largePortrait(monsterRefId = 0, skinRefId = 0): string {
  const { RefMgrmonsterRef, RefMgrskinRef } = DI.Ref;
  const skin = skinRefId ? RefMgrskinRef.getRef('refId', skinRefId) : undefined;
  return ResourceMgr.handlePath(
    skin?.bustUrl ?? RefMgrmonsterRef.getRef('refId', monsterRefId)?.cardUrl ?? '',
  );
}
