import { DI } from '#app/controller/di';
import { ResourceMgr } from '#engine/resource-mgr';

/** The address of a hero's large portrait, in the skin that he wears. For that it needs the table `skinRef`. */
export function largePortrait(monsterRefId = 0, skinRefId = 0): string {
  const { RefMgrmonsterRef, RefMgrskinRef } = DI.Ref;
  const skin = skinRefId ? RefMgrskinRef.getRef('refId', skinRefId) : undefined;
  return ResourceMgr.handlePath(
    skin?.bustUrl ?? RefMgrmonsterRef.getRef('refId', monsterRefId)?.cardUrl ?? '',
  );
}
