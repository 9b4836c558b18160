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

/** Only gives a hint. */
const hint = 2;
/** So often a section begins without getting on. Then it waits for the player's next visit. */
const mostAttempts = 4;
/** Milliseconds after its end until others hear of it. */
const endPause = 100;

/** Leads the player through one section of the guide, from the step at which he was last. */
export class GuideSectionMgr extends ScriptObject {
  /** Set when the player doesn't follow any more: the section ends, and may begin again later. */
  isQuickGuide = false;
  /** While it runs. */
  overlay!: GuideOverlay;
  /** The place of the step that is played. */
  stepIndex = 0;

  private cor: Coroutine | undefined;
  private step: GuideStepRow | undefined;
  private attempts = 0;
  private isSaving = false;

  /** @param givenSteps - without them the section's own table says what to do */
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

  /** Whether it belongs to the player's first minutes, in which nothing else may turn up. */
  get isFirst(): boolean {
    return this.isForced && !this.refGuideSection.isLater;
  }

  /** Whether there is nothing left of it for this visit. */
  get isOver(): boolean {
    return this.attempts >= mostAttempts || DI.ModelMgr.ModelGuide.getIsFinish(this.getRefId());
  }

  /** Whether this is the moment for it. */
  get isDue(): boolean {
    return !this.isOver && Condition.instance.checkAll(this.refGuideSection.trigger);
  }

  private get tlRefGuideStep(): readonly GuideStepRow[] {
    const { stepJsonName } = this.refGuideSection;
    return this.givenSteps ?? DI.Ref.RefMgrguideSectionRef.getRefGuideStepByName(stepJsonName);
  }

  // ---- Beginning and end

  /** Begins if it can. Gives whether it did. */
  tryToStart(): boolean {
    if (this.cor || this.isSaving || !this.isDue) return false;
    const saved = DI.ModelMgr.ModelGuide.savedStep(this.getRefId());
    const { length } = this.tlRefGuideStep;
    if (saved > length) {
      this.attempts = mostAttempts;
      this.error('引导步骤数据错误,服务器步骤大于引导配置 server:', saved, ' config:', length);
      return false;
    }
    this.log('===条件满足:', this.getRefId());
    this.play(Math.min(Math.max(saved, 0), length - 1));
    return this.getIsRunning();
  }

  /** Begins, whatever its trigger says. */
  triggerGuideSection(): void {
    if (!this.cor) this.play(0);
  }

  private play(from: number): void {
    this.overlay = new GuideOverlay(this.isForced);
    if (!this.overlay.isReady) {
      // Its package did not load.
      this.overlay.destroy();
      this.attempts = mostAttempts;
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
    DI.toolSet.addDelay(endPause, tellEnd, this);
  }

  // ---- The steps

  private *play_cor(from: number): Steps {
    const steps = this.tlRefGuideStep;
    let target: number | undefined;
    for (const [index, step] of steps.entries()) {
      if (index < from || (target !== undefined && step.id !== target)) continue;
      target = undefined;
      this.step = step;
      this.stepIndex = index;
      if (this.isOvertaken()) {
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

  /** Whether the player has done by himself what the section is about. */
  isOvertaken(): boolean {
    const { finish } = this.step ?? {};
    return !!finish && Condition.instance.checkAll(finish);
  }

  /** Keeps with which step it begins next time; -1 when it is done. Until that is kept it doesn't begin anew. */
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
