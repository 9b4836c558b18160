import { DI } from '#app/controller/di';
import { CmdStatisticsObjType } from '#app/generated/enums';
import type { CmdBattleInfo, CmdStatistics } from '#app/generated/messages';

/**
 * An entry of the statistics: a hero, goods such as a beauty or a ploy, or a divine beast, which only has a picture.
 */
interface CountedUnit {
  name: string;
  heroRefId?: number;
  goodsRefId?: number;
  picture?: string;
}

/** Finds the unit that an entry of the statistics belongs to. */
export function findUnit(side: CmdBattleInfo, { type, id, refId }: CmdStatistics): CountedUnit {
  const { RefMgrmonsterRef, RefMgrmaidRef, RefMgrmagicCubeRef, RefMgrskyBookPloyRef } = DI.Ref;
  const isMeant = (unit: { id: number }): boolean => unit.id === id;
  switch (type) {
    case CmdStatisticsObjType.MagicCube: {
      const beast = RefMgrmagicCubeRef.getRef('refId', refId);
      return { name: beast?.name ?? '', picture: beast?.sqicon };
    }
    case CmdStatisticsObjType.Maid: {
      const goodsRefId = side.maidInfo.find(isMeant)?.refId;
      return { name: RefMgrmaidRef.getRef('refId', goodsRefId)?.name ?? '', goodsRefId };
    }
    case CmdStatisticsObjType.Skybook: {
      const goodsRefId = side.skyBookInfo?.ploy.find(isMeant)?.refId;
      return { name: RefMgrskyBookPloyRef.getRef('refId', goodsRefId)?.name ?? '', goodsRefId };
    }
    default: {
      const heroRefId = side.monsterInfo.find(isMeant)?.monsterRefId;
      return { name: RefMgrmonsterRef.getRef('refId', heroRefId)?.name ?? '', heroRefId };
    }
  }
}
