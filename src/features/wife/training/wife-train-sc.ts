/*
 * Lets the player choose how many gifts to give and previews the attributes of the grade they lead
 * to. `showNext` stores the present grade and sets the slider's range; every later change of the
 * number goes through `choose`, which keeps the slider, the label and the preview in step.
 */
import { DI } from '#app/controller/di';
import type { CmdMaidVO } from '#app/generated/messages';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { fillCell } from '#app/widgets/goods/show-goods';
import { Label } from '#platform/ui/label';
import { Slider } from '#platform/ui/slider';
import { showEffects } from './attribute-line';
import { Training, TrainingProxy } from './training';

/** Gives a beauty one or more gifts, selected with a slider. */
export class WifeTrainSCSubPanel extends TrainingProxy {
  override getUIClass = () => LayerWifeTrainSCSubPanel;
  override getUrl = () => 'ui://凝香阁/组件_赏赐';
}

class LayerWifeTrainSCSubPanel extends Training<WifeTrainSCSubPanel> {
  private slider!: Slider;
  /**
   * Grade at the last drawing, from which the preview counts upwards.
   */
  private grade = 0;

  override init(): void {
    const { com } = this;
    this.slider = com.tm('slider', Slider);
    this.slider.min = 0;
    this.slider.setOn('changed', this.dragged, this);
    com.tm('btn_sub').setClick(() => this.choose(this.slider.value - 1));
    com.tm('btn_add').setClick(() => this.choose(this.slider.value + 1));
    com.tm('btn_biggest').setClick(() => this.choose(this.slider.max));
    com.tm('btn_autoDo').setClick(this.give, this);
  }

  protected override showNext({ grade }: CmdMaidVO): boolean {
    const { com, id } = this;
    const grades = DI.Ref.RefMgrmaidGradeRef;
    const gift = grades.getRef('grade', grade + 1)?.cost[0];
    if (!gift) return false;
    // This must be set before `choose` runs below, as the preview adds the gifts to it.
    this.grade = grade;
    fillCell(com.tm('item_cost'), {
      refId: gift.refId,
      number: DI.ModelMgr.ModelBag.getBagItemNum(gift.refId),
    });
    const highest = grades.getRefAll().length - 1;
    com.tm('lb_max', Label).setVar('has', grade).setVar('max', highest).flushVars();
    const most = DI.ModelMgr.ModelWife.giftsFor(id);
    com.tm('lb_num', Label).setVar('max', most).flushVars();
    // The range has to be set before the selection, which is limited to it. At grade 7 of 10 with
    // 5 gifts in the bag, `most` is 3.
    this.slider.max = most;
    this.choose(most);
    return true;
  }

  protected override showHighest(): void {
    const highest = DI.Ref.RefMgrmaidGradeRef.getRefAll().at(-1);
    const grade = highest?.grade ?? 0;
    this.com.tm('lb_max', Label).setVar('has', grade).setVar('max', grade).flushVars();
    showEffects(this.com, highest?.effect ?? []);
  }

  private dragged(): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_drag');
    this.choose(this.slider.value);
  }

  /** Selects a number of gifts and shows their effect. */
  private choose(count: number): void {
    // With a maximum of 3, the plus button at 3 asks for 4 and stays at 3, and the minus button at
    // 0 stays at 0.
    this.slider.value = Math.min(Math.max(count, 0), this.slider.max);
    this.com.tm('lb_num', Label).setVar('has', this.slider.value).flushVars();
    // Grade 7 with 2 gifts selected shows the effect of the row for grade 9, not a sum over the
    // grades between.
    showEffects(this.com, this.effectsAt(this.grade + this.slider.value));
  }

  private effectsAt(grade: number): readonly AttributeEffect[] {
    return DI.Ref.RefMgrmaidGradeRef.getRef('grade', grade)?.effect ?? [];
  }

  /** After each gift, all others are selected. */
  private give(): void {
    const { ModelWife } = DI.ModelMgr;
    void this.decideOnce(() =>
      this.animateSuccess(ModelWife.cmdMaidGradeUpReqMsg(this.id, this.slider.value)),
    );
  }
}
