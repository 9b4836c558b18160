import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { GuideStepRow } from '#app/ref/rows/guide';
import { closeIfOpen } from '#app/utils/close-if-open';
import { FW } from '#framework/fw';
import { GuideDialog } from './guide-dialog';
import { GuideSectionMgr } from './guide-section-mgr';
import { GuideStart } from './opening/guide-start';
import type { TalkParams } from './script/commands';
import { guidePackage } from './script/guide-overlay';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.START_GUIDE]: [];
  }
}

/** `triggerType` of sections that never start automatically. */
const onDemand = 2;
/** Milliseconds between updates. */
const interval = 40;

/**
 * Controller of the guide, which leads new players through their first minutes and gives hints later. Its sections come
 * from tables, see `GuideSectionRow`. It runs if the login has set `debugGuide`, and after the main city has loaded.
 */
export class CtrlGuide extends CtrlBehavior {
  declare static readonly instance: CtrlGuide;

  /** Whether the main city has loaded. */
  isEnable = false;
  /** Whether the guide is turned on for this player. */
  debugGuide = false;
  /** Whether the guide has run its first update. */
  isStartUpdate = false;

  /** First screen of accounts without a role. */
  readonly guideStart = this.createUI(GuideStart);
  private readonly _guideDialog = this.createUI(GuideDialog);

  private _tlGuideSectionMgr: readonly GuideSectionMgr[] = [];
  private _guideSectionMgrOnce: GuideSectionMgr | undefined;

  override async enter(): Promise<void> {
    await super.enter();
    if (this.debugGuide) await FW.UIPackageMgr.loadByPkgNameAsync(guidePackage);
    await this.start();
  }

  override async exit(): Promise<void> {
    this.stop();
    await super.exit();
  }

  private async start(): Promise<void> {
    if (DI.ModelMgr.ModelPublicData.isTiShenServer) return;
    const { RefMgrguideSectionRef } = DI.Ref;
    await RefMgrguideSectionRef.preloadRef();
    this._tlGuideSectionMgr = RefMgrguideSectionRef.getRefAll()
      .filter(({ triggerType }) => triggerType !== onDemand)
      .sort((a, b) => a.order - b.order)
      .map(section => new GuideSectionMgr(section));
    this.isStartUpdate = false;
    this.log('引导开始');
    DI.DIEvent.dispatchEvent(DIEventType.START_GUIDE);
    this.toolSet.addTimer(interval, this.update, this);
  }

  private stop(): void {
    this.stopGuideOnce();
    this.getRunningGuideSectionMgr()?.stop();
    this._tlGuideSectionMgr = [];
  }

  /** Updates the running section, or starts the first one that is due. Only one section runs at a time. */
  private update(): void {
    if (!this.isEnable || !this.debugGuide) return;
    this.isStartUpdate = true;
    const running = this.getRunningGuideSectionMgr();
    if (DI.ModelMgr.ModelLogin.isSkipGuide) this.leave(running);
    else if (running) running.update();
    else this._tlGuideSectionMgr.some(section => section.tryToStart());
    this._guideSectionMgrOnce?.update();
  }

  /** Stops the running section and closes its dialog after the player has skipped the guide. */
  private leave(running: GuideSectionMgr | undefined): void {
    if (!running) return;
    running.stop();
    this.closePanelDialog();
  }

  // ---- State

  getRunningGuideSectionMgr(): GuideSectionMgr | undefined {
    return this._tlGuideSectionMgr.find(section => section.getIsRunning());
  }

  isGuideRunning(): boolean {
    return !!this.getRunningGuideSectionMgr();
  }

  isTheGuideRunning(sectionId: number): boolean {
    return this.getRunningGuideSectionMgr()?.getRefId() === sectionId;
  }

  /** Whether all sections for new players are finished, or the player has skipped the guide. */
  isFinishAll(): boolean {
    if (DI.ModelMgr.ModelLogin.isSkipGuide) return true;
    const sections = this._tlGuideSectionMgr.filter(({ isFirst }) => isFirst);
    return sections.length > 0 && sections.every(({ isOver }) => isOver) && !this.isGuideRunning();
  }

  /** Whether a section is running, due or still to come for new players. */
  hasMoreSections(): boolean {
    if (this.isGuideRunning()) return true;
    if (!this.debugGuide || DI.ModelMgr.ModelLogin.isSkipGuide) return false;
    return !this.isFinishAll() || this._tlGuideSectionMgr.some(({ isDue }) => isDue);
  }

  // ---- Hints and dialogs of other features

  /** Shows a hint that isn't in the tables. */
  showGuideOnce(tlRefGuideStep: readonly GuideStepRow[], id: number): void {
    this.stopGuideOnce();
    const section = {
      id,
      name: String(id),
      order: 0,
      force: 2,
      triggerType: 1,
      stepJsonName: `guideStep_${id}`,
      trigger: [],
    } as const;
    this._guideSectionMgrOnce = new GuideSectionMgr(section, tlRefGuideStep);
    this._guideSectionMgrOnce.triggerGuideSection();
  }

  stopGuideOnce(): void {
    this._guideSectionMgrOnce?.stop();
    this._guideSectionMgrOnce = undefined;
  }

  showPanelDialog(talk: TalkParams): void {
    this._guideDialog.load(talk);
  }

  closePanelDialog(): void {
    closeIfOpen(this._guideDialog);
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlGuide: CtrlGuide;
  }
}
