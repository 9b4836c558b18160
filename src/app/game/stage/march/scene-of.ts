import { DI } from '#app/controller/di';
import { AutoBattleSceneType } from './auto-battle-scene-type';
import type { Scene } from './landscape';

/** Returns the scene in which the team marches now. Editions for app store reviews use a single scene. */
export function sceneOf(type: AutoBattleSceneType): Scene | undefined {
  const { RefMgrscenceRef } = DI.Ref;
  const { vestCode } = DI.ModelMgr.ModelPublicData;
  const stageRefId = currentStage(type);
  const rollScene = stageRefId && DI.Ref.getStageRefByRefId(stageRefId)?.rollScene;
  return (
    (vestCode ? RefMgrscenceRef.getRef(['vestCode', 'type'], vestCode, 1) : undefined) ??
    RefMgrscenceRef.getRef('id', rollScene || type)
  );
}

function currentStage(type: AutoBattleSceneType): number | undefined {
  const { ModelStage } = DI.ModelMgr;
  if (type === AutoBattleSceneType.noraml) return ModelStage.getBattleStageId();
  return type === AutoBattleSceneType.mojin ? ModelStage.currentDG_StageId : undefined;
}
