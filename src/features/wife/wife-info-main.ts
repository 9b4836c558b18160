/*
 * Shows one beauty with buttons for her four trainings, a speech bubble, a reset and a way back.
 * `init` binds the buttons and fills in what stays the same, then `enter` subscribes to record and
 * badge changes, which both lead to `updateView`. The numbers come from `reached`, which also
 * decides whether a reset makes sense. The flag `isBook` runs through all of this: it selects
 * maximum values, hides the reset and badges, and picks the tab to return to.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { FW } from '#framework/fw';
import { Label } from '#platform/ui/label';
import { resetLevel } from './refund';
import { type BeautyRow, largeBeauty } from './show-beauty';
import { wifeTrainType } from './training/wife-train-type';
import { wifeTabType } from './wife-main';

export interface WifeInfoParams {
  ref: BeautyRow;
  /** Show her with maximum values and without actions. */
  isBook: boolean;
}

/** A beauty's details and trainings. */
export class WifeInfoMain extends GameLayerProxy<WifeInfoParams> {
  override getUIClass = () => LayerWifeInfoMain;
  override getUrl = () => 'ui://凝香阁/组件_凝香阁_美人详情';
  override GetIsGameLayer = () => true;
}

class LayerWifeInfoMain extends GameLayer<WifeInfoMain> {
  override readonly closesForOthers = true;

  override readonly tables = [
    'maidRef',
    'maidTalkRef',
    'maidLevelRef',
    'maidGradeRef',
    'maidStarRef',
    'maidSkillRef',
  ] as const;

  override init({ ref, isBook }: WifeInfoParams): void {
    const { com } = this;
    const { yh, sc, cx, jn } = wifeTrainType;
    const trainings = { btn_yh: yh, btn_sc: sc, btn_cx: cx, btn_skill: jn };
    for (const [key, training] of Object.entries(trainings)) {
      // `isMax` hands the album mode on, so that a training opened from the album knows it too.
      const params = { isMax: isBook, id: ref.refId };
      com.tm(key).setClick(() => DI.CtrlMgr.CtrlWife!.openWifeSubPanel(training, params));
    }
    com.tm('btn_touch').setClick(this.touch, this);
    com.tm('btn_reset').setClick(this.reset, this);
    // Without player data the level counts as 0. The button appears from `resetLevel` itself
    // onwards, and stays hidden in the album.
    com.tm('btn_reset').visible = !isBook && (DI.CacheMgr.getCmdPlayer()?.level ?? 0) >= resetLevel;
    com.tm('btn_back').setClick(this.goBack, this);
    com.tm('lb_name').text = FW.G_W(ref.name);
    com.tm('dg_pos.portrait').icon = largeBeauty(ref.name);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.GOT_GET_WAY_CALL, this.unload);
    // Trainings change the record while this layer is open, so the labels must follow it.
    this.listen(DI.CacheMgr.changed, 'CmdMaidVO', this.updateView);
    watchBadges(this, [RedDotType.RDWife], this.updateView);
  }

  private updateView(): void {
    const { com } = this;
    const { level, grade, star, skillLevel } = this.reached;
    const labels = { lb_yh: level, lb_sc: grade, lb_cx: star, lb_skill: skillLevel };
    for (const [label, value] of Object.entries(labels)) {
      com.tm(label, Label).setVar('lv', value).flushVars();
    }
    const { ModelWife } = DI.ModelMgr;
    const { ref, isBook } = this.proxy.initParams;
    // The album has no badges.
    const badges = {
      btn_yh: ModelWife.redPointForYH,
      btn_sc: ModelWife.redPointForSC,
      btn_cx: ModelWife.redPointForCX,
      btn_skill: ModelWife.redPointForJN,
    };
    for (const [key, isReady] of Object.entries(badges)) {
      // The checks were taken off ModelWife as plain functions, so `call` has to give them back
      // their `this`. In the album `!isBook` is false and the check isn't run at all.
      com.tm(key).setSelectedPage('红点', !isBook && isReady.call(ModelWife, ref.refId));
    }
  }

  /** Her current values, or the maximum ones in the album. */
  private get reached() {
    const { ref, isBook } = this.proxy.initParams;
    // A beauty without a record also falls through to the maximum values, even outside the album.
    const beauty = isBook ? undefined : DI.CacheMgr.getCmdMaidVO(ref.refId);
    return (
      beauty ?? {
        level: DI.Ref.RefMgrmaidLevelRef.getRefAll().length - 1,
        grade: DI.Ref.RefMgrmaidGradeRef.getRefAll().length - 1,
        star: DI.Ref.RefMgrmaidStarRef.getRefAll().length - 1,
        skillLevel: DI.Ref.RefMgrmaidSkillRef.getTlRef('refId', ref.refId).length,
      }
    );
  }

  /** Shows or hides her speech bubble. */
  private touch(): void {
    const { com } = this;
    // Index 0 is the silent page, so a tap there makes her speak, and the next tap hides the
    // bubble without choosing a new line.
    const speaks = com.tmc('talk').selectedIndex === 0;
    com.setSelectedPage('talk', speaks);
    if (!speaks) return;
    const lines = this.proxy.initParams.ref.talk.split(',');
    // `talk` holds ids separated by commas. With three of them, a random value of 0.5 gives
    // floor(1.5) = 1, the second id. An id without a row leaves the bubble's text empty.
    const line = Number(lines[Math.floor(Math.random() * lines.length)]);
    com.tm('lb_talk').text = FW.G_W(DI.Ref.RefMgrmaidTalkRef.getRef('id', line)?.content ?? '');
  }

  private reset(): void {
    const { level, grade, star, skillLevel } = this.reached;
    // An untrained beauty has 0 everywhere but skill level 1, so a skill counts as trained only
    // above 1.
    if (level || grade || star || skillLevel > 1) {
      DI.CtrlMgr.CtrlWife!.openReset(this.proxy.initParams.ref.refId);
    } else {
      DI.showTipFW('美人等级不足,不能重置');
    }
  }

  private goBack(): void {
    const { myWife, book } = wifeTabType;
    // Returns to the tab that matches the mode: the album for `isBook`, otherwise the player's own
    // beauties.
    DI.CtrlMgr.CtrlWife!.openMainPanel(this.proxy.initParams.isBook ? book : myWife);
    this.unload();
  }
}
