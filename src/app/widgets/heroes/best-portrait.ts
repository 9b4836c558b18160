import { DI } from '#app/controller/di';
import { ResourceMgr } from '#engine/resource-mgr';

interface Hero {
  monsterRefId: number;
  star: number;
  level: number;
}

/** Returns the URL of the half-length portrait of the player's best hero. */
export function bestPortrait(heroes: readonly Hero[]): string {
  const [best] = heroes.toSorted((a, b) => b.star - a.star || b.level - a.level);
  const { bustUrl = '' } = DI.Ref.RefMgrmonsterRef.getRef('refId', best?.monsterRefId ?? 0) ?? {};
  return ResourceMgr.handlePath(bustUrl);
}
