import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { CmdClientAppendDataModelEnum } from '#app/generated/enums';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { RequestGuideBattle, RequestGuideSave } from '#app/generated/requests';
import { frames } from '#platform/time/time';

/** The step of a section that is done. */
const finished = -1;

/** How far the player has come in the guide, and the battle that it begins with. */
export class ModelGuide extends ModelBehavior {
  declare static readonly instance: ModelGuide;

  /** The two parts of the opening battle, in the order in which they are played. */
  readonly tlBattleReportId: readonly number[] = [33000001, 33000002];
  readonly tmBattleReport = new Map<number, CmdBattleReportVO>();

  /** What the server has agreed to, by section. */
  private readonly tempMap = new Map<number, number>();
  /** When parts of the guide that come again and again came last, on the frame clock. */
  private readonly _tmdelayTime = new Map<string, number>();

  /** Whoever plays next has a guide of his own. */
  override async exit(): Promise<void> {
    await super.exit();
    this.tempMap.clear();
    this._tmdelayTime.clear();
  }

  // ---- The sections

  getIsFinish(sectionId: number): boolean {
    const section = DI.Ref.RefMgrguideSectionRef.getRef('id', sectionId);
    return !section?.noSaveGuild && this.savedStep(sectionId) === finished;
  }

  setIsFinish(sectionId: number, stepId = finished): void {
    this.tempMap.set(sectionId, stepId);
  }

  /** The place of the step with which a section begins; -1 when it is done. */
  savedStep(sectionId: number): number {
    const saved = DI.CacheMgr.getCmdGuideVO(sectionId)?.stepId ?? 0;
    return saved === finished ? saved : (this.tempMap.get(sectionId) ?? saved);
  }

  /** Gives whether the server keeps it. */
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

  // ---- What comes again and again

  saveLoopGuideTimeByKey(loopKey: string): void {
    this._tmdelayTime.set(loopKey, frames.now);
  }

  /** In milliseconds; endless as long as it hasn't come. */
  timeSinceLoop(loopKey: string): number {
    return frames.now - (this._tmdelayTime.get(loopKey) ?? Number.NEGATIVE_INFINITY);
  }

  // ---- The opening battle

  /** Fetches what is missing of it. */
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
