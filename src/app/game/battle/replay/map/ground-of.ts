import { DI } from '#app/controller/di';
import type { enumBattleType } from '#app/enum/battle-type';
import { modeOf } from '../../battle-modes';

const usualScene = 1001;
/** `type` of backgrounds for special editions of the game. */
const editionBattle = 2;

/** Picture of a battle's background. */
export function groundOf(type: enumBattleType, stageRefId = 0): string | undefined {
  const { RefMgrscenceRef } = DI.Ref;
  const { vestCode } = DI.ModelMgr.ModelPublicData;
  const scene = modeOf(type).scene ?? (DI.Ref.getStageRefByRefId(stageRefId)?.scene || usualScene);
  const row = vestCode
    ? RefMgrscenceRef.getRef(['vestCode', 'type'], vestCode, editionBattle)
    : RefMgrscenceRef.getRef('id', scene);
  return row?.url[0];
}
