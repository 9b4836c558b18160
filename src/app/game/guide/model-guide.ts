import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { CmdClientAppendDataModelEnum } from '#app/generated/enums';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { RequestGuideBattle, RequestGuideSave } from '#app/generated/requests';
import { frames } from '#platform/time/time';

/** Step id that marks a finished section. */
const finished = -1;

/** Model of the guide: saved steps, and the reports of the opening battle. */
export class ModelGuide extends ModelBehavior {
  declare static readonly instance: ModelGuide;

  /** Stages of the two parts of the opening battle, in order. */
  readonly tlBattleReportId: readonly number[] = [33000001, 33000002];
  readonly tmBattleReport = new Map<number, CmdBattleReportVO>();

  /** Steps by section id, saved since the login. */
  private readonly tempMap = new Map<number, number>();
  /** Time of the last `saveLoopTime` for each key, on the frame clock. */
  private readonly _tmdelayTime = new Map<string, number>();

  /** Resets the state for the next player who logs in. */
  override async exit(): Promise<void> {
    await super.exit();
    this.tempMap.clear();
    this._tmdelayTime.clear();
  }

  // ---- Saved steps

  getIsFinish(sectionId: number): boolean {
    const section = DI.Ref.RefMgrguideSectionRef.getRef('id', sectionId);
    return !section?.noSaveGuild && this.savedStep(sectionId) === finished;
  }

  setIsFinish(sectionId: number, stepId = finished): void {
    this.tempMap.set(sectionId, stepId);
  }

  /** Index of the step with which a section continues. -1 if it is finished. */
  savedStep(sectionId: number): number {
    const saved = DI.CacheMgr.getCmdGuideVO(sectionId)?.stepId ?? 0;
    return saved === finished ? saved : (this.tempMap.get(sectionId) ?? saved);
  }

  /** Saves a step on the server. Returns false if that fails. */
  async saveGuide(sectionId: number, stepId: number): Promise<boolean> {
    const time = DI.ModelMgr.ModelTime.serverTime;
    const tlCmdGuide = [{ sectionId, stepId, time }];
    const appendData = DI.Net.protoMgr.encodeDataByName('CmdGuideList', { tlCmdGuide });
    if (!appendData) return false;
    const cmdClientAppendDataModelEnum = CmdClientAppendDataModelEnum.CmdGuideList;
    const tlCmdClientAppendDataModel = [{ cmdClientAppendDataModelEnum, appendData }];
    if (!(await DI.Net.send(new RequestGuideSave(), { tlCmdClientAppendDataModel }))) return false;
    this.setIsFinish(sectionId, stepId);
    this.log('保存引导:', sectionId, ' stepRefId:', stepId);
    return true;
  }

  // ---- Times of repeated hints

  saveLoopGuideTimeByKey(loopKey: string): void {
    this._tmdelayTime.set(loopKey, frames.now);
  }

  /** Milliseconds since the last `saveLoopTime` with this key. Infinite before the first. */
  timeSinceLoop(loopKey: string): number {
    return frames.now - (this._tmdelayTime.get(loopKey) ?? Number.NEGATIVE_INFINITY);
  }

  // ---- Opening battle

  /** Loads the missing reports of the opening battle. */
  async requestCmdGuideBattle(): Promise<void> {
    for (const stagetRefId of this.tlBattleReportId) {
      if (this.tmBattleReport.has(stagetRefId)) continue;
      const answer = await DI.Net.send(new RequestGuideBattle({ stagetRefId }));
      if (answer?.report) this.tmBattleReport.set(stagetRefId, answer.report);
    }
  }

  isGuideBattleReportReady(): boolean {
    return this.tlBattleReportId.every(id => this.tmBattleReport.has(id));
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelGuide: ModelGuide;
  }
}
