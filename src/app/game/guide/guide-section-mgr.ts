import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { RefRow } from '#app/ref/ref-rows';
import type { GuideStepRow } from '#app/ref/rows/guide';
import { Coroutine, type Steps } from '#framework/coroutine';
import { ScriptObject } from '#framework/script-object';
import { Condition } from './condition';
import { GuideOverlay } from './script/guide-overlay';
import { Script } from './script/script';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.GUIDE_START]: [];
    [DIEventType.GUIDE_END]: [sectionId: number];
  }
}

type GuideSection = RefRow<'guideSectionRef'>;

/** `force` of sections that are only hints. */
const hint = 2;
/** Number of starts without progress after which the section is dropped until the next login. */
const maxAttempts = 4;
/** Milliseconds between a section's end and the event `GUIDE_END`. */
const endEventDelay = 100;

/** Runs one section of the guide, from the last saved step. */
export class GuideSectionMgr extends ScriptObject {
  /** Set when the player stops following the guide. The section ends, but may start again later. */
  isQuickGuide = false;
  /** Defined while the section is running. */
  overlay!: GuideOverlay;
  /** Index of the current step. */
  stepIndex = 0;

  private cor: Coroutine | undefined;
  private step: GuideStepRow | undefined;
  private attempts = 0;
  private isSaving = false;

  /** @param givenSteps - replaces the steps of the section's table */
  constructor(
    readonly refGuideSection: GuideSection,
    private readonly givenSteps?: readonly GuideStepRow[],
  ) {
    super();
  }

  getRefId(): number {
    return this.refGuideSection.id;
  }

  getIsRunning(): boolean {
    return !!this.cor;
  }

  get isForced(): boolean {
    return this.refGuideSection.force !== hint;
  }

  /** Whether the section belongs to the introduction for new players, which other popups must not interrupt. */
  get isFirst(): boolean {
    return this.isForced && !this.refGuideSection.isLater;
  }

  /** Whether the section won't start again until the next login. */
  get isOver(): boolean {
    return this.attempts >= maxAttempts || DI.ModelMgr.ModelGuide.getIsFinish(this.getRefId());
  }

  /** Whether the section can start now. */
  get isDue(): boolean {
    return !this.isOver && Condition.instance.checkAll(this.refGuideSection.trigger);
  }

  private get tlRefGuideStep(): readonly GuideStepRow[] {
    const { stepJsonName } = this.refGuideSection;
    return this.givenSteps ?? DI.Ref.RefMgrguideSectionRef.getRefGuideStepByName(stepJsonName);
  }

  // ---- Start and end

  /** Starts the section if it is due. Returns whether it has started. */
  tryToStart(): boolean {
    if (this.cor || this.isSaving || !this.isDue) return false;
    const saved = DI.ModelMgr.ModelGuide.savedStep(this.getRefId());
    const { length } = this.tlRefGuideStep;
    if (saved > length) {
      this.attempts = maxAttempts;
      this.error('引导步骤数据错误,服务器步骤大于引导配置 server:', saved, ' config:', length);
      return false;
    }
    this.log('===条件满足:', this.getRefId());
    this.play(Math.min(Math.max(saved, 0), length - 1));
    return this.getIsRunning();
  }

  /** Starts the section without checking its conditions. */
  triggerGuideSection(): void {
    if (!this.cor) this.play(0);
  }

  private play(from: number): void {
    this.overlay = new GuideOverlay(this.isForced);
    if (!this.overlay.isReady) {
      // The overlay's UI package hasn't loaded.
      this.overlay.destroy();
      this.attempts = maxAttempts;
      return;
    }
    this.isQuickGuide = false;
    this.attempts++;
    this.cor = Coroutine.getOrCreate(this.play_cor(from), this.defer.bind(this));
    this.log('开始引导:', this.refGuideSection.name);
    DI.DIEvent.dispatchEvent(DIEventType.GUIDE_START);
    this.cor.start();
  }

  update(): void {
    this.cor?.update();
  }

  stop(): void {
    this.cor?.recover();
  }

  private defer(): void {
    this.log('完成引导:', this.refGuideSection.name);
    this.cor = undefined;
    this.overlay.destroy();
    DI.ModelMgr.Modelbattle.noBackToCombat = false;
    DI.ModelMgr.ModelGuide.saveLoopGuideTimeByKey('');
    const tellEnd = () => DI.DIEvent.dispatchEvent(DIEventType.GUIDE_END, this.getRefId());
    DI.toolSet.addDelay(endEventDelay, tellEnd, this);
  }

  // ---- Steps

  private *play_cor(from: number): Steps {
    const steps = this.tlRefGuideStep;
    let target: number | undefined;
    for (const [index, step] of steps.entries()) {
      if (index < from || (target !== undefined && step.id !== target)) continue;
      target = undefined;
      this.step = step;
      this.stepIndex = index;
      if (this.isStepFinished()) {
        this.save(-1);
        return;
      }
      if (isSkipped(step)) {
        target = step.jumpToStep;
        continue;
      }
      yield* Script.instance.run_cor(step, this);
      if (this.isQuickGuide) return;
    }
  }

  /** Whether the player has already done what the current step leads to. */
  isStepFinished(): boolean {
    const { finish } = this.step ?? {};
    return !!finish && Condition.instance.checkAll(finish);
  }

  /** Saves the step to continue with. -1 finishes the section. Blocks a restart until the server has answered. */
  save(stepId: number): void {
    if (this.givenSteps) return;
    this.attempts = 1;
    this.isSaving = true;
    void DI.ModelMgr.ModelGuide.saveGuide(this.getRefId(), stepId).finally(() => {
      this.isSaving = false;
    });
  }
}

function isSkipped({ skip, skipOr = [] }: GuideStepRow): boolean {
  const { instance } = Condition;
  return (!!skip && instance.checkAll(skip)) || skipOr.some(test => instance.checkAll([test]));
}
